/*
 * Checks which presses of mouse and Enter count when screens come and go under the player's hand.
 * Keys made by Key write their names into one list, so that each test compares what was heard with
 * what was struck. Time moves only by the steps of the clock, and the short steps between presses
 * are what the tests are about. OpenOver lets a new popup settle first, while tests of the first
 * moment open theirs directly.
 */
using Avalonia.Headless;
using Avalonia.Input;

namespace Vell.Client.Tests;

public class PressesTests : OnCanvasTest
{
    readonly List<string> _heard = [];

    [AvaloniaFact]
    public void A_screen_takes_no_press_in_the_moment_of_its_coming()
    {
        var pay = Key("pay", "gold");
        var popup = new PopupView { Content = pay };
        popup.Open();
        // The strikes come 0, 0.1 and 0.2 seconds after the opening, and all are dropped, Escape
        // included.
        for (var strike = 0; strike < 3; strike++)
        {
            Click(pay);
            Press(PhysicalKey.Enter);
            Press(PhysicalKey.Escape);
            Clock.Step(0.1);
        }
        Assert.Empty(_heard);
        Assert.True(popup.IsOpen);

        // Now 0.4 seconds have passed and the key is heard. Its popup stays open, so the second
        // click meets the same key and counts too.
        Clock.Step(0.1);
        Click(pay);
        Click(pay);
        Assert.Equal(["pay", "pay"], _heard);
    }

    [AvaloniaFact]
    public void The_second_press_of_a_double_click_is_not_for_what_lies_beneath()
    {
        var play = Show(Key("play"));
        play.Tapped += (_, _) => _heard.Add("tap");
        var popup = OpenOver(Key("collect"));
        var collect = (Button)popup.Content!;
        collect.Click += (_, _) => popup.Close();

        var place = Window.MiddleOf(collect);
        Window.Click(place);
        // The first click has closed the popup, so the second, 0.25 seconds later, falls on
        // "play". Neither its Click nor its Tapped may be raised.
        Clock.Step(0.25);
        Window.Click(place);
        Assert.True(popup.IsGone);
        Assert.Equal(["collect"], _heard);

        // Elsewhere, or a moment later, it is a press of its own.
        Window.Click(Window.MiddleOf(play) + new Point(play.Bounds.Width / 4, 0));
        Clock.Step(0.6);
        Window.Click(place);
        Assert.Equal(["collect", "play", "tap", "play", "tap"], _heard);
    }

    [AvaloniaTheory, InlineData(false), InlineData(true)]
    public void The_second_press_of_a_double_click_is_not_for_a_key_that_has_taken_the_place_of_the_first(bool isByEnter)
    {
        var place = new Panel();
        // Each press that is heard lays the next name. There must be one name more than presses
        // heard, as Lay cannot take an empty list.
        Lay("Deal", "Hit", "Hit", "Start");
        OpenOver(place);
        Press();
        Clock.Step(0.35);
        Press();
        Assert.Equal(["Deal"], _heard); // "Hit" has come in its place

        Clock.Step(0.4);
        Press();
        Press();
        Press();
        Assert.Equal(["Deal", "Hit", "Hit"], _heard); // the second was the same made anew, the third would have been "Start"

        void Press()
        {
            // "this" is needed to reach the method of the base class, which the local function
            // hides.
            if (isByEnter) this.Press(PhysicalKey.Enter);
            else Click(place);
        }

        void Lay(params string[] names)
        {
            // Each key is a new button, so the second "Hit" can be known as the same key only by
            // what it is called, not by being the same object.
            var key = Key(names[0], "gold");
            key.Name = names[0];
            key.Click += (_, _) => Lay(names[1..]);
            place.Children.Clear();
            place.Children.Add(key);
            Window.UpdateLayout();
        }
    }

    [AvaloniaFact]
    public void Enter_strikes_each_key_to_which_the_player_goes_however_quickly()
    {
        var (one, other) = (Key("one"), Key("other"));
        (one.Name, other.Name) = ("One", "Other");
        OpenOver(new StackPanel { Children = { one, other } });
        // No time is stepped between the two. The move of the focus is what makes the second Enter
        // a press of its own.
        foreach (var key in new[] { one, other })
        {
            key.Focus();
            Press(PhysicalKey.Enter);
        }
        Assert.Equal(["one", "other"], _heard);
    }

    [AvaloniaFact]
    public void Who_steps_back_press_by_press_is_heard_each_time()
    {
        // Three popups lie over each other, each with a key of the same name in the same place.
        // That is why presses only 0.35 seconds apart are all heard here, while a key of another
        // name would not get the second.
        foreach (var _ in "123")
        {
            var back = Key("back");
            var popup = OpenOver(back);
            back.Click += (_, _) => popup.Close();
        }
        var place = Window.MiddleOf(PopupView.Top!);
        for (var press = 0; press < 3; press++)
        {
            Window.Click(place);
            Clock.Step(0.35);
        }
        Assert.Equal(["back", "back", "back"], _heard);
    }

    [AvaloniaFact]
    public void Who_hammers_away_at_one_place_buys_nothing_that_comes_there_but_can_close_it()
    {
        var play = Show(Key("play"));
        PopupView? offer = null;
        play.Click += (_, _) => (offer = new PopupView { Content = Key("buy") }).Open();
        // The first press opens the offer and the next three land on it. The last comes 0.6
        // seconds after the opening and is still dropped, so each press of the series makes the
        // wait begin anew.
        for (var press = 0; press < 4; press++)
        {
            Click(play);
            Clock.Step(0.2);
        }
        Assert.Equal(["play"], _heard);
        // Now 0.4 seconds have gone by since the last press, and the offer can be used.
        Clock.Step(0.2);
        Click(offer!);
        Assert.Equal(["play", "buy"], _heard);
    }

    [AvaloniaFact]
    public void Enter_strikes_once_while_it_is_held_and_twice_only_what_got_the_first()
    {
        OpenOver(Key("buy", "gold"));
        var answer = Key("yes", "gold");
        var question = OpenOver(answer);
        answer.Click += (_, _) => question.Close();
        // Twenty key-downs over one second without a release, as a held key sends them. The first
        // closes the question, and the rest must not reach "buy" beneath it.
        for (var repeat = 0; repeat < 20; repeat++)
        {
            Window.KeyPressQwerty(PhysicalKey.Enter, RawInputModifiers.None);
            Clock.Step(0.05);
        }
        Assert.Equal(["yes"], _heard);

        question = OpenOver(answer = Key("yes", "gold"));
        answer.Click += (_, _) => question.Close();
        // Until the key is let go, the next key-down would still count as a repeat.
        Window.KeyReleaseQwerty(PhysicalKey.Enter, RawInputModifiers.None);
        // The first strike closes the question. The other two follow at 0.2 seconds and are kept
        // from "buy", which is heard only after a pause of 0.4.
        for (var strike = 0; strike < 3; strike++)
        {
            Press(PhysicalKey.Enter);
            Clock.Step(0.2);
        }
        Assert.Equal(["yes", "yes"], _heard);
        Clock.Step(0.2);
        Press(PhysicalKey.Enter);
        Assert.Equal(["yes", "yes", "buy"], _heard);
    }

    static PopupView OpenOver(Control content)
    {
        var popup = new PopupView { Content = content };
        popup.Open();
        // Longer than the time in which a new popup drops presses.
        Clock.Step(0.5);
        return popup;
    }

    /// <summary>
    /// The name is noted by the first handler, so it is in the list before a handler added later
    /// closes the popup or lays another key. The fixed size makes the keys of stacked popups cover
    /// each other.
    /// </summary>
    Button Key(string name, string look = "")
    {
        var key = new Button { Content = name, Width = 400, Height = 100, Classes = { look } };
        key.Click += (_, _) => _heard.Add(name);
        return key;
    }
}
