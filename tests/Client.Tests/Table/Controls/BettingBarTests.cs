/*
 * Tests the bar on which a player makes a move, by real mouse and key input against a clock that
 * is stepped by hand. MarkTurn shows the boxes for a move chosen ahead, ButtonCheckOrCallSetter
 * follows a change of the pot, and RaiseOption brings the player's own turn with its keys. Many
 * tests click one fixed place while the controls there change, to prove that a press meant for the
 * old price does not agree to a dearer one. Sent tells what reached the server and empties the
 * list.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

public class BettingBarTests : TableControlTest
{
    /// <summary>
    /// A check and a call go out as the same action, so Call is also what the Check rows expect.
    /// The amount in AllIn is long.MaxValue, not the player's stack.
    /// </summary>
    const string Fold = "PlayerAction[5,0]", Call = "PlayerAction[2,0]", AllIn = "PlayerAction[3,9223372036854775807]";

    readonly PlayerActionButtonController _bar;

    /// <summary>
    /// The player has put in nothing against a round pot of 100 and so owes 100 until a test sets
    /// CurrentUserPot. With a big blind of 100, "blind" makes the quick raises 200 and 400.
    /// </summary>
    public BettingBarTests()
    {
        Room.CurrentUserSitNo = 0;
        Room.CurrentUserIsInRound = true;
        Room.CurrentUserSitChip = 1000;
        Room.RoundPot = 100;
        _bar = Window.Root.Add(new PlayerActionButtonController(Room));
        _bar.AutoRaiseActivater("blind");
    }

    [AvaloniaTheory]
    [InlineData("btn_Action_Fold", 100, 1000, Fold)]
    [InlineData("btn_Action_Check", 0, 1000, Call)]
    [InlineData("btn_Action_Call", 100, 1000, Call)]
    [InlineData("btn_Action_PotBlindRaise", 100, 1000, "PlayerAction[3,200]")]
    [InlineData("btn_Action_PotBlindRaise1", 100, 1000, "PlayerAction[3,400]")]
    [InlineData("btn_Action_Vell", 100, 200, AllIn)]
    public void A_key_sends_its_move_once_however_often_it_is_pressed(string key, long call, long max, string sent)
    {
        _bar.RaiseOption(new() { Call = call, Min = 200, Max = max });
        Click(Key(key), times: 3);
        Assert.Equal(sent, Sent());
        Assert.Empty(_bar.Offered);
    }

    [AvaloniaFact]
    public void Raise_opens_the_slider_first_and_then_sends_what_was_measured_out()
    {
        Turn(100);
        // Layout and clock are handled here because the Click helper steps 0.4 seconds before it
        // presses, too long for the quick second press below.
        Window.UpdateLayout();
        Clock.Step(1);
        Window.Click(Window.MiddleOf(_bar.btn_Action_Raise));
        Assert.True(_bar.RaiseSlider.IsVisible);
        Clock.Step(0.1);
        // A second press 0.1 seconds after the first belongs to a double click and must not send
        // the minimum.
        Window.Click(Window.MiddleOf(_bar.btn_Action_Raise));
        Assert.Equal("", Sent());
        // Three notches, two halves that add up to one, and one step back leave 3 steps: 200 + 3 x
        // 100 = 500.
        Wheel(_bar.RaiseSlider.Slider, 3);
        Wheel(_bar.RaiseSlider, 0.5);
        Wheel(_bar.RaiseSlider, 0.5);
        Click(_bar.RaiseSlider.Less);
        Click(_bar.btn_Action_Raise, times: 2);
        Assert.Equal("PlayerAction[3,500]", Sent());

        // A new turn closes the slider and puts it back to the minimum, so the 500 of the last
        // turn is not carried over.
        Turn(100);
        Assert.Equal((false, 200), (_bar.RaiseSlider.IsVisible, _bar.RaiseSlider.SelectedChip));
        Click(_bar.btn_Action_Raise);
        Click(_bar.RaiseSlider.AllIn, times: 2);
        Assert.Equal(AllIn, Sent());
    }

    [AvaloniaFact]
    public void An_offer_that_is_renewed_in_the_turn_leaves_the_slider_where_it_is()
    {
        Turn(100);
        Click(_bar.btn_Action_Raise);
        // Step 3 is 500. With the maximum down to 950 the slider has 8 steps, the last of half a
        // blind, and 500 stays chosen. Once minimum and maximum are both 350 there is nothing to
        // measure out, and the all-in key takes over.
        _bar.RaiseSlider.Slider.Step = 3;
        _bar.RaiseOption(new() { Call = 100, Min = 200, Max = 950 });
        Assert.Equal((true, false, 500, 8), (_bar.RaiseSlider.IsVisible, _bar.Quick.IsVisible, _bar.RaiseSlider.SelectedChip, _bar.RaiseSlider.Slider.Steps));
        _bar.RaiseOption(new() { Call = 100, Min = 350, Max = 350 });
        Assert.Equal((false, true), (_bar.RaiseSlider.IsVisible, _bar.btn_Action_Vell.IsVisible));
    }

    [AvaloniaFact]
    public void The_knob_stands_over_the_mark_of_its_amount()
    {
        _bar.RaiseOption(new() { Call = 100, Min = 600, Max = 2000 });
        Click(_bar.btn_Action_Raise);
        Assert.Equal(["1K", "1.5K"], _bar.RaiseSlider.Marks.Children.Cast<TextBlock>().Select(mark => mark.Text));
        // From a minimum of 600 in steps of 100, 1K is step 4 and 1.5K is step 9. Positions are
        // read after a layout pass, or the knob would still be at its former place.
        foreach (var (mark, step) in _bar.RaiseSlider.Marks.Children.Zip([4, 9]))
        {
            _bar.RaiseSlider.Slider.Step = step;
            Window.UpdateLayout();
            var knob = _bar.RaiseSlider.Slider.GetVisualDescendants().OfType<Thumb>().Single();
            Assert.Equal(Window.MiddleOf(knob).X, Window.MiddleOf(mark).X, 1.0);
        }
    }

    /// <summary>
    /// A raise undoes Check, Call and the quick raise, because their price has changed. CheckFold
    /// turns into a fold, while CallAny and Fold hold at whatever price.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("btn_Cbox_Check", 0, false, Call)]
    [InlineData("btn_Cbox_Check", 0, true, "")]
    [InlineData("btn_Cbox_CheckFold", 0, false, Call)]
    [InlineData("btn_Cbox_CheckFold", 0, true, Fold)]
    [InlineData("btn_Cbox_Call", 100, false, Call)]
    [InlineData("btn_Cbox_Call", 100, true, "")]
    [InlineData("btn_Cbox_CallAny", 100, true, Call)]
    [InlineData("btn_Cbox_Fold", 100, true, Fold)]
    [InlineData("btn_Cbox_PotBlindRaise1", 100, false, "PlayerAction[3,400]")]
    [InlineData("btn_Cbox_PotBlindRaise1", 100, true, "")]
    public void A_move_chosen_ahead_is_made_at_the_turn_unless_a_raise_undid_it(string box, long owed, bool isRaised, string sent)
    {
        Room.CurrentUserPot = Room.RoundPot - owed;
        _bar.MarkTurn();
        Click(Key(box));
        if (isRaised)
        {
            Room.RoundPot = 200;
            _bar.AutoRaiseActivater("raise");
            _bar.ButtonCheckOrCallSetter();
        }
        Turn(Room.RoundPot - Room.CurrentUserPot);
        Assert.Equal(sent, Sent());
        // If nothing was sent, the player must still get the keys; if a move was made, they must
        // not be offered again.
        Assert.Equal(sent == "", _bar.Offered.Contains(PlayerActionType.Fold));
        Assert.Null(_bar.ActionChecked);
    }

    [AvaloniaFact]
    public void At_most_one_box_is_ticked_and_none_outlasts_the_street()
    {
        _bar.MarkTurn();
        Click(_bar.btn_Cbox_Call);
        Click(_bar.btn_Cbox_Fold);
        Assert.Equal((false, _bar.btn_Cbox_Fold), (_bar.btn_Cbox_Call.IsChecked, _bar.ActionChecked));
        // A second press on a ticked box takes the tick away.
        Click(_bar.btn_Cbox_Fold);
        Assert.Null(_bar.ActionChecked);
        Click(_bar.btn_Cbox_CallAny);
        // Hiding the bar ends the street, so the CallAny ticked before it must not pay at the next
        // turn.
        _bar.HideActionButtons();
        Turn(100);
        Assert.Equal(("", false), (Sent(), _bar.btn_Cbox_CallAny.IsChecked));
    }

    /// <summary>
    /// The press comes 0.1 seconds after the boxes gave way to the keys. It counts if the price is
    /// as before, or for Fold; at a higher price, or where the offer leaves only all-in, it is
    /// dropped. At 0.35 seconds the same place is heard again.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("btn_Cbox_Check", 0, 100, 1000, "")]
    [InlineData("btn_Cbox_Call", 100, 300, 1000, "")]
    [InlineData("btn_Cbox_CallAny", 100, 100, 200, "")]
    [InlineData("btn_Cbox_Check", 0, 0, 1000, Call)]
    [InlineData("btn_Cbox_Call", 100, 100, 1000, Call)]
    [InlineData("btn_Cbox_Fold", 100, 300, 1000, Fold)]
    public void A_press_that_comes_a_moment_late_pays_no_more_than_was_asked_before(string box, long owed, long call, long max, string sent)
    {
        Room.CurrentUserPot = Room.RoundPot - owed;
        _bar.MarkTurn();
        var place = PlaceOf(box);
        Clock.Step(0.4);
        _bar.RaiseOption(new() { Call = call, Min = 200, Max = max });
        Clock.Step(0.1);
        Window.Click(place);
        Assert.Equal(sent, Sent());
        if (sent != "") return;
        Clock.Step(0.25);
        Window.Click(place);
        Assert.NotEqual("", Sent());
    }

    [AvaloniaFact]
    public void A_bet_that_has_just_come_in_is_not_paid_though_somebody_else_acts_in_between()
    {
        Room.CurrentUserPot = Room.RoundPot;
        _bar.MarkTurn();
        var place = PlaceOf("btn_Cbox_Check");
        Clock.Step(1);
        Room.RoundPot += 300;
        // By now 300 is owed in the boxes as well, so comparing the turn with this latest state
        // alone would find no change. The price of 0 from just before the bet is what must count.
        _bar.MarkTurn();
        Clock.Step(0.05);
        Turn(300);
        Clock.Step(0.1);
        Window.Click(place);
        Assert.Equal("", Sent());
        Clock.Step(0.25);
        Window.Click(place);
        Assert.Equal(Call, Sent());
    }

    /// <param name="wait">Until the others are in turn.</param>
    [AvaloniaTheory]
    [InlineData("btn_Action_Check", 0, 0.05), InlineData("btn_Action_Check", 0, 0.4)]
    [InlineData("btn_Action_Call", 100, 0.05), InlineData("btn_Action_Call", 100, 0.4)]
    public void The_second_press_of_a_slow_double_click_agrees_to_nothing_dearer(string key, long call, double wait)
    {
        // Seconds between the two presses. With the wait taken off, the box has been under the
        // mouse for between 0.05 and 0.65 seconds when the second press lands.
        foreach (var gap in (double[])[0.45, 0.7])
        {
            Turn(call);
            Click(Key(key));
            (Room.CurrentUserPot, Room.MyRoundActionStep) = (Room.RoundPot, Room.RoundStep);
            Clock.Step(wait);
            _bar.MarkTurn();
            var place = PlaceOf("btn_Cbox_CallAny");
            Clock.Step(gap - wait);
            Window.Click(place);
            Assert.Null(_bar.ActionChecked);

            Turn(900);
            Clock.Step(0.2);
            Window.Click(place);
            // This Call is from the first press; the one made 0.2 seconds into the dearer turn
            // adds nothing. The next Call comes from the press at 0.7 seconds, since Sent has
            // emptied the list in between.
            Assert.Equal(Call, Sent());
            Clock.Step(0.5);
            Window.Click(place);
            Assert.Equal(Call, Sent());
        }
    }

    /// <summary>
    /// No boxes were shown before this turn, so there is no earlier price to protect, and the press
    /// counts with no time gone by.
    /// </summary>
    [AvaloniaFact]
    public void Who_is_first_to_act_is_heard_at_once()
    {
        Turn(100);
        Window.Click(PlaceOf("btn_Action_Call"));
        Assert.Equal(Call, Sent());
    }

    /// <param name="held">Seconds from the raise until the key is let go.</param>
    [AvaloniaTheory]
    [InlineData(false, 0.1), InlineData(false, 2), InlineData(true, 0.1), InlineData(true, 2)]
    public void A_press_in_the_midst_of_which_somebody_raises_ticks_nothing(bool byKey, double held)
    {
        _bar.MarkTurn();
        var place = PlaceOf("btn_Cbox_Call");
        _bar.btn_Cbox_Call.Focus();
        Clock.Step(1);
        if (byKey) Window.KeyPressQwerty(PhysicalKey.Space, RawInputModifiers.None);
        else Window.MouseDown(place, MouseButton.Left);
        // The raise falls between press and release, and a button normally clicks on release.
        // Holding on for 2 seconds must not help either: what counts is the price when the press
        // began.
        Clock.Step(0.5);
        Room.RoundPot = 500;
        _bar.ButtonCheckOrCallSetter();
        Clock.Step(held);
        if (byKey) Window.KeyReleaseQwerty(PhysicalKey.Space, RawInputModifiers.None);
        else Window.MouseUp(place, MouseButton.Left);
        Assert.Equal((null, false), (_bar.ActionChecked, _bar.btn_Cbox_Call.IsChecked));

        Clock.Step(0.4);
        if (byKey) Window.Press(PhysicalKey.Space);
        else Window.Click(place);
        Assert.Equal(_bar.btn_Cbox_Call, _bar.ActionChecked);
    }

    /// <summary>
    /// Enter clicks a button as the key goes down, where Space waits for the release, so it needs a
    /// test of its own.
    /// </summary>
    [AvaloniaFact]
    public void Enter_ticks_no_box_either_that_has_just_become_dearer()
    {
        _bar.MarkTurn();
        Click(_bar.btn_Cbox_Call);
        Room.RoundPot = 500;
        _bar.ButtonCheckOrCallSetter();
        Clock.Step(0.05);
        Window.Press(PhysicalKey.Enter);
        Assert.Null(_bar.ActionChecked);
    }

    /// <summary>
    /// With a big blind of 100 this range has 8 steps, from 200 to 1000.
    /// </summary>
    void Turn(long call) => _bar.RaiseOption(new() { Call = call, Min = 200, Max = 1000 });

    Button Key(string name) => _bar.GetControl<Button>(name);

    /// <summary>
    /// Does not step the clock, unlike the Click helper, so tests can time a press exactly and hit
    /// the same place after the controls have changed.
    /// </summary>
    Point PlaceOf(string key)
    {
        Window.UpdateLayout();
        return Window.MiddleOf(Key(key));
    }
}
