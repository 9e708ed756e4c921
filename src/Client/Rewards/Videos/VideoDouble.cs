namespace Vell.Client;

/// <summary>The offer to double the chips of the last daily, level, case or card claim with a video. It waits in the inbox until it is taken.</summary>
public static class VideoDouble
{
    static BonusStateResponse State => Values.BonusState;

    /// <summary>The chips that a video would add; 0 without an offer.</summary>
    public static long Offered(PlayerRequestType kind) => kind switch
    {
        PlayerRequestType.DailyVideo => State.DailyVideo,
        PlayerRequestType.LevelUpVideo => State.LevelUpVideo,
        PlayerRequestType.TicketVideo => State.TicketVideo,
        _ => State.ExchangeVideo,
    };

    /// <summary>A claim has opened the offer, or with 0 a video has closed it.</summary>
    public static void Set(PlayerRequestType kind, long chips)
    {
        Values.InboxBonusCount += (chips > 0 ? 1 : 0) - (Offered(kind) > 0 ? 1 : 0);
        switch (kind)
        {
            case PlayerRequestType.DailyVideo: State.DailyVideo = chips; break;
            case PlayerRequestType.LevelUpVideo: State.LevelUpVideo = chips; break;
            case PlayerRequestType.TicketVideo: State.TicketVideo = chips; break;
            default: State.ExchangeVideo = chips; break;
        }
    }

    /// <param name="paid">Gets what has been booked.</param>
    public static void Claim(Control key, PlayerRequestType kind, AdInfo video, Action<Reward> paid)
    {
        Func<AdInfo, Action<BonusResponse>, Action, ApiRequest> post = kind switch
        {
            PlayerRequestType.DailyVideo => Api.Bonus.DailyVideo,
            PlayerRequestType.LevelUpVideo => Api.Bonus.VideoLevelUp,
            PlayerRequestType.TicketVideo => Api.Bonus.VideoTicket,
            _ => Api.Bonus.VideoExchange,
        };
        key.Send<BonusResponse>((reply, failed) => post(video, reply, failed), reply =>
        {
            if (reply.Success != 1)
            {
                Bonuses.TellRefused();
                return;
            }
            Set(kind, 0);
            paid(Bonuses.Book(reply));
        });
    }
}
