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
        // The server names a wait exactly when no video is left; a new day may have brought more than this side has counted.
        var isPaid = reply.Success == 1;
        State.VideoRemaining = reply.NextVideoTime > 0 ? 0 : Math.Max(1, State.VideoRemaining - (isPaid ? 1 : 0));
        State.NextVideoTime = reply.NextVideoTime;
        VellEventHandler.SetVideoTimer(reply.NextVideoTime);
        if (!isPaid) return null;

        State.VideoStreak = reply.VideoCount;
        AnalyticsEvents.EventSend("VAdWatched");
        if (reply.Gold > 0) AnalyticsEvents.EventSend("VideoSeriesReward20");
        return Bonuses.Book(reply);
    }

    internal static void Begin()
    {
        (State.VideoStreak, State.VideoRemaining) = (0, RewardRules.VideoSeriesLength);
        Begun?.Invoke();
    }

    static long WithShares(long chips) => RewardRules.VideoChips(Values.SettingsOrDefaults, Values.MyInfo, chips);
}
