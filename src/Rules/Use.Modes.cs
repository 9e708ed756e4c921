/*
 * Answers questions about table modes and leagues from fixed lists, and turns cards into the text
 * that rankings read.
 */
namespace Vell.Rules;

public static partial class Use
{
    const int PlayoffLeagueId = 15;

    /// <summary>
    /// The last pattern is a range over the enum's order, so a mode placed between HoldemBonus and
    /// Baccarat counts as a dealer table.
    /// </summary>
    public static bool IsDealerTable(this PokerMode mode) =>
        mode is PokerMode.Trio or PokerMode.HighCardFlush or PokerMode.Ultimate or (>= PokerMode.HoldemBonus and <= PokerMode.Baccarat);

    /// <summary>
    /// A mode without an arm gets 2.
    /// </summary>
    public static int HoleCards(this PokerMode mode) => mode switch
    {
        PokerMode.Holdem357 or PokerMode.HoldemBet => 0,
        PokerMode.Trio or PokerMode.Ridem => 3,
        PokerMode.Omaha => 4,
        PokerMode.CaribbeanStud or PokerMode.WildCardStud => 5,
        PokerMode.HighCardFlush => 7,
        _ => 2,
    };

    public static bool IsPlayoff(int leagueId) => leagueId == PlayoffLeagueId;

    /// <summary>The cards as the rankings read them: their texts, joined with spaces, blank cards left out.</summary>
    public static string ParseHand(IEnumerable<Card?> cards) =>
        string.Join(' ', cards.Select(card => card?.Value).Where(value => !string.IsNullOrEmpty(value)));
}
