/*
 * Checks the options panel of the table: which keys it offers, who may move its switches, how the
 * rebate is counted and how the hand rankings replace it. The tests shape the table with Join,
 * where PrivateInfo makes the viewer the owner, then open a tab and click. Sent gives the messages
 * that went to the server, joined by spaces, while Push plays the server's part.
 */
namespace Vell.Client.Tests;

public class OptionsTests : PanelTest
{
    RoomOption Options => Room.RoomOption;

    [AvaloniaFact]
    public void The_keys_are_those_that_make_sense_here()
    {
        Join();
        Click(Room.Bar.MenuButton);
        Assert.Equal((true, true, false), (Options.standUpButton.IsVisible, Options.joinSimilarButton.IsVisible, Options.RebateTab.IsVisible));
        // The panel is still open here, so the key has to go at once and not at the next opening.
        Room.SitOut(new() { SitNo = 0, SitsFilled = 2 });
        Assert.False(Options.standUpButton.IsVisible);
        Click(Options.joinSimilarButton, times: 2);
        // The pattern allows no space, so the second click must not have sent a second message.
        Assert.Matches(@"^HyperJoin\S*\[50,100,1000,10000\]\S*$", Sent());

        Join(state => (state.RoomInfo.Mode, state.RoomInfo.Name) = (PokerMode.SitNGo, "Emerald 7"));
        Clock.Step(1);
        Options.Show();
        Assert.Equal((false, false, "10K"), (Options.standUpButton.IsVisible, Options.joinSimilarButton.IsVisible, Options.BuyIn.Content));
        // The room arrives under the name Emerald 7, yet both headings must show Rio 7: the name
        // on the screen is not the one received.
        Assert.Equal(("Rio 7", "Rio 7"), (Room.Bar.TableName.Text, ((RichText)Options.Header!).Text));
    }

    [AvaloniaFact]
    public void A_guest_sees_the_owners_switches_move_and_cannot_move_them()
    {
        Join();
        Open(tab: 1);
        // Without PrivateInfo the click must send nothing and leave the switch off; the pushes
        // that follow do move the switches.
        Click(Options.SpectorOffToggle);
        Push("IsAutoTopOff", "true");
        Push("ChangeAccessType", "2");
        Assert.Equal(("", true, false), (Sent(), Options.TopOffToggle.IsChecked, Options.SpectorOffToggle.IsChecked));
        Assert.Equal("Invite only", Options.AccessTypeTxt.Text);
    }

    [AvaloniaTheory, InlineData(1, false), InlineData(2, true)]
    public void The_owners_switches_are_sent_and_only_auto_close_follows_the_answer(int vipLevel, bool mayChangeAccess)
    {
        (Server.Results["SetAutoClose"], Server.Results["SetTopOff"], Server.Results["SetSpectorOff"]) = ("false", "true", "true");
        Values.MyInfo.VipInfo.VipLevel = vipLevel;
        Join(state => state.PrivateInfo = new());
        Open(tab: 1);
        foreach (var toggle in new[] { Options.TopOffToggle, Options.SpectorOffToggle, Options.AutoDisposeToggle }) Click(toggle);
        Assert.Equal("SetTopOff[true] SetSpectorOff[true] SetAutoClose[true]", Sent());
        // The owner's own switch stays on in spite of this push, whereas a guest's would follow
        // it.
        Push("IsAutoTopOff", "false");
        Assert.Equal((true, false), (Options.TopOffToggle.IsChecked, Options.AutoDisposeToggle.IsChecked));
        Assert.Equal(mayChangeAccess, Options.ShowChangeAccessTypeButton.IsVisible);
    }

    [AvaloniaFact]
    public void The_rebate_grows_and_its_time_runs_while_nobody_looks()
    {
        Values.GameSettings = new() { Config = { Ratios = { TaxPayRatio = 0.1499 } } };
        Join(state => state.PrivateInfo = new() { Collectable = 1, TimeLeft = 65 });
        Room.MakeTax(1000);
        Clock.Step(4.5);
        Open(tab: 2);
        var rebate = Options.ReturnTaxInfo;
        // The tax gives 1000 * 0.1499 = 149.9, which with the 1 already collectable is 150.9 and
        // is shown as 150. The time left is 65 - 4.5 = 60.5 seconds, shown rounded up as 01:01.
        Assert.Equal((150, "01:01"), Shown());

        // A failed payout leaves the amount alone but still brings the new waiting time of 600
        // seconds. A successful one sets the amount to 9, and without a time left the timer shows
        // a dash.
        Room.Hosting.SetTaxPay(new() { Response = new() { Success = false, Collectable = 9, TimeLeft = 600 } });
        Assert.Equal((150, "10:00"), Shown());
        Room.Hosting.SetTaxPay(new() { Response = new() { Success = true, Collectable = 9 } });
        Assert.Equal((9, "-"), Shown());

        // The levels go round: the one before VIP 1 is VIP 7, which is locked and hides its ratio.
        Click(rebate.Previous);
        Assert.Equal(("VIP 7", "??", true), (rebate.VipName.Text, rebate.VipRatio.Text, rebate.VipLocked.IsVisible));
        Click(rebate.Next);
        Assert.Equal(("VIP 1", "14.99%"), (rebate.VipName.Text, rebate.VipRatio.Text));

        (long, object?) Shown() => (rebate.AvailableChipAmount.Amount, rebate.NextPayoutTimer.Content);
    }

    [AvaloniaTheory]
    [InlineData(0, 10, "Royal Flush", "High Card")]
    [InlineData(2, 14, "Royal Flush", "High Card")]
    [InlineData(3, 10, "7-Card Straight Flush", "3-Card Flush")]
    public void The_rankings_take_the_place_of_the_options_and_list_a_games_hands(int tab, int count, string best, string worst)
    {
        Join();
        Options.Show();
        Click(Options.RankingsButton);
        Viewers.HandRankTable.ModeSelectMenu.SelectedIndex = tab;
        var names = Viewers.HandRankTable.table.Children.OfType<HandRankItem>().Select(row => row.HandType.Text).ToList();
        Assert.Equal((false, count, best, worst), (Options.IsOpen, names.Count, names[0], names[^1]));
        Clock.Step(0.5);
        // A click beside the rankings closes them, and the options must not come back in their
        // place.
        Window.Click(Window.OnCanvas(1800, 600));
        Assert.Null(PopupView.Top);
    }

    /// <summary>
    /// Layout runs before the tab is chosen and again after it, so that the chosen page has its
    /// place before a test clicks on it.
    /// </summary>
    void Open(int tab)
    {
        Options.Show();
        Window.UpdateLayout();
        Options.Tabs.SelectedIndex = tab;
        Window.UpdateLayout();
    }
}
