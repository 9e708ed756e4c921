using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>The dealer's table, fed with recorded rounds.</summary>
public class RoundTests : ClientTest
{
    HandReplay _replay = null!;
    Queue<RecordedPush> _rest = [];
    double _now;

    Room Room => _replay.Room;
    DealerTableController Table => (DealerTableController)Room.DealerTable!;
    IEnumerable<string?> OwnStacks => Table.Game.Spots.Select((_, spot) => Table.Bets.First(0, spot)?.AmountText);
    IEnumerable<string> Keys => Table.Panel.GetVisualDescendants().OfType<KeyCaption>().Where(key => key.IsShown)
        .Select(key => string.Join(' ', key.Children.OfType<TextBlock>().Select(text => text.Text)).Trim());

    [AvaloniaTheory]
    [InlineData("casino-holdem", "Call", 6, "Flush", "One Pair")]
    [InlineData("caribbean-stud", "Call", 10, "Two Pair", "One Pair")]
    [InlineData("trio", "Play", 2, "Straight", "High Card")]
    public void A_round_offers_the_call_and_measures_the_hand_against_the_dealers(string name, string key, int blinds, string own, string dealers)
    {
        Open(name);
        PlayTo("BetStart", times: 2);
        Assert.Equal(["Fold", $"{key} {KeyCaption.Short(blinds * Room.Info!.SmallBlind)}"], Keys);
        Assert.Null(Room.DealerHand.DealerHandType);
        Assert.InRange(Room.OwnHand.Odds, 0.01, 0.999);

        PlayTo("BetWinners");
        Assert.Equal((own, dealers, 1), (Room.OwnHand.HandName, Room.DealerHand.DealerHandType, Room.OwnHand.Odds));
        Assert.All(Room.CardPool.SitCards(CardPool.Board).Concat(Room.CardPool.SitCards(CardPool.Dealer)), card => Assert.True(card.IsFaceUp));
        Assert.Empty(Keys);
        PlayTo("UpdateChips");
        Clock.Step(1);
        Assert.Empty(Table.Bets.InUse);
    }

    [AvaloniaFact]
    public void Chips_merge_on_their_spot_and_a_payout_shows_its_ratio()
    {
        Open("casino-holdem");
        PlayTo("BetStart");
        Table.Bet(new() { Bet = [100] });
        Table.Bet(new() { Bet = [200, 50] });
        Assert.Equal(["100", "50", null], OwnStacks);
        Clock.Step(0.5);
        Assert.Equal(["300", "50", null], OwnStacks);
        Assert.Equal(2, Table.Bets.InUse.Count());

        Table.Winners([new() { Bet = [450, -1, 0, 0, 450] }]);
        Clock.Step(2);
        Assert.Equal([("750", "x1.5"), ("50", "0")], Table.Bets.InUse.Select(stack => (stack.AmountText, stack.AmountRatio)));
    }

    [AvaloniaFact]
    public void A_fold_at_trio_leaves_the_six_card_bet()
    {
        Open("trio");
        PlayTo("BetStart", times: 2);
        Table.Choice(new TrioBetInfo { Bet = [0], Step = 1 });
        Clock.Step(0.6);
        Assert.Equal([false, false, true, false], OwnStacks.Select(stack => stack is not null));
        Assert.Empty(Keys);
    }

    [AvaloniaFact]
    public void A_seat_that_is_left_in_the_payout_gets_nothing_more()
    {
        Open("casino-holdem");
        PlayTo("BetWinners");
        Room.SitOut(new() { SitNo = 0, SitsFilled = 2 });
        Clock.Step(0.8);
        Assert.All(OwnStacks, Assert.Null);
        Clock.Step(6);
        Assert.Equal(0, Room.Sits[0].SitChip);
        Assert.Empty(Table.Bets.InUse);
    }

    [AvaloniaTheory]
    [InlineData(-1), InlineData(2)]
    public void A_step_that_the_game_does_not_have_opens_no_window(int step)
    {
        Open("casino-holdem");
        PlayTo("JoinOk");
        Table.BetStart(12, step);
        Assert.False(Table.Panel.Countdown.IsVisible || Table.Panel.AsksViewer);
    }

    [AvaloniaTheory]
    [InlineData("casino-holdem"), InlineData("caribbean-stud"), InlineData("trio")]
    [InlineData("holdem-357"), InlineData("holdem-bet")]
    public void A_round_that_is_broken_off_at_any_message_leaves_nothing_behind(string name)
    {
        Open(name);
        foreach (var last in _rest.Index().Skip(2).DistinctBy(push => push.Item.Name))
        {
            _rest.Take(last.Index + 1).ToList().ForEach(_replay.Deliver);
            Clock.Step(0.25);
            _rest.Take(2).ToList().ForEach(_replay.Deliver);
            Clock.Step(5);
            Assert.DoesNotContain(Room.GetVisualDescendants().OfType<Control>(),
                view => view is CardObj or TrioBet or BetCountdown or PayRatio && view.IsShown);
            Assert.Equal(Values.TableState!.Sits.Select(sit => sit.SitChip), Room.Sits.Where(sit => !sit.IsFree).Select(sit => sit.SitChip));
            Assert.False(Table.Panel.AsksViewer);
        }
    }

    void Open(string name)
    {
        Window.Root.Children.Add(_replay = new([]));
        Window.UpdateLayout();
        _rest = new(HandReplay.Read(name));
    }

    void PlayTo(string name, int times = 1)
    {
        while (times > 0)
        {
            var push = _rest.Dequeue();
            Clock.Step(push.At - _now);
            _now = push.At;
            _replay.Deliver(push);
            if (push.Name == name) times--;
        }
        Window.UpdateLayout();
    }
}
