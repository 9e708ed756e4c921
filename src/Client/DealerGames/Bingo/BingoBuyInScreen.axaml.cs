/*
 * Shows one page at a time: the packet on sale, the explanation, the question about replacing a
 * card, or the loader. BuyIn asks first if a card would be lost, Purchase checks the gold and
 * sends the request, and Purchased books the reply. Each opening and closing is reported through
 * the callback given to the constructor.
 */
namespace Vell.Client;

/// <summary>The other side of the bingo panel: it sells cards, and explains the game.</summary>
public sealed partial class BingoBuyInScreen : View
{
    readonly Action _toggled;

    /// <param name="toggled">It has opened or closed.</param>
    public BingoBuyInScreen(Action toggled)
    {
        InitializeComponent();
        _toggled = toggled;
        Item.Btn_Dec.Click += (_, _) => PacketSelect(-1);
        Item.Btn_Inc.Click += (_, _) => PacketSelect(1);
        Item.BuyWithGoldBtn.Click += (_, _) => BuyIn();
        Yes.Click += (_, _) => Purchase();
        No.Click += (_, _) => Turn(Item);
        Btn_Close.Click += (_, _) => Close();
    }

    /// <summary>The packet that was chosen last, at whichever table.</summary>
    public static int SelectedIndex { get => AccountState.Of<Choice>().Index; internal set => AccountState.Of<Choice>().Index = value; }

    public bool IsInfo => Content_Info.IsVisible;

    public void Show(bool isInfo)
    {
        IsVisible = true;
        Turn(isInfo ? Content_Info : Item.IsLocked ? Loader : Item);
        // Called after IsVisible has changed, because the panel's TurnPage reads it.
        _toggled();
        if (!Item.IsVisible) return;
        PacketSelect(0);
        Item.NewCard();
    }

    public void Close()
    {
        IsVisible = false;
        _toggled();
    }

    public void PacketSelect(int step)
    {
        Item.Set(SelectedIndex + step);
        // Read back from Item, which decides what becomes of an index such as 0 - 1, so both agree
        // on the choice.
        SelectedIndex = Item.Index;
        Audio.PlayOneShot(Audio._audio.tipSent);
    }

    public void BuyIn()
    {
        AtStake.Amount = Bingo.BingoCard.Prize;
        // A finished card with a prize of 500 asks first; one with a prize of 0 is replaced at
        // once.
        if (Bingo.BingoCard is { State: BingoCardState.InProgress } or { Prize: > 0 }) Turn(Cg_ReNewCard);
        else Purchase();
    }

    void Purchase()
    {
        // Kept for the reply, so that the gold taken is the price checked here, whatever Item
        // shows by then.
        var price = Item.Price;
        var canPay = Values.MyInfo.Gold >= price;
        Turn(canPay ? Loader : Item);
        if (!canPay)
        {
            Viewers.ChipStore.Show(StoreType.Gold, "AutoGoldShopView");
            return;
        }
        Item.Send<BingoCard?>(
            (reply, failed) => Connection.PruchaseBingoCard(Item.Index, Item.Hash, reply, failed),
            card => Purchased(card, price),
            () => Turn(Item));
    }

    void Purchased(BingoCard? card, int price)
    {
        // No card means no sale, so no gold is taken.
        if (card is null)
        {
            Toast.Tell("⭐", "Bingo/NotSold");
            if (!this.IsGone) Turn(Item);
            return;
        }
        Values.MyInfo.Gold -= price;
        if (price == 0)
        {
            // A price of 0 is the free card, which starts the wait for the next one.
            Values.BonusState.FreeBingo = Values.SettingsOrDefaults.Config.Times.BingoFreeCardsNextEligibleSecond;
            VellEventHandler.NextFreeBingo();
        }
        AnalyticsEvents.EventSend(price == 0 ? "BingoFreeButtonClick" : "BingoGoldButtonClick");
        Bingo.CheckCard(card);
        // The reply may come after the screen is gone; the booking above is done regardless, and
        // only the view is spared.
        if (!this.IsGone) Close();
    }

    void Turn(Control page)
    {
        foreach (var each in Pages.Children) each.IsVisible = each == page;
        // Ends a fade still running on this page before the new one starts from 0.
        page.KillTweens();
        page.FadeTo(1, 0.3).From(0);
    }

    sealed class Choice
    {
        public int Index { get; set; }
    }
}
