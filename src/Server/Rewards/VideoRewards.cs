/*
 * Pays for watched videos up to a daily number. The stored place is reached through SeriesOf,
 * which starts the series over when a new day has begun, so the state, the command and Claim all
 * see today's count. Wait is 0 while videos remain and otherwise lasts to the end of the day.
 * Claim counts the video, pays for it and then tells the features that one was watched.
 */
using static Vell.Server.Amounts;

namespace Vell.Server;

/// <summary>Chips for a video. A day has one series of them, whose last brings a prize.</summary>
sealed class VideoRewards(World world) : Feature
{
    public override IEnumerable<Operation> Operations =>
        [Operation.Refusable("POST /bonus/Video", call => Claim(call.Account), _ => BonusReplies.Refused())];

    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        settings.Config.Times.VideoBonusNextEligibleSecond = Day;
        settings.Config.Limits.Video = RewardRules.VideoSeriesLength;
        settings.Config.Rewards.VideoBonus = Income.Video;
        var prize = new Reward { Chips = Income.VideoSeries, Gold = 2, VipPoints = 5, AlbumPacks = [CardPacks.Medium(AlbumPackWinType.VideoSeries)] };
        catalogues.SideProducts.AddRange(prize.ToSideProducts(RewardRules.VideoSeriesPrize));
    }

    public override void AddCommands(Commands commands) =>
        commands.AddReward(world, "videos", "WATCHED", "sets the place in the day's video series",
            line => SeriesOf(line.Account).Watched = (int)Math.Min(line.Number(0), RewardRules.VideoSeriesLength));

    public override void AddToState(Account account, BonusStateResponse state)
    {
        var series = SeriesOf(account);
        state.VideoStreak = series.Watched;
        state.VideoRemaining = RewardRules.VideoSeriesLength - series.Watched;
        state.NextVideoTime = Wait(series);
    }

    BonusResponse Claim(Account account)
    {
        var series = SeriesOf(account);
        if (Wait(series) > 0) return BonusReplies.Refused();

        // Counted before the comparison, so the claim that reaches the series length brings the
        // prize; earlier ones start from an empty reward.
        var prize = ++series.Watched == RewardRules.VideoSeriesLength ? world.Catalogues.RewardOf(RewardRules.VideoSeriesPrize) : new();
        // The booster multiplies the video's own chips, not those of the prize, which are added on
        // the next line. There the with expression makes a copy, so the catalogue's reward stays
        // as it was.
        var chips = WithShares(world.Settings.Config.Rewards.VideoBonus) * world.Get<Boosters>().Factor(account, BoostType.Video);
        var reply = world.Pay(account, prize with { Chips = chips + WithShares(prize.Chips), Tickets = 1 });
        world.Features.Tell(feature => feature.VideoWatched(account));
        reply.VideoCount = series.Watched;
        reply.NextVideoTime = Wait(series);
        return reply;

        long WithShares(long amount) => RewardRules.VideoChips(world.Settings, account.Info, amount);
    }

    VideoViewer SeriesOf(Account account)
    {
        var series = account.State<VideoViewer>();
        // A later day alone resets the count: if the clock went back, WatchedOn lies ahead and the
        // count stays, so no second series opens.
        if (series.WatchedOn < world.Gifts.Today) (series.WatchedOn, series.Watched) = (world.Gifts.Today, 0);
        return series;
    }

    int Wait(VideoViewer series) => series.Watched < RewardRules.VideoSeriesLength ? 0 : world.SecondsToEndOfDay;
}
