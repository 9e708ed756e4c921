/*
 * Invents a plausible record for a bot from its id, its level and the totals in its Played. The
 * constructor fixes which games it plays and their shares; Played then splits the totals over
 * those games and adds daily results, while Wins rolls big wins week by week. Random numbers come
 * from generators seeded by the id, and by game and day or week through Dice, so the order of the
 * draws is part of the result: a draw added or moved changes the past that players see.
 */
using static Vell.Rules.Tally;

namespace Vell.Server;

/// <summary>
/// A bot's life at the tables, spun out of its totals whenever somebody looks: its games, its last days and its big wins.
/// All of it follows from the bot and the date, so it is the same at every look, and nothing is stored.
/// </summary>
sealed class TownsfolkPast
{
    /// <summary>
    /// At 2500 hands a win, the cap of six a week is reached at 15,000 hands.
    /// </summary>
    const int Week = 7 * 86_400, WeeksOfWins = 12, MostWinsAWeek = 6, HandsPerWeeklyWin = 2500;

    /// <summary>From how many hands of a game a bot has held the rarest third of its listed hands, the next third, and the last.</summary>
    static readonly int[] HandsToReach = [6000, 1500, 250];

    /// <summary>
    /// Hold'em stands here twice, so it is drawn in two of six cases and the others in one of six.
    /// </summary>
    static readonly PokerMode[] KindsOfHoldem =
        [PokerMode.Holdem, PokerMode.Holdem, PokerMode.Turbo, PokerMode.Vell, PokerMode.Joker, PokerMode.KingOfTable];

    readonly Account _bot;
    readonly int _seed;

    /// <summary>Hold'em first, which has the largest share.</summary>
    readonly List<(PokerMode Mode, double Share)> _games;

    /// <summary>
    /// Needs an id that starts with seven hexadecimal digits. Seven digits give at most
    /// 268,435,455, so the seed fits an int and is not negative, which the remainders taken of it
    /// below rely on.
    /// </summary>
    public TownsfolkPast(Account bot)
    {
        _bot = bot;
        _seed = Convert.ToInt32(bot.Id[..7], 16);
        var random = new Random(_seed);
        // A bot of level 40 gets 2 + 40 / 16 = 4 games besides hold'em. When a higher level adds
        // one, the earlier picks and their weights stay, as the draws come in the same order, but
        // their shares shrink.
        var others = Games.Skip(1).OrderBy(_ => random.Next()).Take(2 + bot.Info.LevelInfo.Level / 16);
        List<(PokerMode Mode, double Weight)> weights = [.. others.Select(mode => (mode, 0.3 + random.NextDouble()))];
        // Hold'em weighs 0.8 of the others together, so its share is 0.8 / 1.8, about 44 percent.
        weights.Insert(0, (PokerMode.Holdem, weights.Sum(game => game.Weight) * 0.8));
        var whole = weights.Sum(game => game.Weight);
        _games = weights.ConvertAll(game => (game.Mode, game.Weight / whole));
    }

    public long Likes => Totals[Hands] / (150 + _seed % 400);

    long[] Totals => _bot.Played.TimePlayedProfitBigPotBigJackRefBonus;

    /// <summary>
    /// The stake group with the highest count, the lowest such group on a tie.
    /// </summary>
    int FavouriteGroup => Math.Max(0, Array.IndexOf(_bot.Played.FavoriteStake, _bot.Played.FavoriteStake.Max()));

    long SitAndGos => Totals[Hands] / (60 + _seed % 200);

    long SitAndGosWon => SitAndGos * (22 + _seed % 20) / 100;

    /// <summary>How often it did what the achievements ask for, in the order of <see cref="Deed"/>.</summary>
    public long[] Deeds()
    {
        var won = _bot.Played.WinLoseFoldRaised[Won];
        return [Totals[Hands], won, won / 22, won / 45, SitAndGosWon, won / 4, won / 14, won / 3, won / 28, won / 35];
    }

    /// <summary>
    /// Fill must come first, since the sums below are taken from what it wrote into the games.
    /// </summary>
    public Played Played(int today)
    {
        var played = new Played
        {
            TimePlayedProfitBigPotBigJackRefBonus = [.. Totals],
            FavoriteStake = _bot.Played.FavoriteStake,
            ChipLevel = Math.Max(_bot.Played.ChipLevel, _bot.Info.Chip),
            PlayArena = SitAndGos,
            WinArena = SitAndGosWon,
        };
        var infos = Games.Select(played.Of).ToList();
        foreach (var (mode, share) in _games) Fill(played.Of(mode), mode, share);
        foreach (var (mode, info) in Games.Zip(infos)) info.Profit = [.. LastDays(today).Select(day => Day(mode, day))];

        // Fill puts a new array in this place, so it is read after that. Hold'em then takes the
        // hands lost to rounding, which makes the games add up to the total.
        var holdem = played.Holdem.TimePlayedProfitBigPotBigJackRefBonus;
        holdem[Hands] += Totals[Hands] - infos.Sum(info => info.TimePlayedProfitBigPotBigJackRefBonus[Hands]);
        played.TimePlayedProfitBigPotBigJackRefBonus[BiggestJackpot] = infos.Max(info => info.TimePlayedProfitBigPotBigJackRefBonus[BiggestJackpot]);
        played.WinLoseFoldRaised = [.. played.WinLoseFoldRaised.Select((_, outcome) => infos.Sum(info => info.WinLoseFoldRaised[outcome]))];
        // The games' profits run over the same days in the same order, so index i is one day in
        // them all.
        played.Profit =
        [
            .. LastDays(today).Select((day, i) => new Profit { Date = Statistics.DateOf(day), Amount = infos.Sum(info => info.Profit[i].Amount) }),
        ];
        return played;
    }

    /// <summary>Those of the last weeks in one game or in any, as yet without their cards.</summary>
    public IEnumerable<SpecialWinner> Wins(PokerMode counted, long now)
    {
        // This spares the work for a game the bot doesn't play. Otherwise wins of its other games
        // come back too, and the caller has to filter them.
        if (counted >= PokerMode.Holdem && ShareOf(counted) == 0) yield break;
        for (var week = now / Week - WeeksOfWins; week <= now / Week; week++)
        {
            var random = Dice(PokerMode.Any, (int)week);
            // The fraction becomes a chance: 6000 hands give 2.4, so two wins in most weeks and
            // three in the rest.
            var count = (int)(Math.Min(MostWinsAWeek, (double)Totals[Hands] / HandsPerWeeklyWin) + random.NextDouble());
            for (var number = 0; number < count; number++)
            {
                // The current week is rolled whole, and a win in it stays hidden until its time
                // has come. Wins from before the account began are dropped.
                if (Win(random, week * Week + random.Next(Week)) is { } win && win.Time <= now && win.Time > _bot.Since) yield return win;
            }
        }
    }

    static IEnumerable<int> LastDays(int today) => Enumerable.Range(today - Statistics.ProfitDays + 1, Statistics.ProfitDays);

    /// <summary>
    /// Equal arguments give the same sequence again. The products may overflow and wrap, which is
    /// harmless in a seed.
    /// </summary>
    Random Dice(PokerMode mode, int moment) => new(unchecked((_seed * 31 + (int)mode) * 1_000_003 ^ moment * 486_187_739));

    /// <summary>
    /// A game that isn't found yields the default tuple, hence a share of 0.
    /// </summary>
    double ShareOf(PokerMode mode) => _games.Find(game => game.Mode == mode.Counted()).Share;

    long HandsIn(PokerMode mode) => (long)(Totals[Hands] * (mode == PokerMode.SpinPoker ? 0.2 : ShareOf(mode)));

    /// <summary>
    /// Outside hold'em it is 30 to 89 percent of the bot's biggest pot, fixed by bot and game.
    /// </summary>
    long BiggestPotIn(PokerMode mode) =>
        mode.Counted() == PokerMode.Holdem ? Totals[BiggestPot] : Totals[BiggestPot] / 100 * (30 + (_seed + 7 * (int)mode) % 60);

    long BiggestJackpotIn(PokerMode mode) => JackpotRules.Of(mode) is not null && HandsIn(mode) >= HandsToReach[^1] ? BiggestPotIn(mode) / 3 * 2 : 0;

    /// <summary>The listed hands of a game that it has played long enough to have held, the rarest first.</summary>
    HandSelectorInfo[] Reached(PokerMode mode)
    {
        // With 2000 hands only the mark of 6000 is missed, so the rarest third is skipped; below
        // 250 nothing is left. Mini hands are cut apart from the others, so both sorts keep their
        // commoner ones.
        var missed = HandsToReach.Count(hands => HandsIn(mode) < hands);
        return [.. WinnerFilter.Hands(mode).GroupBy(kind => kind.isTrioMini).SelectMany(kinds => kinds.Skip(kinds.Count() * missed / HandsToReach.Length))];
    }

    void Fill(PlayedInfo info, PokerMode mode, double share)
    {
        var random = Dice(mode, 0);
        var hands = HandsIn(mode);
        if (hands == 0) return;
        var isPoker = !mode.IsDealerTable();
        var canFold = mode is not (PokerMode.BlackJack or PokerMode.Holdem357 or PokerMode.DragonTiger or PokerMode.Baccarat);
        // Wins and folds together stay below 93 percent at poker and 77 at the dealer's tables, so
        // the losses, which are the remainder, can't turn negative.
        var won = isPoker ? Percent(hands, 14, 28) : Percent(hands, 36, 47);
        var folded = isPoker ? Percent(hands, 45, 65) : canFold ? Percent(hands, 12, 30) : 0;

        info.TimePlayedProfitBigPotBigJackRefBonus =
            [(long)(Totals[Seconds] * share), hands, (long)(Totals[Tally.Profit] * share), BiggestPotIn(mode), BiggestJackpotIn(mode), 0];
        info.WinLoseFoldRaised = [won, hands - won - folded, folded, isPoker ? Percent(hands, 10, 30) : 0];
        info.Level = Statistics.LevelAfter(hands);
        info.FavoriteStake[isPoker ? FavouriteGroup : Math.Max(0, FavouriteGroup - random.Next(2))] = hands;
        info.Cards = [.. ExampleHands.Best(mode, Reached(mode), random).Select(cards => string.Join(',', cards))];
        if (isPoker)
        {
            // These take at most 52 percent of the folds. The first entry gets the rest and the
            // last one the hands not folded, so the row adds up to the hands played.
            long[] later = [Percent(folded, 18, 30), Percent(folded, 7, 14), Percent(folded, 3, 8)];
            info.FoldRatio = [folded - later.Sum(), .. later, hands - folded];
            return;
        }
        for (var slot = 0; slot < info.BetPlay.Length; slot++)
        {
            // Bets that pay about even win 40 to 49 percent of the time, the longer shots 7 to 26.
            var isEvenMoney = slot == 0 || slot == 1 && mode is PokerMode.DragonTiger or PokerMode.Baccarat or PokerMode.CaribbeanHoldem;
            info.BetPlay[slot] = Percent(hands, 30, 100);
            info.WinBet[slot] = isEvenMoney ? Percent(info.BetPlay[slot], 40, 49) : Percent(info.BetPlay[slot], 7, 26);
        }

        // Draws in tenths of a percent, with the upper bound left out: 14 to 28 means 14.0 to
        // 27.9.
        long Percent(long whole, int least, int most) => whole * random.Next(least * 10, most * 10) / 1000;
    }

    Profit Day(PokerMode mode, int day)
    {
        var random = Dice(mode, day);
        // The root lets small games turn up more often than their share: 0.04 gives a chance of
        // 0.24, and 0.25 gives 0.6.
        var hasPlayed = random.NextDouble() < Math.Sqrt(ShareOf(mode)) * 1.2 && HandsIn(mode) > 0;
        // From minus 42 to plus 58 percent of the biggest pot, so the bot gains slightly on
        // average.
        var amount = hasPlayed ? (long)(BiggestPotIn(mode) * (random.NextDouble() - 0.42)) : 0;
        return new() { Date = Statistics.DateOf(day), Amount = amount / 1000 * 1000 };
    }

    SpecialWinner? Win(Random random, long time)
    {
        // Both -1 and 0 end at the first game, which gives hold'em twice the chance of another.
        var mode = random.Next(12) == 0 ? PokerMode.SpinPoker : _games[Math.Max(0, random.Next(-1, _games.Count))].Mode;
        if (mode == PokerMode.Holdem) mode = KindsOfHoldem[random.Next(KindsOfHoldem.Length)];
        var kinds = Reached(mode);
        if (kinds is []) return null;

        // The higher of two draws leans towards the end of the list, where the commoner hands are.
        // Of three kinds the last comes up in 5 of 9 cases.
        var place = Math.Max(random.Next(kinds.Length), random.Next(kinds.Length));
        var level = ModeCatalogue.Level(mode, Math.Min(random.Next(FavouriteGroup + 3), ModeCatalogue.Groups - 1));
        var isJackpot = random.Next(4) == 0 && BiggestJackpotIn(mode) > 0;
        var kind = isJackpot ? ExampleHands.JackpotKind(mode, kinds[place]) : kinds[place];
        // About 30 to 150 times the first stake, multiplied by the rank in rarity: 1 for the
        // commonest kind, the number of kinds for the rarest.
        var chips = level.Stake[0] / 10 * random.Next(300, 1500) * (kinds.Length - place) * (isJackpot ? 3 : 1);
        // A win above the biggest pot or jackpot would contradict the bot's own statistics, so it
        // is dropped.
        if (chips > (isJackpot ? BiggestJackpotIn(mode) : BiggestPotIn(mode))) return null;
        // The id comes from seed and time, so it is the same at the next look. Cards are left out
        // here and made up when the win is listed.
        return new()
        {
            Id = $"{_seed}-{time}",
            GameId = $"{random.Next(1001, 9999)}-{time}",
            UserId = _bot.Id,
            Mode = mode,
            MinBuy = level.Stake[2],
            HandId = kind.HandId,
            IsTrioMini = kind.isTrioMini,
            IsStraightFlush = kind.isStraightFlush,
            IsJackpot = isJackpot,
            WinAmount = chips,
            Time = time,
        };
    }
}
