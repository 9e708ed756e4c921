/*
 * Plays whole blackjack rounds by mouse against the local server and checks the payout of each.
 * The constructor takes a seat and sends the bots away, so the cards set by console commands fall
 * to this player and the dealer. Play sets the cards, places the bets, presses the given keys and
 * waits for the round to be counted before it compares totals and balances. Facts captures what
 * must be the same after a rejoin.
 */
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>A person plays blackjack with the mouse, alone against the local server's dealer, whose cards the console chooses.</summary>
public class BlackJackPlayingTests : AtTableTest
{
    /// <summary>
    /// Positions of the buttons in Keys. The insurance question shows its own pair, which is why
    /// Decline and Insure use 0 and 1 again.
    /// </summary>
    const int Stand = 0, Hit = 1, Double = 2, Split = 3, Decline = 0, Insure = 1;

    static BlackJackController Table => (BlackJackController)Room.DealerTable!;
    static Button[] Keys => [.. Table.Panel.CallTime.GetVisualDescendants().OfType<Button>()];
    static BlackJackCardController Own => Table.Area(Room.CurrentUserSitNo);
    /// <summary>
    /// Gives the player's hands and then the dealer's, as in "21 18 : 25". Hands without a total
    /// are left out.
    /// </summary>
    static string Totals => string.Join(' ', Own.Hands.Select(hand => hand.Total).OfType<string>()) + " : " + Table.Area(-1).Hands[0].Total;

    public BlackJackPlayingTests()
    {
        Watch(PokerMode.BlackJack);
        SitDown();
        Command("bots 0");
        GoOnUntil(() => Room.Sits.Count(sit => !sit.IsFree) == 1 && !Table.IsOpening);
    }

    [AvaloniaFact]
    public void Rounds_pay_what_the_rules_say_and_the_balance_is_the_servers_after_each()
    {
        // The split gives 8 + 3 and 8 + 10, and the hit makes the first 21. The dealer goes over
        // with 6 + 10 + 9 = 25, so both hands win 2, and the side bets bring 6 and 1.
        Play("8s 8h", "6d Ts", "3c Td Kh 9h", spots: [3, 4], keys: [Split, Hit, Stand], "21 18 : 25", blinds: 2 + 2 + 6 + 1);
        // Doubling a soft 17 puts in a second stake, so losing costs 2 + 2, and the side bet 1
        // more.
        Play("As 6h", "5d Ts", "2c 5h", spots: [1], keys: [Double], "19 : 20", blinds: -2 - 2 - 1);
        // A dealer's 22 is a push, so the 20 wins nothing.
        Play("5s 6h", "6d Ts", "9c 6h", spots: [], keys: [Double], "20 : 22", blinds: 0);
        // The stake of 2 is lost, but the insurance of 1 pays 2.
        Play("Ts 9h", "Ad Ks", "2c", spots: [], keys: [Insure], "19 : Blackjack", blinds: 0);
        Play("As 7h", "Ad 6s", "2c", spots: [], keys: [Insure, Stand], "18 : 17", blinds: 2 - 1);
        // Blackjack pays three to two, so 2 brings 3.
        Play("As Kh", "Ad 6s", "2c", spots: [], keys: [Decline], "Blackjack : 17", blinds: 3);
        // The 21 wins 2, and the losing 13 costs nothing, because the hand added by this split
        // carries no stake of the player's own.
        Play("As Ah", "9d 9s", "Kc 2d", spots: [], keys: [Split], "21 13 : 18", blinds: 2);
        Leave();
    }

    /// <summary>
    /// Rejoins before each of the four keys. The 19 wins 2, the 22 costs nothing, and the insurance
    /// and the side bet lose 1 each, which makes 0.
    /// </summary>
    [AvaloniaFact]
    public void A_cut_line_gives_back_cards_stakes_and_keys_in_every_window() =>
        Play("9s 9h", "Ad 7s", "Tc 3d Kh", spots: [4], keys: [Insure, Split, Stand, Hit], "19 22 : 18", blinds: 2 - 1 - 1, beforeEachKey: () =>
        {
            Clock.Step(1);
            var before = Facts();
            Rejoin();
            Window.UpdateLayout();
            Assert.Equal(before, Facts());
            Clock.Step(0.5);
        });

    /// <summary>
    /// Lists are joined into strings so that two snapshots compare by content.
    /// </summary>
    static object Facts() => (Values.MyInfo.Chip, Room.CurrentUserSitChip, Table.Shoe.DeckInfo.Current, Room.CardPool.InUse.Count(), Totals,
        string.Join(' ', Enumerable.Range(0, BlackJackSpot.Count).Select(spot => Table.Bets.First(Room.CurrentUserSitNo, spot)?.Amount)),
        string.Join(' ', Keys.Select(key => key.IsEnabled)));

    /// <summary>Bets two small blinds, and one on each of the spots.</summary>
    void Play(string holes, string dealer, string cards, int[] spots, int[] keys, string totals, long blinds, Action? beforeEachKey = null)
    {
        GoOnUntil(() => Table.Panel.BetTime.IsVisible && PopupView.Top is null, () => PopupView.Top?.Close());
        // The cards must be set before Ready is pressed, since that lets the deal begin.
        foreach (var line in new[] { $"holes {holes}", $"dealer {dealer}", $"board {cards}" }) Command(line);
        var (before, played) = (Room.CurrentUserSitChip, TableProgress.HandsPlayed);
        // Spot 0 is pressed twice, which makes the main stake two small blinds.
        foreach (var spot in (int[])[0, 0, .. spots]) Press(Table.Felt.Keys[spot]);
        Press(Table.Panel.ReadyButton);
        foreach (var key in keys)
        {
            GoOnUntil(() => Table.Panel.CallTime.Children.Count > 0);
            Window.UpdateLayout();
            beforeEachKey?.Invoke();
            Press(Keys[key]);
        }
        // HandsPlayed was read before betting, so this waits for the end of this very round.
        GoOnUntil(() => TableProgress.HandsPlayed > played);

        Assert.Equal((totals, blinds * Room.Info!.SmallBlind), (Totals, Room.CurrentUserSitChip - before));
        Assert.Equal((ChipsOnServer, Room.CurrentUserSitChip), (Values.MyInfo.Chip, Room.Sits[Room.CurrentUserSitNo].SitChip));
        Assert.DoesNotContain(Table.Bets.InUse, stack => stack.Spot is not null);
        Assert.Empty(Reports);
    }
}
