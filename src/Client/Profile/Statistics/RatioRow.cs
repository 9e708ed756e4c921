/*
 * Describes the shares that each game shows, as a label, a way to read two counts from a record,
 * and a colour. Of lists them for a mode, and both the single view and the comparison draw their
 * bars from that list. Nothing is counted until Percent or Fill is given a record, so one row can
 * serve both players. Outcome measures against the hands played, while Bet measures against how
 * often that bet was placed.
 */
namespace Vell.Client;

/// <summary>One share in a game's statistics: how many of its hands ended in some way, or how often a bet won.</summary>
/// <param name="Colour">The entry of <see cref="RatioColor"/>.</param>
sealed record RatioRow(string Label, Func<PlayedInfo, (long Part, long Whole)> Read, int Colour)
{
    /// <summary>
    /// Colour is an index into this array. Outcomes use their own Tally number as the index, so
    /// reordering the entries changes the colours of the outcome bars as well as those of the bets.
    /// </summary>
    static readonly string[] RatioColor = ["Go", "Danger", "ActionCall", "Gold", "InkRose"];

    public IBrush Brush => Palette.Brush(RatioColor[Colour]);

    public static RatioRow[] Of(PokerMode mode)
    {
        // Made once for the games that list it. BlackJack, Holdem357, DragonTiger and Baccarat
        // leave it out.
        var fold = Outcome("UserProfile/Fold", Tally.Folded);
        RatioRow[] ofGame = mode switch
        {
            PokerMode.Trio => [fold, Bet("Pair+", 1), Bet("3+3", 2, colour: 4)],
            PokerMode.HighCardFlush => [fold, Bet("Flush", 1), Bet("Straight Flush", 2, colour: 4)],
            PokerMode.Ultimate => [fold, Bet("Blind", 1), Bet("Trips", 2, colour: 4)],
            PokerMode.HoldemBonus => [fold, Bet("Bonus", 5)],
            PokerMode.Ridem => [fold, Bet("Lucky 3", 3), Bet("Lucky 6", 5, colour: 4)],
            PokerMode.BlackJack => [Bet("Hot 3", 1), Bet("First 3", 2), Bet("Any Pair", 3), Bet("Bust It", 5)],
            PokerMode.Holdem357 => [Bet("3 Card", 0), Bet("5 Card", 1), Bet("7 Card", 2), Bet("All Lose", 3)],
            PokerMode.CasinoHoldem => [fold, Bet("Ante", 0), Bet("Bonus", 1, colour: 4)],
            PokerMode.CaribbeanStud => [fold, Bet("Call", 2), Bet("Bonus", 1, colour: 4)],
            PokerMode.CaribbeanHoldem => [fold, Bet("Ante", 0), Bet("Play", 1, colour: 4)],
            PokerMode.WildCardStud => [fold, Bet("Blind", 1), Bet("Bonus", 2, colour: 4)],
            PokerMode.DragonTiger => [Bet("Dragon", 0, colour: 2), Bet("Tiger", 1, colour: 2), Bet("Tie", 2)],
            PokerMode.Baccarat => [Bet("Player", 0, colour: 2), Bet("Banker", 1, colour: 2), Bet("Tie", 4)],
            _ => [fold, Outcome("UserProfile/Raise", Tally.Raised)],
        };
        // Won and lost lead in each game. Trio thus has five rows: won, lost, folded and its two
        // bets.
        return [Outcome("UserProfile/Win", Tally.Won), Outcome("UserProfile/Lose", Tally.Lost), .. ofGame];
    }

    /// <summary>
    /// Goes through Fill, so the text and the length of the bar rest on the same ratio.
    /// </summary>
    public string Percent(PlayedInfo info, string format) => Use.ToPercentText(Fill(info), format);

    public double Fill(PlayedInfo info)
    {
        var (part, whole) = Read(info);
        return Use.ToRatioFill(part, whole);
    }

    /// <summary>
    /// The outcome number serves twice, as the slot to count and as the colour, so it must stay
    /// within RatioColor.
    /// </summary>
    static RatioRow Outcome(string key, int outcome) =>
        new(Localization.Text(key), info => (info.WinLoseFoldRaised.At(outcome), info.TimePlayedProfitBigPotBigJackRefBonus.At(Tally.Hands)), outcome);

    /// <summary>
    /// The slot must be the same in WinBet and BetPlay. Slots belong to a game, not to a name:
    /// Bonus is 5 in HoldemBonus but 1 in CasinoHoldem.
    /// </summary>
    static RatioRow Bet(string label, int slot, int colour = 3) => new(Use.ToListedName(label), info => (info.WinBet.At(slot), info.BetPlay.At(slot)), colour);
}
