/*
 * Turns a win into its cards and a readable hand name, and a filter choice into its label. Label
 * describes the choice as a win and passes it to HandName, so the filter and the rows name a hand
 * in the same way.
 */
namespace Vell.Client;

/// <summary>How the winner lists name a hand.</summary>
static class SpecialWinnerTexts
{
    public const int MostCards = 13;

    /// <summary>
    /// Missing cards give an empty array, double spaces add no empty entries, and cards past the
    /// thirteenth are dropped.
    /// </summary>
    public static string[] Cards(SpecialWinner win) => [.. (win.Cards ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries).Take(MostCards)];

    /// <summary>
    /// The first arm that fits wins, so the jackpot test has to stay on top. A HoldemBonus jackpot
    /// that passes it falls through to the last arm.
    /// </summary>
    public static string HandName(SpecialWinner win) => win.Mode switch
    {
        // A king may win his jackpot without showing a card.
        _ when win.IsJackpot && Cards(win) is ["n", ..] => Localization.Text("Room/Jackpot"),
        PokerMode.HoldemBonus when !win.IsJackpot => HandEvaluate.HandNameHoldemBonus(win.HandId),
        PokerMode.BlackJack => BlackJackName(win),
        _ => HandEvaluate.HandNameLocalization(win.HandId, win.Mode, win.IsTrioMini, win.IsStraightFlush),
    };

    /// <summary>
    /// Jackpot hands from 5 up have texts of their own: a jackpot with id 6 reads
    /// .../BlackJack/Jackpot/6, one with id 3 reads .../BlackJack/3. The second argument is the
    /// name made by HandEvaluate.
    /// </summary>
    static string BlackJackName(SpecialWinner win) => Localization.Text(
        $"General/Hands/BlackJack/{(win is { IsJackpot: true, HandId: >= 5 } ? "Jackpot/" : "")}{win.HandId}",
        HandEvaluate.HandNameBlackJack(win.HandId, win.IsJackpot));

    public static string Label(HandSelectorInfo choice, PokerMode mode)
    {
        if (choice.HandId == HandSelectorInfo.AnyHand) return Localization.Text(choice.isJackpot ? "Room/Jackpot" : "Paytable/AnyHand");
        var name = HandName(new() { Mode = mode, HandId = choice.HandId, IsTrioMini = choice.isTrioMini, IsStraightFlush = choice.isStraightFlush });
        return choice.isTrioMini ? Localization.Text("UserProfile/ThreeCards", ("hand", name)) : name;
    }
}
