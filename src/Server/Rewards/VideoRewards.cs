using static Vell.Server.Amounts;

namespace Vell.Server;

/// <summary>Chips for a video: a day's allowance at once, then one every few minutes. The last of a series brings a prize.</summary>
sealed class VideoRewards(World world) : Feature
{
    public override IEnumerable<Operation> Operations =>
        [Operation.Refusable("POST /bonus/Video", call => Claim(call.Account), call => Refuse(call.Account))];

    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        settings.Config.Times.VideoBonusNextEligibleSecond = 2 * Minute;
        settings.Config.Limits.Video = 10;
        settings.Config.Rewards.VideoBonus = 10 * Million;
        var prize = new Reward { Chips = 100 * Million, Gold = 2, VipPoints = 5, AlbumPacks = [CardPacks.Medium(AlbumPackWinType.VideoSeries)] };
        catalogues.SideProducts.AddRange(prize.ToSideProducts(RewardRules.VideoSeriesPrize));
    }

    public override void AddCommands(Commands commands) =>
        commands.AddReward(world, "videos", "WATCHED", "sets the place in the video series, and renews the day's videos", line =>
        {
            var viewer = line.Account.State<VideoViewer>();
            viewer.Streak = (int)Math.Min(line.Number(0), RewardRules.VideoSeriesLength);
            viewer.Watched = 0;
        });

    public override void AddToState(Account account, BonusStateResponse state)
    {
        var viewer = account.State<VideoViewer>();
        state.VideoStreak = viewer.Streak;
        state.NextVideoTime = Wait(viewer);
        state.VideoRemaining = state.NextVideoTime > 0 ? 0 : Math.Max(1, Allowance(viewer));
    }

    BonusResponse Claim(Account account)
    {
        var viewer = account.State<VideoViewer>();
        if (Wait(viewer) > 0) return Refuse(account);
        viewer.Watched = viewer.WatchedOn == world.Today ? viewer.Watched + 1 : 1;
        viewer.WatchedOn = world.Today;
        viewer.LastAt = world.Now;
        viewer.Streak = viewer.Streak % RewardRules.VideoSeriesLength + 1;

        var prize = viewer.Streak == RewardRules.VideoSeriesLength ? world.Catalogues.RewardOf(RewardRules.VideoSeriesPrize) : new();
        var chips = WithShares(world.Settings.Config.Rewards.VideoBonus) * world.Get<Boosters>().Factor(account, BoostType.Video);
        var reply = world.Pay(account, prize with { Chips = chips + WithShares(prize.Chips), Tickets = 1 });
        world.Features.Tell(feature => feature.VideoWatched(account));
        return WithStanding(reply, viewer);

        long WithShares(long amount) => RewardRules.VideoChips(world.Settings, account.Info, amount);
    }

    int Allowance(VideoViewer viewer) => world.Settings.Config.Limits.Video - (viewer.WatchedOn == world.Today ? viewer.Watched : 0);

    int Wait(VideoViewer viewer) =>
        Allowance(viewer) > 0 ? 0 : (int)world.SecondsUntil(viewer.LastAt + world.Settings.Config.Times.VideoBonusNextEligibleSecond);

    BonusResponse Refuse(Account account) => WithStanding(BonusReplies.Refused(), account.State<VideoViewer>());

    BonusResponse WithStanding(BonusResponse reply, VideoViewer viewer)
    {
        reply.VideoCount = viewer.Streak;
        reply.NextVideoTime = Wait(viewer);
        return reply;
    }
}
