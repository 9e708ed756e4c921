/*
 * Tests the dialog that asks how many chips to bring to a seat, at a table that takes 1000 to
 * 10,000 in steps of 100. Sit_Click opens it or, where there is no choice, takes the seat at once.
 */
namespace Vell.Client.Tests;

public class BuyInTests : TableControlTest
{
    public BuyInTests() => Values.MyInfo.Chip = 5050;

    Buyin Dialog => Room.BuyInScreenViewer.Buyin!;

    [AvaloniaFact]
    public void The_chosen_amount_outlasts_a_purchase_and_is_asked_for_once()
    {
        Room.Sit_Click(3);
        // 41 steps make 1000 + 4100 = 5100, which is 50 more than the balance, so the key to buy
        // chips replaces the one to sit.
        Wheel(Dialog.ChipValue, 41);
        Assert.Equal((5100, false, true), (Dialog.BuyChip.Amount, Dialog.BuyinSit.IsVisible, Dialog.BuyinChip.IsVisible));
        Values.MyInfo.Chip = 5100;
        Master.AnnouncePurchase(new() { Result = new() { PurchaseInChip = 50 } });
        Click(Dialog.BuyinSit, times: 2);
        Assert.Equal("""Sit[{"s":3,"c":5100}]""", Sent());
        Assert.Null(Room.BuyInScreenViewer.Buyin);
    }

    /// <summary>
    /// The limit is above the table's maximum, so 12,000 is the one amount possible. One chip less
    /// and the dialog opens instead.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(12_000, """Sit[{"s":1,"c":12000}]""")]
    [InlineData(11_999, "")]
    public void A_limit_that_leaves_no_choice_seats_the_player_at_once(long balance, string sent)
    {
        Values.MyInfo.Chip = balance;
        Room.BuyIn(new() { MinBuyinForMe = 12_000, TimeLeft = 60 });
        Room.Sit_Click(1);
        Assert.Equal((sent, sent == ""), (Sent(), Room.BuyInScreenViewer.Buyin is not null));
    }

    [AvaloniaFact]
    public void When_the_limit_runs_out_the_open_dialog_falls_back_to_the_tables_range()
    {
        Room.BuyIn(new() { MinBuyinForMe = 12_000, TimeLeft = 65 });
        Room.Sit_Click(4);
        Clock.Step(3.5);
        // 61.5 seconds are left, and the text rounds up.
        Assert.Equal(("01:02", 12_000), (Dialog.TxtTimeLeft.Text, Dialog.SelectedChip));
        Clock.Step(63);
        Assert.Equal((false, 90), (Dialog.Limit.IsVisible, Dialog.ChipValue.Steps));
        Click(Dialog.BuyinSit);
        Assert.Equal("""Sit[{"s":4,"c":1000}]""", Sent());
    }

    [AvaloniaFact]
    public void Only_the_players_own_press_changes_a_setting()
    {
        // The table demands the re-buy, so the box stays ticked and a press on it must not be
        // saved as the player's wish.
        Room.Info!.IsAutoReBuy = true;
        Room.Sit_Click(0);
        Click(Dialog.IsAutoReBuy);
        Assert.Equal((true, false), (Dialog.IsAutoReBuy.IsChecked, Values.PlayerSettings.AutoReBuy));
        Click(Dialog.IsAutoTopOff);
        Assert.Equal((5000, true), (Dialog.SelectedChip, Values.PlayerSettings.AutoTopOff));
        Until(() => Server.Requests.Count > 0);
        Assert.Contains("\"t\":true", Assert.Single(Server.Requests).Body);
        // Opened again, the dialog starts from the saved top-off: 5000 is the highest step that
        // 5050 can pay.
        Room.Sit_Click(0);
        Assert.Equal(5000, Dialog.SelectedChip);
    }
}
