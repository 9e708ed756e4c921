/*
 * Drives the hyper selector over a scripted link and checks both what it shows and what it sends.
 * The constructor fills the static Values before Connect, and a test may change them again before
 * Open brings the selector up. Clicks and slider steps then act on the one selector that Viewers
 * holds, and Sent reads back the request that a click put on the link. Because the selector
 * outlives a single opening, some tests open it twice to catch what the first opening left behind.
 */
using Avalonia.Input;
using static Vell.Rules.PokerMode;

namespace Vell.Client.Tests;

public class HyperSelectorTests : ScriptedTest
{
    public HyperSelectorTests()
    {
        Values.LoginOk = new() { LobbyItems = [TableListTests.Game(Holdem, 200, 500, 1000), TableListTests.Game(SitNGo, 200, 500)] };
        Values.MyInfo.Chip = 5000;
        Connect();
    }

    static HyperSelector Selector => Viewers.HyperCreator;

    /// <summary>
    /// A tenth of the chips is the bound: 5,000 chips allow a minimum buy-in of 500, so the 500
    /// level is chosen and not the 1,000 one. With 1,000 chips the bound is 100, below every level,
    /// and the lowest (200) is taken. The largest long must simply end on the last level.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(Any, 5000, "50 / 100", "500 / 2.5K")]
    [InlineData(Holdem, 1000, "20 / 40", "200 / 1K")]
    [InlineData(SitNGo, long.MaxValue, "Macau", "500 / 2.5K")]
    public void It_starts_on_the_highest_level_that_the_player_can_pay_ten_times(PokerMode mode, long chips, string stakes, string buyIn)
    {
        Values.MyInfo.Chip = chips;
        Open(mode, creates: false);
        Assert.Equal((stakes, buyIn), (Selector.Stakes.Txt_Stakes.Text, Selector.Stakes.Txt_Buyin.Text));
    }

    /// <summary>
    /// With 300 chips the selector opens on the 200 level, which can be paid. One step up, 500 is
    /// too dear, and the 1,000 level is barred by HyperJoinAllowed, whatever the chips.
    /// </summary>
    [AvaloniaFact]
    public void The_main_button_follows_the_level_and_the_chips()
    {
        Values.LoginOk!.LobbyItems[0].Stakes[2].HyperJoinAllowed = false;
        Values.MyInfo.Chip = 300;
        Open(Holdem, creates: false);
        Control[] buttons = [Selector.PlayNowButton, Selector.BuyChipsButton, Selector.HyperJoinBlock];
        foreach (var expected in buttons)
        {
            // Single also fails when two of the three are visible, so this proves that they
            // exclude one another.
            Assert.Same(expected, buttons.Single(button => button.IsVisible));
            Selector.Stakes.ChipValueSlider.Step(1);
        }
        // The loop's last step ran against the upper end and left the slider on the third level,
        // so one step back lands on 500.
        Selector.Stakes.ChipValueSlider.Step(-1);
        Values.MyInfo.Chip = 500;
        Assert.True(Selector.PlayNowButton.IsVisible);

        Selector.PlayerSelector.Value = 9;
        Window.Click(Selector.PlayNowButton);
        Assert.Equivalent(new HyperRoom { Stake = [50, 100, 500, 2500], MaxPlayer = 9 }, Sent("HyperJoin"));
        Assert.False(Selector.IsOpen);
    }

    /// <summary>
    /// Omaha is missing from LobbyItems. Holdem is opened first so that buttons enabled for it
    /// would be caught if they stayed enabled for Omaha.
    /// </summary>
    [AvaloniaFact]
    public void A_game_that_is_closed_can_be_neither_joined_nor_created()
    {
        Open(Holdem, creates: true);
        Open(Omaha, creates: true);
        Assert.Equal((false, false), (Selector.CreateButton.IsEnabled, Selector.PlayNowButton.IsVisible));
    }

    [AvaloniaFact]
    public void A_private_table_needs_a_password_and_a_vip_table_the_second_level()
    {
        Open(Holdem, creates: true);
        Values.MyInfo.VipInfo.VipLevel = 1;
        Pick(RoomAccessType.Vip);
        Assert.Equal((true, false), (Selector.VipTile.IsVisible, Selector.CreateButton.IsVisible));

        Pick(RoomAccessType.Private);
        // Leaving the prompt without a password has to fall back to Public, or a private table
        // could be asked for with none.
        PopupView.Top!.Dismiss();
        Clock.Step(0.5);
        Assert.True(Tile(RoomAccessType.Public).IsChecked);

        Pick(RoomAccessType.Private);
        var prompt = Assert.IsType<NewPassword>(PopupView.Top);
        // A zero-width space alone counts as empty, so the prompt stays open. Below, it is removed
        // from the password while the ordinary spaces around the word are kept.
        prompt.TxtPassword.Text = "\u200b";
        Window.Click(prompt.Confirm);
        Assert.True(prompt.IsOpen);
        prompt.TxtPassword.Text = "\u200b sesame ";
        Window.Press(PhysicalKey.Enter);
        Clock.Step(0.5);

        Selector.Creator_SpectatorOff.IsChecked = true;
        Window.Click(Selector.CreateButton);
        var wish = Sent("CreateTable");
        Assert.Equal((RoomAccessType.Private, " sesame ", 9, -1, true), (wish.AccessType, wish.Password, wish.MaxPlayer, wish.JackpotRatio, wish.IsSpectatorOff));

        Open(Holdem, creates: true);
        Assert.Equal((true, false), (Tile(RoomAccessType.Public).IsChecked, Selector.Creator_SpectatorOff.IsChecked));
    }

    [AvaloniaFact]
    public void Opening_it_leaves_the_preferences_and_a_switch_changes_only_its_own()
    {
        Values.PlayerSettings = new() { AutoReBuy = true, AutoTopOff = true };
        Open(Holdem, creates: false);
        Assert.Equal((true, true), (Values.PlayerSettings.AutoReBuy, Values.PlayerSettings.AutoTopOff));
        Selector.IsAutoReBuy.IsChecked = false;
        Assert.Equal((false, true), (Values.PlayerSettings.AutoReBuy, Values.PlayerSettings.AutoTopOff));
        // One request in total means that neither opening the selector nor the untouched switch
        // had sent any by then.
        Until(() => !Server.Requests.IsEmpty);
        Assert.Single(Server.Requests);
    }

    /// <summary>
    /// The task for any mode marks level 0 and the Holdem one level 2. Another game, a group
    /// without a level (7) and a completed challenge add no marker.
    /// </summary>
    [AvaloniaFact]
    public void Running_challenges_of_this_game_are_pinned_to_their_levels()
    {
        Values.ChallengeInfov2.Challenges =
            [Task(Any, 0), Task(Holdem, 2), Task(Omaha, 1), Task(Holdem, 7), Task(Holdem, 1, ChallengeStatus.Completed)];
        Open(Holdem, creates: false);
        Assert.Equal([1, 0, 1], Selector.Stakes.ChipValueSlider.Dots.Select(dot => dot.MarkerCount));

        static long[] Task(PokerMode mode, int group, ChallengeStatus status = ChallengeStatus.InProgress) =>
            new Challenge { Mode = mode, GroupId = group, Status = status }.ToArry();
    }

    static void Open(PokerMode mode, bool creates)
    {
        Selector.Show(mode, creates);
        Clock.Step(0.5);
    }

    /// <summary>
    /// The enum's number is the child index, so the tiles in Access must stay in the order of
    /// RoomAccessType.
    /// </summary>
    static RadioButton Tile(RoomAccessType type) => (RadioButton)Selector.Access.Children[(int)type];

    void Pick(RoomAccessType type)
    {
        Window.Click(Tile(type));
        Clock.Step(0.5);
    }

    /// <summary>
    /// A call is recorded as the method name followed directly by a JSON array of its arguments, so
    /// cutting off the name leaves the array, and the first argument is the room. Single throws if
    /// a second call begins with the same name.
    /// </summary>
    HyperRoom Sent(string method)
    {
        RunUntil(() => Link.Calls.Any(call => call.StartsWith(method)));
        return Json.Read<HyperRoom[]>(Link.Calls.Single(call => call.StartsWith(method))[method.Length..])![0];
    }
}
