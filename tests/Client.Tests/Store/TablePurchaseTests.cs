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
        var before = Values.MyInfo.Chip;

        new StoreBuyChipButton { product = Use.FindProduct("chip_3") }.OnClickLogic();
        ((PurchaseSheet)PopupView.Top!).Pay.RaiseEvent(new RoutedEventArgs(Button.ClickEvent));
        Until(() => Values.MyInfo.VipInfo.CurrentPoint > 0);
        Assert.Equal(before + 1_052_100_000, Values.MyInfo.Chip);

        Command("gold 5");
        Command("cashbank 400m");
        var paid = Ask<CashPayResponse>((reply, failed) => Api.Bonus.CashPay(1, reply, failed));
        Assert.Equal(Values.MyInfo.Chip + paid.Collected, paid.ChipAmount);
    }
}
