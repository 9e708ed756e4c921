/*
 * Builds the flat list of rows that sets the viewer beside another player. Set fills in missing
 * records, then puts the account rows from SetCommon ahead of one block per game from SetMode.
 * Each value travels as a two-cell array made by Each, with the viewer at index 0 and the other
 * player at index 1, and that order must hold from the arguments of Set down to the finished row.
 * The small builders at the end pair a label with both values and their colours, so the rows need
 * only be drawn afterwards.
 */
using static Vell.Client.StatisticsItemType;

namespace Vell.Client;

/// <summary>Turns two profiles into the rows of their comparison: the accounts first, then game by game.</summary>
static class ProfileMultiStatistics
{
    /// <summary>
    /// Picks the league icon for a player whose LeagueId is -1, since that id can't be put into a
    /// sprite name as it stands.
    /// </summary>
    const int NoLeagueIcon = 15;
    const string Neutral = "Ink", Larger = "InkGain", Negative = "InkLoss";

    /// <summary>
    /// The order here is the order of the game blocks on screen. A mode left out gets no block at
    /// all, even if both players have played it.
    /// </summary>
    static readonly PokerMode[] Order =
    [
        PokerMode.Holdem, PokerMode.Omaha, PokerMode.BlackJack, PokerMode.HighCardFlush, PokerMode.Ultimate,
        PokerMode.CasinoHoldem, PokerMode.CaribbeanStud, PokerMode.CaribbeanHoldem, PokerMode.WildCardStud, PokerMode.HoldemBonus,
        PokerMode.Trio, PokerMode.Ridem, PokerMode.Holdem357, PokerMode.DragonTiger, PokerMode.Baccarat,
    ];

    public static List<StatisticsModel> Set(PlayerProfile you, PlayerProfile com)
    {
        // A profile without a record counts as an empty one, so the rows below can read both sides
        // without checking for null.
        Played[] played = [you.Played ?? new(), com.Played ?? new()];
        // SetMode yields its rows lazily, and the spread runs it to the end here, so the caller
        // gets a finished list.
        return [.. SetCommon([you, com], played), .. Order.SelectMany(mode => SetMode(Each(played, record => record.Of(mode)), mode))];
    }

    /// <summary>
    /// The rows come out in the order written. Account values are read from players and game values
    /// from played; both arrays have the viewer first, so the two sources line up.
    /// </summary>
    static StatisticsModel[] SetCommon(PlayerProfile[] players, Played[] played)
    {
        var totals = Each(played, record => record.TimePlayedProfitBigPotBigJackRefBonus);
        return
        [
            Words(Label("UserProfile/PlayerType"), Each(played, record => Use.ToListedName(ProfileTexts.PlayerType(record.FavoriteStake)))),
            Compared(Label("UserProfile/Balance"), Each(players, player => player.Chip), chips => chips.ToShortDollars()),
            Compared(Label("General/Level"), Each(players, player => (long)player.Level), level => $"{level}"),
            Compared(Label("UserProfile/ChipLevel"), Each(played, record => record.ChipLevel), chips => chips.ToShortDollars()),
            Words(Localization.Text("UserProfile/SitNGoRatio"), Each(played, ProfileTexts.SitNGo))
                with { Color = GetColor(Each(played, record => record.WinArena)) },
            new(StatisticsItemType.League, Label("General/League"))
            {
                Value = Each(players, player => $"Leagues_Items_League_Icon_{(player.LeagueId == -1 ? NoLeagueIcon : player.LeagueId)}"),
            },
            new(Vip, "VIP") { Value = Each(players, player => $"Vip_Card_{player.VipInfo?.VipLevel ?? 0}") },
            HandsPlayed(totals),
            Biggest("UserProfile/BiggestPotWon", totals, Tally.BiggestPot),
            Profit("UserProfile/TotalProfit", Each(played, record => record.Profit)),
            TimePlayed(totals),
            Compared(Label("UserProfile/PlayedSince"), Each(players, player => player.Since), ProfileTexts.Date),
        ];
    }

    /// <summary>
    /// Yields the heading first and then the rows under it; nothing but this order ties a row to
    /// its game, since only the heading carries the mode.
    /// </summary>
    static IEnumerable<StatisticsModel> SetMode(PlayedInfo[] infos, PokerMode mode)
    {
        var totals = Each(infos, info => info.TimePlayedProfitBigPotBigJackRefBonus);
        // Decides both whether the best-hand rows exist and, in part, whether the jackpot row
        // does.
        var hasHands = ProfileStatistics.HasBestHand(mode);
        yield return new(Mode, ModeLook.Name(mode)) { Mode = mode };
        yield return TimePlayed(totals);
        yield return Words(Label("UserProfile/FavouriteStake"), Each(infos, info => ProfileTexts.FavouriteStake(info.FavoriteStake)));
        yield return HandsPlayed(totals);
        yield return Compared(Label("General/Level"), Each(infos, info => info.Level), level => $"{level}");
        yield return Biggest("UserProfile/BiggestPotWon", totals, Tally.BiggestPot);
        if (hasHands && mode != PokerMode.Holdem357) yield return Biggest("UserProfile/BiggestJackpot", totals, Tally.BiggestJackpot);
        yield return Profit("UserProfile/Profit", Each(infos, info => info.Profit));

        // Index supplies the number of the hand to read, and the array supplies how many backs go
        // with it. A game without best hands walks an empty array and adds no rows.
        foreach (var (which, backs) in (hasHands ? Hands(mode) : []).Index())
        {
            // Both players' cards are packed into one string each, because a cell's value is a
            // string; the list splits them again when it fills the row.
            var cards = Each(infos, info => string.Join(',', ProfileTexts.BestHand(info, which, backs)));
            yield return new(StatisticsItemType.Card, Label("UserProfile/BestHand")) { Value = cards };
        }
        foreach (var ratio in RatioRow.Of(mode))
        {
            var percents = Each(infos, info => ratio.Percent(info, "0"));
            // The text and the bar's fill come from the same counts. Both sides share the ratio's
            // own brush, so colour tells the kind of share here and not who is ahead.
            yield return new(Ratio, ratio.Label) { Value = percents, Ratio = Each(infos, ratio.Fill), Color = [ratio.Brush, ratio.Brush] };
        }
        // This row hands over the whole records instead of texts, as its cells draw several values
        // from them.
        if (ProfileStatistics.HasFoldRatio(mode)) yield return new(FoldRatios, Label("UserProfile/FoldRatio")) { Folds = infos };
    }

    /// <summary>How many backs stand for each best hand.</summary>
    static int[] Hands(PokerMode mode) => mode switch
    {
        PokerMode.Trio or PokerMode.Ridem => [5, 3],
        PokerMode.HighCardFlush => [7, 3],
        _ => [5],
    };

    static StatisticsModel HandsPlayed(long[][] totals) =>
        Compared(Label("UserProfile/HandsPlayed"), Each(totals, counts => counts.At(Tally.Hands)), hands => hands.ToGrouped());

    static StatisticsModel Biggest(string key, long[][] totals, int entry) =>
        Compared(Label(key), Each(totals, counts => counts.At(entry)), chips => chips.ToDollars());

    /// <summary>
    /// The text is made from the whole array of counts, but the colour compares the seconds alone.
    /// </summary>
    static StatisticsModel TimePlayed(long[][] totals) => new(Text, Label("UserProfile/TimePlayed"))
    {
        Value = Each(totals, ProfileTexts.TimePlayed),
        Color = GetColor(Each(totals, counts => counts.At(Tally.Seconds))),
    };

    /// <summary>
    /// Colours each side by its own sign and not against the other. Sums of -50 and 0 give Negative
    /// and Larger, so a player who broke even is shown like one who won.
    /// </summary>
    static StatisticsModel Profit(string key, List<Profit>[] days) => new(Text, Label(key))
    {
        Value = Each(days, entries => $"{Markup.Isolated(ProfileTexts.Sum(entries).ToDollars())}\n<size=18>{ProfileTexts.LastDays(entries)}</size>"),
        Color = Each(days, entries => Palette.Brush(ProfileTexts.Sum(entries) < 0 ? Negative : Larger)),
    };

    /// <summary>
    /// Two equal values make GetColor return Neutral twice, which suits texts that have no order. A
    /// caller can replace the colours using a with expression, as the SitNGo row does.
    /// </summary>
    static StatisticsModel Words(string label, string[] texts) => new(Text, label) { Value = texts, Color = GetColor([0, 0]) };

    /// <summary>
    /// Colours come from the raw numbers and not from the written texts, so two values that are
    /// shortened to the same text can still differ in colour. With 5 and 8 the second is Larger;
    /// with 5 and 5 both are Neutral.
    /// </summary>
    static StatisticsModel Compared(string label, long[] values, Func<long, string> write) =>
        new(Text, label) { Value = Each(values, write), Color = GetColor(values) };

    /// <summary>The larger of two stands out; the smaller is never marked.</summary>
    static IBrush[] GetColor(long[] values) => Each(values, value => Palette.Brush(value > values.Min() ? Larger : Neutral));

    static string Label(string key) => Localization.Text(key);

    /// <summary>
    /// Keeps the order and the length of its input, which is what keeps a player on the same side
    /// in values, colours and fills.
    /// </summary>
    static TCell[] Each<T, TCell>(T[] both, Func<T, TCell> cell) => [.. both.Select(cell)];
}
