/*
 * Plays whole rounds through the table's controls and compares what the client shows with the
 * server's chips. A test takes a seat, bets, presses Ready and lets FinishRound answer the
 * decisions until the count of played hands rises. The helpers wait for the effect of a press
 * before they return, so the steps of a test must stay in their order. Several tests cut the line
 * in mid-round and check that bets, cards and balance come back unchanged.
 */
namespace Vell.Client.Tests;

/// <summary>A person plays against the local server's dealer with the mouse.</summary>
public class DealerPlayingTests : AtTableTest
{
    public static TheoryData<PokerMode> Modes =>
    [
        PokerMode.CasinoHoldem, PokerMode.CaribbeanStud, PokerMode.Trio, PokerMode.CaribbeanHoldem, PokerMode.Ultimate, PokerMode.WildCardStud,
        PokerMode.HoldemBonus, PokerMode.Ridem, PokerMode.HighCardFlush,
    ];

    static DealerTableController Table => (DealerTableController)Room.DealerTable!;
    static BettingPanel Panel => Table.Panel;
    /// <summary>
    /// The viewer's bet on each spot in small blinds, by whole division; a spot without a stack
    /// counts as 0.
    /// </summary>
    static long[] OwnBlinds => [.. Table.Game.Spots.Select((_, spot) => (Table.Bets.First(Room.CurrentUserSitNo, spot)?.Amount ?? 0) / Room.Info!.SmallBlind)];

    [AvaloniaTheory, MemberData(nameof(Modes))]
    public void Rounds_are_played_with_every_key_and_the_balance_is_the_servers_after_each(PokerMode mode)
    {
        TakeSeat(mode);
        // Stays -1 for a game without a side spot; then no entry of the opening becomes 2 and the
        // side bet is skipped.
        var side = Array.FindLastIndex(Table.Game.Spots, spot => spot.Kind == SpotKind.Side);
        // One press on the first key is expected to fill the matched spots too, hence 1 on both
        // kinds. The side spot gets 2 because the second amount is chosen before it is pressed.
        long[] opening = [.. Table.Game.Spots.Select((spot, index) => index == side ? 2 : spot.Kind is SpotKind.Main or SpotKind.Matched ? 1 : 0)];
        var doubled = Array.ConvertAll(opening, count => 2 * count);
        // Before the main bet nothing but the first key takes a press.
        Assert.False(Panel.AgainButton.IsVisible || Panel.ReadyButton.IsVisible || Table.Felt.Keys.Skip(1).Any(key => key.IsHitTestVisible));
        Bet(Table.Felt.Keys[0]);
        Press(Panel.Amounts.Children[1]);
        if (side > 0) Bet(Table.Felt.Keys[side]);
        Assert.Equal(opening, OwnBlinds);
        Press(Panel.ReadyButton);
        FinishRound(key: 1);

        AwaitWindow();
        Assert.Equal(opening.Sum() * Room.Info!.SmallBlind, Table.AgainPrice);
        Bet(Panel.AgainButton);
        Bet(Panel.DoubleButton);
        Assert.Equal(doubled, OwnBlinds);
        Press(Panel.ReadyButton);
        // Pressed after Ready, so it takes effect in the next round: there the doubled bets must
        // appear without a press and without a question to the viewer.
        Press(Panel.AutoBet);
        FinishRound(key: 0);

        // Waits for the next betting window without closing popups or pressing anything.
        GoOnUntil(() => Table.IsOpening);
        Until(() => OwnBlinds[0] > 0);
        Assert.Equal(doubled, OwnBlinds);
        Assert.False(Panel.AsksViewer);
        FinishRound(key: 1);
        Leave();
    }

    [AvaloniaTheory, MemberData(nameof(Modes))]
    public void A_cut_line_gives_back_bets_cards_and_keys_and_no_chip_twice(PokerMode mode)
    {
        TakeSeat(mode);
        Bet(Table.Felt.Keys[0]);
        AssertRejoinChangesNothing();
        Press(Panel.ReadyButton);
        GoOnUntil(() => Panel.CallTime.Children.Count > 0);
        AssertRejoinChangesNothing();
        // Games with a later step are cut once more between two decisions.
        if (Table.Game.LastStep > 1)
        {
            // Key 0 would fold at the first step of hold'em bonus and no second decision would
            // follow. In the other games that get here it checks or pulls back, and the hand goes
            // on.
            Decide(key: mode == PokerMode.HoldemBonus ? 1 : 0);
            GoOnUntil(() => Panel.CallTime.Children.Count > 0);
            AssertRejoinChangesNothing();
        }
        FinishRound(key: 1);

        void AssertRejoinChangesNothing()
        {
            // Gives chips and cards in flight time to land, so that the facts are compared at
            // rest.
            Clock.Step(0.5);
            var before = Facts();
            Rejoin();
            Assert.Equal(before, Facts());
            Clock.Step(1);
        }

        // A boxed value tuple still compares field by field. Bets and hands go in as text, so they
        // count by content and not by reference.
        static object Facts() => (Values.MyInfo.Chip, Room.CurrentUserSitChip, string.Join(' ', OwnBlinds), Panel.ReadyButton.IsShown,
            Panel.CallTime.Children.Count, Use.ParseHand(Room.OwnHand.Cards), Use.ParseHand(Room.Board.Cards),
            Room.CardPool.SitCards(CardPool.Board).Count, Room.CardPool.SitCards(CardPool.Dealer).Count);
    }

    [AvaloniaFact]
    public void A_game_offers_its_last_bets_again_after_another_game_and_the_lobby()
    {
        TakeSeat(PokerMode.CasinoHoldem);
        Press(Panel.Amounts.Children[2]);
        Bet(Table.Felt.Keys[0]);
        Press(Panel.ReadyButton);
        FinishRound(key: 0);

        TakeSeat(PokerMode.Trio);
        // The last bets belong to their own game: Trio must not offer those of casino hold'em.
        Assert.False(Panel.AgainButton.IsVisible);
        Leave();
        TakeSeat(PokerMode.CasinoHoldem);
        Bet(Panel.AgainButton);
        // The third amount is worth 3 small blinds, and they must survive both the other game and
        // the lobby.
        Assert.Equal(3, OwnBlinds[0]);
    }

    /// <summary>
    /// With an ante of 1 small blind the call costs 2 more, so 3 are needed. Exactly 3 let the
    /// automatic bet through; one chip less covers the ante but not the call, and the viewer is
    /// asked instead.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(0, true), InlineData(-1, false)]
    public void Auto_ante_bets_only_when_the_call_is_covered_too(long spare, bool bets)
    {
        TakeSeat(PokerMode.CasinoHoldem);
        Bet(Table.Felt.Keys[0]);
        Press(Panel.AutoBet);
        // The next round is played into the controller directly, since the chips set here exist in
        // the client alone.
        Table.BetStop();
        Table.Clear(isAll: false);
        Room.CurrentUserSitChip = 3 * Room.Info!.SmallBlind + spare;
        Table.BetStart(10, 0);
        Assert.Equal(!bets, Panel.AsksViewer);
    }

    /// <param name="won">In small blinds, with one on every spot.</param>
    [AvaloniaTheory]
    [InlineData(PokerMode.Baccarat, "7h 2s 7c Ad 5d 4c", "Player wins", 9), InlineData(PokerMode.Baccarat, "Kh 4s 5c 5d", "Banker wins", -3.05)]
    [InlineData(PokerMode.Baccarat, "Kh 4s 7c 3d", "Tie", 6)]
    [InlineData(PokerMode.DragonTiger, "As 2d", "Tiger wins", -2), InlineData(PokerMode.DragonTiger, "9h 9h", "Tie", 59)]
    public void A_duel_is_paid_by_its_odds_though_the_line_is_cut_in_mid_deal(PokerMode mode, string cards, string outcome, decimal won)
    {
        TakeSeat(mode);
        var (duel, before, played) = (((DuelController)Table).Cards, Room.CurrentUserSitChip, TableProgress.HandsPlayed);
        Command($"board {cards}");
        foreach (var key in Table.Felt.Keys.Reverse()) Bet(key);
        Press(Panel.ReadyButton);
        // One card on the first hand is enough to be in the middle of the deal when the line is
        // cut.
        GoOnUntil(() => duel.Duel.Hands[0].Count > 0);
        Rejoin();
        Assert.All(OwnBlinds, blinds => Assert.Equal(1, blinds));
        // The viewer must come back as a player of the running round, not as someone waiting for
        // the next.
        Assert.NotEqual(Localization.Text("Room/WaitForNextRound"), Room.Status.Text);

        GoOnUntil(() => TableProgress.HandsPlayed > played);
        Assert.Equal((outcome, before + (long)(won * Room.Info!.SmallBlind)), (duel.Outcome, Room.CurrentUserSitChip));
        Assert.Equal((ChipsOnServer, Room.CurrentUserSitChip), (Values.MyInfo.Chip, Room.Sits[Room.CurrentUserSitNo].SitChip));
        // Sorted on both sides, because the cards lie by hand and not in dealing order. A card
        // dealt twice after the rejoin would make the lists differ.
        Assert.Equal(cards.Split(' ').Order(), Room.CardPool.InUse.Select(card => card.CardValue.Value).Order());
        Assert.Equal(cards.Split(' ').Order(), $"{DealerChat.Last!.Cards},{DealerChat.Last.DealerCards}".Split(',').Order());

        AwaitWindow();
        Bet(Panel.AgainButton);
        Bet(Panel.DoubleButton);
        Assert.All(OwnBlinds, blinds => Assert.Equal(2, blinds));
        Assert.Empty(Reports);
        Leave();
    }

    /// <param name="cards">They make the first two spots lose and win.</param>
    [AvaloniaTheory]
    [InlineData(PokerMode.Holdem357, "6h 2c Kd 9s 6d Kh Qs"), InlineData(PokerMode.HoldemBet, "Ah As Kd Qd Ac 9s 7h 4d 2c")]
    public void Bets_on_shared_cards_outlast_a_cut_line_and_are_paid_once(PokerMode mode, string cards)
    {
        TakeSeat(mode);
        var start = Values.MyInfo.Chip;
        Command($"board {cards}");
        // One blind goes on the first spot and, with the third amount, three on the second.
        Bet(Table.Felt.Keys[0]);
        Press(Panel.Amounts.Children[2]);
        Bet(Table.Felt.Keys[1]);
        Press(Panel.ReadyButton);
        var (seat, played) = (Room.CurrentUserSitNo, TableProgress.HandsPlayed);
        // The first spot is decided while the round still runs, so the rejoin has to bring back a
        // lost field as well as bets and cards.
        GoOnUntil(() => Table.Felt.Keys[0].HasWon is not null);
        var lying = Room.CardPool.InUse.Count();
        Rejoin();
        // The four blinds staked are still gone here; a payout before its time or a returned bet
        // would show in the balance.
        Assert.Equal((seat, start - 4 * Room.Info!.SmallBlind, false), (Room.CurrentUserSitNo, Values.MyInfo.Chip, Table.Felt.Keys[0].HasWon));
        Assert.Equal([1, 3], OwnBlinds[..2]);
        Assert.True(Room.CardPool.InUse.Count(card => card.IsFaceUp) >= lying);
        GoOnUntil(() => TableProgress.HandsPlayed > played);
        // The lost blind is gone and the three on the second spot come back doubled: start - 4 + 6
        // = start + 2.
        Assert.Equal((start + 2 * Room.Info.SmallBlind, ChipsOnServer), (ChipsOnServer, Values.MyInfo.Chip));

        AwaitWindow();
        Bet(Panel.AgainButton);
        Bet(Panel.DoubleButton);
        Assert.Equal([2, 6], OwnBlinds[..2]);
        Press(Panel.ReadyButton);
        // Counted from the first round, so this waits for the end of the second.
        GoOnUntil(() => TableProgress.HandsPlayed > played + 1);
        Assert.Equal(ChipsOnServer, Values.MyInfo.Chip);
        Assert.Empty(Reports);
        Leave();
    }

    void TakeSeat(PokerMode mode)
    {
        Watch(mode);
        SitDown();
        // Lets a betting window that is already open run out, so that the test starts with a whole
        // one.
        GoOnUntil(() => !Table.IsOpening);
        AwaitWindow();
    }

    /// <summary>
    /// A popup on top would cover the keys, so it is closed while waiting, and the wait ends only
    /// with none left.
    /// </summary>
    void AwaitWindow() => GoOnUntil(() => Panel.BetTime.IsVisible && PopupView.Top is null, () => PopupView.Top?.Close());

    /// <summary>
    /// Returns once the sum of the viewer's bets has grown, so it suits only keys that add chips.
    /// </summary>
    void Bet(Control key)
    {
        var before = OwnBlinds.Sum();
        Press(key);
        Until(() => OwnBlinds.Sum() > before);
    }

    /// <summary>The seat pays what the key says, or gets it back.</summary>
    void Decide(int key)
    {
        // Read before the press, because the decision may be gone from the panel once it is
        // answered.
        var (before, decision, answers) = (Room.CurrentUserSitChip, Panel.Decisions[key], OwnChoices());
        Press(Panel.CallTime.Children[key]);
        // Waits for the server's Choice push for the viewer's own seat; those of other seats do
        // not count.
        Until(() => OwnChoices() > answers);
        // The sign gives the direction: a positive value takes the amount from the seat, a
        // negative one gives it back, and zero or a missing amount changes nothing.
        Assert.Equal(before - Math.Sign(decision.Value) * (decision.Amount ?? 0), Room.CurrentUserSitChip);

        int OwnChoices() => Pushed("Choice").Count(choice => Json.Read<TrioBetInfo>(choice)!.SitNo == Room.CurrentUserSitNo);
    }

    /// <param name="key">For every decision: 0 folds, checks or pulls back; 1 bets or rides.</param>
    void FinishRound(int key)
    {
        var (played, decisions) = (TableProgress.HandsPlayed, 0);
        GoOnUntil(() => TableProgress.HandsPlayed > played, () =>
        {
            PopupView.Top?.Close();
            // Without an open decision there is nothing to press, and the wait goes on.
            if (Panel.Decisions.Length == 0) return;
            Decide(key);
            decisions++;
        });
        // A range and not a fixed number, because a fold or an early bet can end the decisions
        // before the last step.
        Assert.InRange(decisions, 1, Table.Game.LastStep);
        Assert.Equal((ChipsOnServer, Room.CurrentUserSitChip), (Values.MyInfo.Chip, Room.Sits[Room.CurrentUserSitNo].SitChip));
        Assert.Empty(Reports);
    }
}
