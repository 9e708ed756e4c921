/*
 * Runs two wheels that share DrawSlice and the WheelPlayer state. On the lucky wheel TakeSpin
 * checks and uses up a spin, then Spin works out the streak, draws a slice and pays it. On the
 * gold wheel a purchase has to pass Refuses, Deliver adds the spin, and SpinGold later pays an
 * amount based on the product bought. Configure sets the slices and files the prizes for the last
 * video spin and for purchases.
 */
using static Vell.Server.Amounts;

namespace Vell.Server;

/// <summary>The lucky wheel with its free, video and mega spins, and the gold wheel whose spins are bought. Every slice is as likely as any other.</summary>
sealed class LuckyWheel(World world) : Feature
{
    public override IEnumerable<Operation> Operations =>
    [
        Operation.Refusable("POST /bonus/LuckySpin/*", call => Spin(call.Account, (SpinType)call.Value<int>(0)), _ => BonusReplies.Refused()),
        Operation.Refusable("GET /bonus/GoldenSpin", call => SpinGold(call.Account), call => call.Account.State<WheelPlayer>().Gold),
    ];

    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        var config = settings.Config;
        config.Times.LuckyBonusNextEligibleSecond = 4 * Hour;
        config.Limits.LuckyVideo = 3;
        config.Ratios.Lucky = [0, 0.1, 0.2, 0.3, 0.5, 0.75, 1];
        // With even odds the mean slice is 9 times Income.WheelSlice, as the twelve numbers add up
        // to 108. DrawSlice gives the place of a slice, so the length must match
        // RewardRules.WheelSlices.
        config.Rewards.luckyBonus = [.. new[] { 50, 1, 4, 2, 10, 2, 20, 1, 5, 2, 8, 3 }.Select(slice => slice * Income.WheelSlice)];
        config.Rewards.LuckyGold = 1;
        // One entry for each slice here too; they add up to 14, so the mean is about 1.17.
        settings.Mini.GoldenSpin.WheelRatio = [2.5, 0.5, 1.05, 0.7, 2, 0.6, 0.9, 2.25, 0.55, 0.8, 1.5, 0.65];

        // Reads LuckyGold, so it has to come after the line that sets it.
        var lastVideo = new Reward { Gold = config.Rewards.LuckyGold, AlbumPacks = [CardPacks.Small(AlbumPackWinType.VideoSpin)] };
        catalogues.SideProducts.AddRange(lastVideo.ToSideProducts(RewardRules.VideoSpinPrize));
        foreach (var product in catalogues.Products.Where(product => product.Type == ProductType.LuckySpin))
            catalogues.SideProducts.AddRange(new Reward { AlbumPacks = [CardPacks.Medium(AlbumPackWinType.Purchase)] }.ToSideProducts(product.Id));
    }

    public override void AddCommands(Commands commands)
    {
        commands.AddReward(world, "freespin", "", "makes the free spin due", line => line.Account.State<WheelPlayer>().FreeDue = 0);
        commands.AddReward(world, "megaspins", "COUNT", "gives mega spins",
            line => world.Cashier.Grant(line.Account, new() { FreeSpins = (int)Math.Min(line.Number(0), 99) }));
        // DrawSlice uses the forced slice once and clears it, so it goes to whichever wheel spins
        // first.
        commands.Add("slice", "0..11", "where the lucky or the gold wheel stops next",
            line => line.Account.State<WheelPlayer>().ForcedSlice = (int)Math.Min(line.Number(0), RewardRules.WheelSlices - 1));
    }

    public override void AddToState(Account account, BonusStateResponse state)
    {
        var player = account.State<WheelPlayer>();
        state.LuckyTime = world.Gifts.SecondsUntil(player.FreeDue);
        state.LuckyVideoCount = player.VideoSpins;
        // VideoSpins goes back to 0 with a free spin, not at midnight, so the remaining videos
        // belong to the time between two free spins.
        state.LuckyVideoRemaining = world.Settings.Config.Limits.LuckyVideo - player.VideoSpins;
        state.Streak = StreakToday(player);
        if (player.MegaSpins > 0) state.FreeSpin = [player.MegaSpins];
        state.GoldenSpin = player.Gold;
    }

    public override void Grant(Account account, Reward reward)
    {
        if (reward.FreeSpins > 0) account.State<WheelPlayer>().MegaSpins += reward.FreeSpins;
    }

    // A spin is worth what the last purchase cost, so there is one at a time.
    public override bool Refuses(Purchase purchase) =>
        purchase.Product.Type == ProductType.LuckySpin && purchase.Buyer.State<WheelPlayer>().Gold.Count > 0;

    public override void Deliver(Purchase purchase)
    {
        if (purchase.Product.Type != ProductType.LuckySpin) return;
        var wheel = purchase.Buyer.State<WheelPlayer>().Gold;
        wheel.Count++;
        wheel.Spin++;
        wheel.LastPurchase = purchase.Product.Id;
        purchase.Delivered = wheel;
    }

    BonusResponse Spin(Account account, SpinType type)
    {
        var player = account.State<WheelPlayer>();
        if (!TakeSpin(player, type)) return BonusReplies.Refused();
        // The streak has to be worked out before SpunOn becomes today; afterwards the gap would be
        // 0 and the streak would not grow.
        player.Streak = StreakToday(player);
        player.SpunOn = world.Gifts.Today;

        var slice = DrawSlice(player);
        var earnings = RewardRules.LuckySlice(world.Settings, account.Info, player.Streak, slice);
        // TakeSpin has already counted this video, so the third one matches the limit of 3. The
        // type is tested too because VideoSpins stays at 3 during later mega spins.
        var isLastVideo = type == SpinType.Video && player.VideoSpins == world.Settings.Config.Limits.LuckyVideo;
        var extras = isLastVideo ? world.Catalogues.RewardOf(RewardRules.VideoSpinPrize) : new();
        var reply = world.Pay(account, earnings, extras);
        reply.Index = slice;
        reply.NextEligibleTime = world.Gifts.SecondsUntil(player.FreeDue);
        reply.VideoCount = player.VideoSpins;
        if (type == SpinType.Video) world.Features.Tell(feature => feature.VideoWatched(account));
        return reply;
    }

    bool TakeSpin(WheelPlayer player, SpinType type)
    {
        var config = world.Settings.Config;
        switch (type)
        {
            case SpinType.Free when player.FreeDue <= world.Gifts.Now:
                player.FreeDue = world.Gifts.Now + config.Times.LuckyBonusNextEligibleSecond;
                player.VideoSpins = 0;
                return true;
            case SpinType.Video when player.VideoSpins < config.Limits.LuckyVideo:
                player.VideoSpins++;
                return true;
            case SpinType.Mega when player.MegaSpins > 0:
                player.MegaSpins--;
                return true;
            // Also catches numbers from the request that are no SpinType, as the cast in
            // Operations lets them through.
            default:
                return false;
        }
    }

    /// <summary>A reply without earnings is a refusal.</summary>
    GoldenWheel SpinGold(Account account)
    {
        var player = account.State<WheelPlayer>();
        var wheel = player.Gold;
        // The amount is worked out from the product, so if the catalogue lacks it the wheel goes
        // back as it is and the spin stays.
        if (wheel.Count < 1 || world.Catalogues.Products.Find(product => product.Id == wheel.LastPurchase) is not { } bought) return wheel;

        wheel.Index = DrawSlice(player);
        wheel.Amount = RewardRules.GoldSlice(world.Settings, account.Info, bought, RewardRules.GoldStreak(world.Settings, wheel), wheel.Index);
        wheel.Count--;
        // Earnings go on a copy made after the changes: on the stored wheel they would remain, and
        // a later refusal, which returns that wheel, would look like a win.
        var reply = Use.Cast<GoldenWheel>(Json.ToElement(wheel))!;
        reply.Earnings = world.Pay(account, Earnings.Plain(wheel.Amount), new()).Earnings;
        return reply;
    }

    /// <summary>
    /// Several spins on one day count once: a first spin on day 10, then spins on days 10, 11 and
    /// 12, give 0, 0, 1 and 2, and the next on day 14 starts again at 0. A gap below 0 does so too.
    /// </summary>
    int StreakToday(WheelPlayer player) => (world.Gifts.Today - player.SpunOn) switch
    {
        0 => player.Streak,
        1 => player.Streak + 1,
        _ => 0,
    };

    static int DrawSlice(WheelPlayer player)
    {
        var slice = player.ForcedSlice ?? Random.Shared.Next(RewardRules.WheelSlices);
        player.ForcedSlice = null;
        return slice;
    }
}
