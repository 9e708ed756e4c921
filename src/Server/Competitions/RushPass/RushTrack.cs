/*
 * Keeps each player's season of the rush pass: it turns points into levels, opens the premium side
 * on purchase and pays what is claimed. Points enter through AddPoints, the pass through Deliver,
 * and Claim asks Due for the open rewards, grants them and then moves the marks of what was
 * claimed. All of them reach the state through HolderOf, which on the first access in a new season
 * switches the holder and settles the past ones. Extras is the one table of packs and boosters,
 * both for the side products announced by Configure and for what is paid.
 */
namespace Vell.Server;

/// <summary>The season's track of levels: tasks fill it, its free side pays everyone, its premium side those who bought the pass.</summary>
sealed class RushTrack(World world) : Feature
{
    const int Segment = 0, GoldOnTens = 20, Hour = 3600;
    const string Free = "_Free", Premium = "_Premium";

    public override IEnumerable<Operation> Operations =>
        [Operation.Refusable("GET /challenge/RushClaim", call => Claim(call.Account), call => new RushClaim { Rush = InfoOf(call.Account) })];

    Rush Rules => world.Settings.Config.Rush;

    /// <summary>
    /// First throws when the catalogue has no such product, so neither a claim nor a season's
    /// change can do without it.
    /// </summary>
    Product Pass => world.Catalogues.Products.First(product => product.Type == ProductType.RushPass);

    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        settings.Config.Rush.Free_Chip = Income.RushLevel;
        for (var level = 1; level <= settings.Config.Rush.JackpotLevel; level++)
        {
            // Built from the same Extras that Due pays, so what a level announces and what it
            // gives cannot drift apart.
            foreach (var track in new[] { Free, Premium })
                catalogues.SideProducts.AddRange(Extras(level, track, settings.Config.Rush).ToSideProducts(RushInfo.SideProductId(level, Segment, track)));
        }
    }

    /// <summary>
    /// The holder belongs to the running season, so the pass can be bought again once the next one
    /// begins.
    /// </summary>
    public override bool Refuses(Purchase purchase) => purchase.Product.Type == ProductType.RushPass && HolderOf(purchase.Buyer).IsActive;

    public override void Deliver(Purchase purchase)
    {
        if (purchase.Product.Type != ProductType.RushPass) return;
        HolderOf(purchase.Buyer).IsActive = true;
        world.Get<Challenges>().Tell(purchase.Buyer);
    }

    /// <summary>Only now: the purchase itself may have raised the VIP level, and with it what the pass pays.</summary>
    public override void Purchased(Purchase purchase)
    {
        if (purchase.Product.Type == ProductType.RushPass) purchase.Result.O = InfoOf(purchase.Buyer);
    }

    public override void Grant(Account account, Reward reward)
    {
        // VIP points can raise the VIP level, which scales the prizes in Describe, so the player's
        // view has to be renewed.
        if (reward.VipPoints > 0) world.Get<Challenges>().Tell(account);
    }

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Competitions");
        commands.Add("rush", "POINTS", "gives rush points", line =>
        {
            AddPoints(line.Account, line.Number(0));
            world.Get<Challenges>().Tell(line.Account);
        });
    }

    public void AddPoints(Account account, long points)
    {
        var holder = HolderOf(account);
        // One gift may cross several levels, each paid for out of the points. If level 5 costs
        // 100, a player at level 4 with 80 points who gets 50 reaches level 5 and keeps 30.
        holder.Points += points;
        while (holder.Level < Rules.JackpotLevel && holder.Points >= PointsFor(holder.Level + 1)) holder.Points -= PointsFor(++holder.Level);
        // At the top the surplus is dropped and the points stay at JackpotPoint, which is also the
        // End that Describe gives there, so the bar stands full.
        if (holder.Level == Rules.JackpotLevel) holder.Points = Rules.JackpotPoint;
    }

    public RushInfo InfoOf(Account account) => Describe(account, HolderOf(account));

    /// <summary>
    /// The last digit of the level picks the extras: premium level 23 gives three hours of XP, free
    /// level 14 a small pack. The jackpot arm has to come first, or a jackpot level that ends in 0,
    /// 3, 5 or 7 would get the ordinary extras.
    /// </summary>
    static Reward Extras(int level, string track, Rush rules) => (track, level % 10) switch
    {
        (Premium, _) when level == rules.JackpotLevel =>
            new() { AlbumPacks = [CardPacks.Legendary(AlbumPackWinType.RushPass)], Boosters = [Boost(BoostType.Xp, 24), Boost(BoostType.League, 24)] },
        (Premium, 0) => new() { AlbumPacks = [CardPacks.Large(AlbumPackWinType.RushPass)], Boosters = [Boost(BoostType.League, 3)] },
        (Premium, 5) => new() { AlbumPacks = [CardPacks.Medium(AlbumPackWinType.RushPass)] },
        (Premium, 3) => new() { Boosters = [Boost(BoostType.Xp, 3)] },
        (Premium, 7) => new() { Boosters = [Boost(BoostType.Gift, 6)] },
        (Free, 4) => new() { AlbumPacks = [CardPacks.Small(AlbumPackWinType.RushPass)] },
        (Free, 8) => new() { Boosters = [Boost(BoostType.Xp, 1)] },
        _ => new(),
    };

    static Booster Boost(BoostType type, int hours) => new() { Type = type, Second = hours * Hour };

    /// <summary>
    /// Describe asks for the level after the current one, so at the top this is called beyond the
    /// track and must still answer.
    /// </summary>
    long PointsFor(int level) => level >= Rules.JackpotLevel ? Rules.JackpotPoint : RushInfo.Point(level, Rules);

    /// <summary>What a past season left unclaimed is not lost: its chips go to the inbox, the rest to the account.</summary>
    RushPassHolder HolderOf(Account account)
    {
        var (last, season) = (account.State<RushPassHolder>(), Period.Season(world.Now));
        // A holder without Ends is new or comes from the older format. If its SeasonEnds is unset
        // or still ahead it joins the running season; otherwise it gets this season's start as its
        // end, which makes it a past one to be settled below.
        if (last.Ends == 0) last.Ends = last.SeasonEnds == 0 || last.SeasonEnds > world.Gifts.Now ? season.End : season.Start;
        if (last.Ends == season.End) return last;

        List<RushPassHolder> others = [.. last.Others, last];
        // A season already played is taken up again with its level and marks, as happens when the
        // clock was ahead and went back.
        var holder = others.Find(other => other.Ends == season.End) ?? new() { Ends = season.End };
        others.Remove(holder);
        // Only the current holder carries the list; without this the old lists would nest inside
        // one another.
        last.Others = [];
        holder.Others = [.. others.TakeLast(Period.Kept)];
        // Stored before anything is granted, so a call that comes back here during the payment
        // finds the current season and returns early.
        account.States[StateKey<RushPassHolder>.Name] = holder;

        var left = new Reward();
        // This runs over the whole list, so a season that TakeLast has just dropped is settled
        // too. Seasons that end later than this one are left alone.
        foreach (var past in others.Where(other => other.Ends < season.End))
        {
            // A past season is valued with the VIP and league benefits of today, and premium
            // entries count only if its pass was bought.
            left = Due(Describe(account, past)).Where(entry => entry.IsPayed).Aggregate(left, (sum, entry) => sum + entry.Reward());
            past.Claim();
        }
        if (left is { Chips: 0, Gold: 0 }) return holder;

        if (left.Chips > 0) world.Inbox.PutWinnings(account, HouseDesk.RushPass, left.Chips);
        // The inbox already holds the chips, so they are taken out here or they would be paid
        // twice.
        world.Cashier.Grant(account, left with { Chips = 0 });
        world.Sessions.Refresh(account);
        return holder;
    }

    RushInfo Describe(Account account, RushPassHolder holder)
    {
        var (vip, league) = account.Info.Benefit(world.Settings);
        var left = world.SecondsUntil(holder.Ends);
        var chips = Pass.GetValue(world.Settings.Product);
        // Both bonuses are taken from the base value, not from each other: 1,000,000 chips with
        // 0.5 for VIP and 0.25 for the league make 1,750,000, which PackageRatio then scales.
        var prize = (long)((chips + (long)(chips * vip.Purchase) + (long)(chips * league.Purchase)) * Rules.PackageRatio);
        return new()
        {
            Expire = world.Now + left,
            TimeLeft = left,
            Level = holder.Level,
            Current = holder.Points,
            End = PointsFor(holder.Level + 1),
            Free = holder.Free,
            Premium = holder.Premium,
            IsActive = holder.IsActive,
            ProductId = Pass.Id,
            ProductChip = chips,
            ProductGold = GoldOnTens,
            TotalPrize = prize,
            Jackpot = Use.Round((long)(prize * Rules.JackPotRatio), 1_000_000),
            StartChip = Use.Round((long)(prize / Rules.StartChipRatio), 100_000),
            VipRatio = vip.Purchase,
            LeagueRatio = league.Purchase,
            Segment = Segment,
        };
    }

    /// <summary>Every reward that is reached and not claimed. Without the pass the premium ones are listed, unpaid.</summary>
    List<RushClaimed> Due(RushInfo pass)
    {
        var due = new List<RushClaimed>();
        for (var level = 1; level <= pass.Level; level++)
        {
            var isJackpot = level == Rules.JackpotLevel;
            var free = new RushClaimed { Level = level, IsPayed = true, Chip = RushInfo.Free_Chip(level, Rules), Gold = RushInfo.Free_Gold(level) };
            var premium = new RushClaimed
            {
                Level = level,
                IsPremium = true,
                IsPayed = pass.IsActive,
                Chip = isJackpot ? 0 : RushInfo.Premium_Chip(level, pass),
                Gold = isJackpot ? 0 : RushInfo.Premium_Gold(level, pass.ProductGold),
                Jackpot = isJackpot ? pass.Jackpot : 0,
            };
            if (level > pass.Free && free.Chip + free.Gold > 0) due.Add(free);
            // The marks hold the highest level claimed, so at level 7 with a mark of 5 the levels
            // 6 and 7 are due.
            if (level > pass.Premium) due.Add(premium);
        }
        // Unpaid entries keep SideProducts null; Claim relies on this same filter when it writes
        // into them.
        foreach (var entry in due.Where(entry => entry.IsPayed))
            entry.SideProducts = Extras(entry.Level, entry.IsPremium ? Premium : Free, Rules).ToModel();
        return due;
    }

    RushClaim Claim(Account account)
    {
        var holder = HolderOf(account);
        // Due has to be read before holder.Claim moves the marks, or nothing would be left to pay.
        var due = Due(Describe(account, holder));
        if (!due.Exists(entry => entry.IsPayed)) return new() { Rush = Describe(account, holder) };

        // The pack that the cashier returns replaces the one listed, so the reply shows what was
        // really granted.
        foreach (var entry in due.Where(entry => entry.IsPayed))
            entry.SideProducts!.AlbumPack = world.Cashier.Grant(account, entry.Reward()).AlbumPacks.FirstOrDefault();
        // Without the pass only the free mark moves, so a later purchase still pays the premium
        // side of the levels already reached.
        holder.Claim();
        return new() { Rush = Describe(account, holder), Claimed = due };
    }
}
