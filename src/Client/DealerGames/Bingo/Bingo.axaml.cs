/*
 * Shows the table's bingo card and turns to a second page, the buy-in screen, which is built on
 * first use. The card itself lives in Values.TableState: CheckCard stores a new one there and has
 * the room button's marks look at it again. While the panel is shown, Set redraws it at each
 * change of those marks. The buy-in screen calls TurnPage when it opens or closes. The room must
 * exist before the panel is constructed.
 */
namespace Vell.Client;

/// <summary>The bingo card beside the table, which stays playable while the card is open.</summary>
public sealed partial class Bingo : SidePanel
{
    readonly BingoMarks _marks = Values.Scripts.Room!.Btn_Bingo.Marks;
    BingoBuyInScreen? _buyIn;

    public Bingo()
    {
        InitializeComponent();
        InfoButton.Click += (_, _) => OpenBuyIn(isInfo: true);
        Btn_ShowPacks.Click += (_, _) => OpenBuyIn(isInfo: false);
        Btn_ShowPacks1.Click += (_, _) => OpenBuyIn(isInfo: false);
        CollectBtn.Click += (_, _) => Collect();
        OwnGold.Click += (_, _) => Viewers.ChipStore.Show(StoreType.Gold, "AutoGoldShopView");
        this.WhileShown(() => _marks.Changed += Set, () => _marks.Changed -= Set);
        Purse.Follow(this, WriteBalances);
    }

    /// <summary>It comes with the state of each table.</summary>
    public static BingoCard BingoCard => Values.TableState?.BingoCard ?? new();

    public BingoBuyInScreen BingoBuyInScreen => _buyIn ??= Packets.Add(new BingoBuyInScreen(TurnPage));

    /// <summary>
    /// Asks the field, since the property would build the buy-in screen just to find it hidden.
    /// </summary>
    bool IsBuying => _buyIn?.IsVisible == true;

    /// <summary>Takes a new card; with null, looks at the stored one again.</summary>
    public static void CheckCard(BingoCard? card)
    {
        // Without a table state the new card is dropped, yet the marks are still checked below.
        if (card is not null) Values.TableState?.BingoCard = card;
        Values.Scripts.Room?.Btn_Bingo.Marks.CheckCards();
    }

    public void Show(bool isUSerClick)
    {
        if (isUSerClick) AnalyticsEvents.EventSend("BingoBallClick");
        Show();
    }

    public void OpenBuyIn(bool isInfo)
    {
        // While the explanation is open, either kind of request closes it. While cards are on
        // sale, the request turns to the page it names.
        if (IsBuying && BingoBuyInScreen.IsInfo)
        {
            BingoBuyInScreen.Close();
            return;
        }
        BingoBuyInScreen.Show(isInfo);
        AnalyticsEvents.EventSend("BingoCardButtonClick");
    }

    protected override void OnShown()
    {
        // Set directly, so that the CountTo in WriteBalances starts from the present balance and
        // not from the one last shown.
        ChipAmount.Amount = Purse.Chips;
        _buyIn?.Close();
        // Needed even after the Close above, which turns the page only if the buy-in screen has
        // been built.
        TurnPage();
        Set();
        Sheet.Cheer();
    }

    /// <summary>
    /// Goes back one step at a time: the first dismissal closes the buy-in screen, the next one
    /// hides the panel.
    /// </summary>
    protected override void OnDismissed()
    {
        if (IsBuying) BingoBuyInScreen.Close();
        else Hide();
    }

    void TurnPage()
    {
        (Cg_ChipAmount.IsVisible, OwnGold.IsVisible) = (!IsBuying, IsBuying);
        Toggle(CardPage, !IsBuying);
        WriteBalances();
    }

    void Set()
    {
        var card = BingoCard;
        Sheet.Cards.Show(card.Cards, _marks.Hits);
        Sheet.Classes.Set("best", card.State == BingoCardState.Complete);
        (WinUpTo.Amount, TotalPrize.Amount, HandLeft.Content) = (card.Prize, card.Prize, $"{card.Life}");
        Btn_ShowPacks.IsVisible = Btn_ShowPacks1.IsVisible = Values.BonusState.IsBingoActive();
        Toggle(Cg_Waiting, card.State == BingoCardState.WaitPurchase);
        Toggle(Cg_InProgess, card.State == BingoCardState.InProgress);
        Toggle(Cg_Completed, card.State == BingoCardState.Complete);
    }

    void WriteBalances()
    {
        GoldAmount.Amount = Purse.Gold;
        ChipAmount.CountTo(Purse.Chips);
    }

    void Collect() => new Claim<long>(CollectBtn)
    {
        Ask = (reply, failed) => Connection.BingoCardCollect(reply, failed),
        Take = Collected,
        Reveal = WinChips,
        From = Sheet,
        RefusalKey = "Bingo/NotCollected",
    }.Send();

    /// <summary>
    /// A negative amount gives no reward and keeps the card. Zero or more puts an empty card in its
    /// place.
    /// </summary>
    static Reward? Collected(long amount)
    {
        if (amount < 0) return null;
        CheckCard(new());
        return new() { Chips = amount };
    }

    void WinChips(long amount, Action fly)
    {
        Audio.PlayOneShot(Audio._audio.SayBingo);
        Sheet.Cheer();
        Effects.Add(ParticlePresets.Popper()).PlayOnce();
        fly();
    }

    /// <summary>
    /// Fades in only what was hidden, so repeated calls of Set do not make an open page flicker.
    /// Hiding is immediate.
    /// </summary>
    static void Toggle(Control view, bool isOn)
    {
        if (isOn && !view.IsVisible) view.FadeTo(1, 0.3).From(0);
        view.IsVisible = isOn;
    }
}
