namespace Vell.Client;

/// <summary>Videos for chips, wherever they are offered: what they pay, and how a claim is booked.</summary>
public static class VideoSeries
{
    static event Action? Begun;

    static BonusStateResponse State => Values.BonusState;

    public static int Watched => Math.Max(0, State.VideoStreak);

    /// <summary>With the player's shares and booster.</summary>
    public static long OneVideo => WithShares(BonusVideoValue.Get(false).Chip) * (Values.MyInfo.Boost.IsActive(BoostType.Video) ? 2 : 1);

    /// <summary>One video's chips, for a sentence.</summary>
    public static string OfferText => Markup.Isolated(OneVideo.ToShortDollars());

    /// <summary>The chips of the video that the player would watch now.</summary>
    public static long NextVideo => (Watched + 1) % RewardRules.VideoSeriesLength == 0 ? Prize.Chips : OneVideo;

    /// <summary>All that the last video of a series pays.</summary>
    public static Reward Prize
    {
        get
        {
            var prize = Reward.Of(Use.GetSideProducts(RewardRules.VideoSeriesPrize));
            return prize with { Chips = OneVideo + WithShares(prize.Chips) };
        }
    }

    /// <summary>As <see cref="Bonuses.Follow"/>, and also when a new day brings a new series.</summary>
    public static void Follow(Control element, Action show)
    {
        Bonuses.Follow(element, show);
        element.WhileShown(() => Begun += show, () => Begun -= show);
    }

    /// <summary>Books the reply to a watched video, and gives what it has paid; none for a refusal.</summary>
    public static Reward? Book(BonusResponse reply)
    {
        if (reply.Success != 1) return null;
        State.VideoRemaining--;
        State.VideoStreak = reply.VideoCount;
        State.NextVideoTime = reply.NextVideoTime;
        VellEventHandler.SetVideoTimer(reply.NextVideoTime);
        var won = Bonuses.Book(reply);
        if (reply.VipInfo is not { } vip) return won;
        Values.MyInfo.VipInfo = vip;
        VipLeagueMultiplier.UpdateVipLeagueMultiplier();
        return won;
    }

    internal static void Begin()
    {
        (State.VideoStreak, State.VideoRemaining, State.NextVideoTime) = (0, RewardRules.VideoSeriesLength, 0);
        VellEventHandler.SetVideoTimer(0);
        Begun?.Invoke();
    }

    static long WithShares(long chips) => RewardRules.VideoChips(Values.SettingsOrDefaults, Values.MyInfo, chips);
}
