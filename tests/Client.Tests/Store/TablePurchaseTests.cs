/*
 * Buys chips while the player is at a table, once in the middle of a hand and once with the
 * purchase reply lost, and checks the client's balance each time.
 */
using Avalonia.Interactivity;

namespace Vell.Client.Tests;

public class TablePurchaseTests : PlayingRoundsTest
{
    [AvaloniaFact]
    public void Chips_bought_in_the_midst_of_a_hand_do_not_bring_back_what_is_in_the_pot()
    {
        Watch(PokerMode.Holdem);
        SitDown();
        PlayUntil(() => Room.CurrentUserPot > 0);
        // Read once chips are in the pot, so the later sum shows that the purchase adds its
        // 1,052,100,000 and nothing of the pot.
        var before = Values.MyInfo.Chip;

        new StoreBuyChipButton { product = Use.FindProduct("chip_3") }.OnClickLogic();
        ((PurchaseSheet)PopupView.Top!).Pay.RaiseEvent(new RoutedEventArgs(Button.ClickEvent));
        Until(() => Values.MyInfo.VipInfo.CurrentPoint > 0);
        Assert.Equal(before + 1_052_100_000, Values.MyInfo.Chip);

        Command("gold 5");
        Command("cashbank 400m");
        var paid = Ask<CashPayResponse>((reply, failed) => Api.Bonus.CashPay(1, reply, failed));
        // The server's new total fits only if the client's balance before the payout was right
        // too.
        Assert.Equal(Values.MyInfo.Chip + paid.Collected, paid.ChipAmount);
    }

    [AvaloniaFact]
    public void What_was_bought_at_a_table_is_there_before_the_lobby_though_the_reply_was_lost()
    {
        Watch(PokerMode.Holdem);
        Command("losereply 2"); // it is sent again by another way
        new StoreBuyChipButton { product = Use.FindProduct("chip_3") }.OnClickLogic();
        ((PurchaseSheet)PopupView.Top!).Pay.RaiseEvent(new RoutedEventArgs(Button.ClickEvent));
        GoOnUntil(() => Values.MyInfo.VipInfo.CurrentPoint > 0);
        Assert.Equal((true, ChipsOnServer), (Connection.Room is not null, Values.MyInfo.Chip));
    }
}
