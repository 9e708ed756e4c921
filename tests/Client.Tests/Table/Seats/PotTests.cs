/*
 * Drives one Pot through bets, folds, flights and counts, and checks what the player sees at
 * chosen moments. The constructor runs anew for each test, so a test starts with an untouched pot
 * lying at Home, with Seat as its second position. A test then calls the pot, moves time on with
 * Clock.Step and compares position, text, chips and visibility.
 */
namespace Vell.Client.Tests;

public class PotTests : WidgetTest
{
    static readonly Point Home = new(380, -96), Seat = new(540, -192);

    readonly Pot _pot;

    public PotTests() => (_pot = Put(new Pot())).SetPosition(Home, Seat);

    [AvaloniaFact]
    public void A_check_keeps_the_bet_and_what_is_no_bet_changes_nothing()
    {
        _pot.SetPot(0, ActionType.Pot);
        _pot.SetPot(500, ActionType.Clean);
        Assert.False(_pot.IsVisible);
        _pot.SetPot(1250, ActionType.BigBlind);
        // The check brings 0 chips but must not wipe the 1,250 already bet; only the action
        // changes.
        _pot.SetPot(0, ActionType.Check);
        Assert.Equal((1250, ActionType.Check, "1.25 K"), (_pot.PotChip, _pot.Action, _pot.Text));
    }

    [AvaloniaTheory, InlineData(0), InlineData(700)]
    public void A_fold_is_marked_with_and_without_chips(long chips)
    {
        _pot.SetPot(chips, ActionType.Check);
        _pot.SetPot(0, ActionType.Fold);
        Clock.Step(1);
        Assert.Equal((true, ActionType.Fold, chips), (_pot.IsVisible, _pot.Action, _pot.PotChip));
    }

    [AvaloniaTheory, InlineData(0, false), InlineData(700, true)]
    public void Only_chips_fly_to_the_middle(long chips, bool flies)
    {
        _pot.SetPot(chips, ActionType.Call);
        _pot.MakePot();
        // The chips are given up at once, although the flight shows them for a while longer.
        Assert.Equal(0, _pot.PotChip);
        Clock.Step(0.8);
        Assert.Equal((flies ? TablePlaces.TablePot : Home, false, ActionType.Clean), (_pot.Position, _pot.IsVisible, _pot.Action));
    }

    /// <summary>
    /// The seconds put the new action inside a flight: for a win, 1.7 lies between the rest at Home
    /// seen at 1.2 and the arrival in the seat by 2.
    /// </summary>
    [AvaloniaTheory, InlineData(true, 0.1), InlineData(true, 0.6), InlineData(false, 0.1), InlineData(false, 1.7)]
    public void An_action_during_a_flight_stays_whole_and_does_not_take_over_its_chips(bool isCollected, double seconds)
    {
        _pot.SetPot(700, ActionType.Raise);
        if (isCollected) _pot.MakePot();
        else _pot.WinPot(9000, TablePlaces.TablePot, Seat);
        Clock.Step(seconds);
        _pot.SetPot(0, ActionType.Check);
        // Three more seconds outlast both flights, so a leftover end step would have hidden, moved
        // or scaled the pot by now.
        Clock.Step(3);
        Assert.Equal((true, 0, ActionType.Check, Home, 1, 1), (_pot.IsVisible, _pot.PotChip, _pot.Action, _pot.Position, _pot.Scale, _pot.Opacity));
    }

    [AvaloniaFact]
    public void A_win_comes_from_the_middle_rests_before_the_seat_and_ends_in_it()
    {
        _pot.WinPot(9000, TablePlaces.TablePot, Seat);
        Assert.Equal((TablePlaces.TablePot, "9 K"), (_pot.Position, _pot.Text));
        Clock.Step(1.2);
        Assert.Equal(Home, _pot.Position);
        Clock.Step(0.8);
        Assert.Equal((Seat, false, 0), (_pot.Position, _pot.IsVisible, _pot.PotChip));
    }

    [AvaloniaFact]
    public void The_pot_counts_up_but_the_rake_and_a_reset_have_the_last_word()
    {
        _pot.SetPot(5000, ActionType.Pot);
        _pot.FillBalance(1000, 5000);
        // PotChip holds the final amount from the start and only the text counts: halfway from
        // 1,000 to 5,000 it reads 3 K.
        Assert.Equal((5000, "1 K"), (_pot.PotChip, _pot.Text));
        Clock.Step(0.5);
        Assert.Equal("3 K", _pot.Text);
        _pot.UpdatePot(4750);
        Clock.Step(1);
        Assert.Equal("4.75 K", _pot.Text);

        _pot.FillBalance(4750, 8000);
        _pot.HideAll();
        Clock.Step(2);
        Assert.Equal(("", false), (_pot.Text, _pot.IsVisible));
    }
}
