namespace Vell.Client.Tests;

/// <summary>A person plays against the local server's dealer with the mouse.</summary>
public class DealerPlayingTests : AtTableTest
{
    static DealerTableController Table => (DealerTableController)Room.DealerTable!;
    static BettingPanel Panel => Table.Panel;
    static long[] OwnBlinds => [.. Table.Game.Spots.Select((_, spot) => (Table.Bets.First(Room.CurrentUserSitNo, spot)?.Amount ?? 0) / Room.Info!.SmallBlind)];

    [AvaloniaTheory]
    [InlineData(PokerMode.CasinoHoldem), InlineData(PokerMode.CaribbeanStud), InlineData(PokerMode.Trio)]
    public void Rounds_are_played_with_every_key_and_the_balance_is_the_servers_after_each(PokerMode mode)
    {
        TakeSeat(mode);
        Assert.False(Panel.AgainButton.IsVisible || Panel.ReadyButton.IsVisible || Table.Felt.Keys[1].IsHitTestVisible);
        Bet(Table.Felt.Keys[0]);
        Press(Panel.Amounts.Children[1]);
        Bet(Table.Felt.Keys[1]);
        Assert.Equal([1, 2], OwnBlinds[..2]);
        Press(Panel.ReadyButton);
        FinishRound(key: 1);

        AwaitWindow();
        Bet(Panel.AgainButton);
        Bet(Panel.DoubleButton);
        Assert.Equal([2, 4], OwnBlinds[..2]);
        Press(Panel.ReadyButton);
        Press(Panel.AutoBet);
        FinishRound(key: 0);

        GoOnUntil(() => Table.IsOpening);
        Until(() => OwnBlinds[0] > 0);
        Assert.Equal([2, 4], OwnBlinds[..2]);
        Assert.False(Panel.AsksViewer);
        FinishRound(key: 1);
        Leave();
    }

    [AvaloniaTheory]
    [InlineData(PokerMode.CasinoHoldem), InlineData(PokerMode.CaribbeanStud), InlineData(PokerMode.Trio)]
    public void A_cut_line_gives_back_bets_cards_and_keys_and_no_chip_twice(PokerMode mode)
    {
        TakeSeat(mode);
        Bet(Table.Felt.Keys[0]);
        AssertRejoinChangesNothing();
        Press(Panel.ReadyButton);
        GoOnUntil(() => Panel.CallTime.Children.Count > 0);
        AssertRejoinChangesNothing();
        FinishRound(key: 1);

        void AssertRejoinChangesNothing()
        {
            Clock.Step(0.5);
            var before = Facts();
            Rejoin();
            Assert.Equal(before, Facts());
            Clock.Step(1);
        }

        static object Facts() => (Values.MyInfo.Chip, Room.CurrentUserSitChip, string.Join(' ', OwnBlinds), Panel.ReadyButton.IsShown,
            Panel.CallTime.Children.Count, Use.ParseHand(Room.OwnHand.Cards), Use.ParseHand(Room.Board.Cards),
            Room.CardPool.SitCards(CardPool.Board).Count, Room.CardPool.SitCards(CardPool.Dealer).Count);
    }

    [AvaloniaTheory]
    [InlineData(0, true), InlineData(-1, false)]
    public void Auto_ante_bets_only_when_the_call_is_covered_too(long spare, bool bets)
    {
        TakeSeat(PokerMode.CasinoHoldem);
        Bet(Table.Felt.Keys[0]);
        Press(Panel.AutoBet);
        Table.BetStop();
        Table.Clear(isAll: false);
        Room.CurrentUserSitChip = 3 * Room.Info!.SmallBlind + spare;
        Table.BetStart(10, 0);
        Assert.Equal(!bets, Panel.AsksViewer);
    }

    void TakeSeat(PokerMode mode)
    {
        Watch(mode);
        SitDown();
        GoOnUntil(() => !Table.IsOpening);
        AwaitWindow();
    }

    void AwaitWindow() => GoOnUntil(() => Panel.BetTime.IsVisible && PopupView.Top is null, () => PopupView.Top?.Close());

    void Press(Control key) => Until(() => Click(key));

    void Bet(Control key)
    {
        var before = OwnBlinds.Sum();
        Press(key);
        Until(() => OwnBlinds.Sum() > before);
    }

    /// <param name="key">0 folds, 1 calls.</param>
    void FinishRound(int key)
    {
        GoOnUntil(() => Panel.CallTime.Children.Count > 0 && PopupView.Top is null, () => PopupView.Top?.Close());
        var (before, ante, played) = (Room.CurrentUserSitChip, OwnBlinds[0] * Room.Info!.SmallBlind, TableProgress.HandsPlayed);
        Press(Panel.CallTime.Children[key]);
        Until(() => Room.CurrentUserSitChip != before || !Room.CurrentUserIsInRound);
        Assert.Equal(before - key * Choices.Bets(Room.Info.Mode, 1)[0] * ante, Room.CurrentUserSitChip);
        GoOnUntil(() => TableProgress.HandsPlayed > played);
        Assert.Equal((ChipsOnServer, Room.CurrentUserSitChip), (Values.MyInfo.Chip, Room.Sits[Room.CurrentUserSitNo].SitChip));
        Assert.Empty(Reports);
    }
}
