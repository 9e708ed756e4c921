using Avalonia.Controls.Primitives;
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

public class BettingBarTests : TableControlTest
{
    const string Fold = "PlayerAction[5,0]", Call = "PlayerAction[2,0]", AllIn = "PlayerAction[3,9223372036854775807]";

    readonly PlayerActionButtonController _bar;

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
        Window.UpdateLayout();
        Clock.Step(1);
        Window.Click(Window.MiddleOf(_bar.btn_Action_Raise));
        Assert.True(_bar.RaiseSlider.IsVisible);
        Clock.Step(0.1);
        Window.Click(Window.MiddleOf(_bar.btn_Action_Raise));
        Assert.Equal("", Sent());
        Wheel(_bar.RaiseSlider.Slider, 3);
        Wheel(_bar.RaiseSlider, 0.5);
        Wheel(_bar.RaiseSlider, 0.5);
        Click(_bar.RaiseSlider.Less);
        Click(_bar.btn_Action_Raise, times: 2);
        Assert.Equal("PlayerAction[3,500]", Sent());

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
        foreach (var (mark, step) in _bar.RaiseSlider.Marks.Children.Zip([4, 9]))
        {
            _bar.RaiseSlider.Slider.Step = step;
            Window.UpdateLayout();
            var knob = _bar.RaiseSlider.Slider.GetVisualDescendants().OfType<Thumb>().Single();
            Assert.Equal(Window.MiddleOf(knob).X, Window.MiddleOf(mark).X, 1.0);
        }
    }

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
        Click(_bar.btn_Cbox_Fold);
        Assert.Null(_bar.ActionChecked);
        Click(_bar.btn_Cbox_CallAny);
        _bar.HideActionButtons();
        Turn(100);
        Assert.Equal(("", false), (Sent(), _bar.btn_Cbox_CallAny.IsChecked));
    }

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
        Window.UpdateLayout();
        var place = Window.MiddleOf(Key(box));
        _bar.RaiseOption(new() { Call = call, Min = 200, Max = max });
        Clock.Step(0.1);
        Window.Click(place);
        Assert.Equal(sent, Sent());
        if (sent != "") return;
        Clock.Step(0.4);
        Window.Click(place);
        Assert.NotEqual("", Sent());
    }

    [AvaloniaFact]
    public void A_double_click_on_a_key_ticks_no_box_that_appears_under_it()
    {
        Turn(100);
        Click(_bar.btn_Action_Call);
        _bar.MarkTurn();
        Clock.Step(0.2);
        Window.Click(Window.MiddleOf(_bar.btn_Cbox_CallAny));
        Assert.Null(_bar.ActionChecked);
        Click(_bar.btn_Cbox_CallAny);
        Assert.Same(_bar.btn_Cbox_CallAny, _bar.ActionChecked);
    }

    void Turn(long call) => _bar.RaiseOption(new() { Call = call, Min = 200, Max = 1000 });

    Button Key(string name) => _bar.GetControl<Button>(name);
}
