/*
 * Lets the player choose an amount on a slider whose steps are those of BuyInRange. SetValues
 * rebuilds range, texts and slider from the room's current limit and can run again while the
 * dialog is open; slider moves and balance changes only go through ShowAmounts. The amount is not
 * stored but worked out from the slider's step, and Sit_Click hands it to the room, which sends
 * the request.
 */
namespace Vell.Client;

/// <summary>Asks how many chips the player takes to a seat.</summary>
public sealed partial class Buyin : PopupView
{
    const double SliderWidth = 748, LeastBar = 15, LeastSlider = 200, FigureWidth = 36;

    readonly Room _room;
    readonly RoomInfo _table;
    BuyInRange _range;

    public Buyin(Room room, int sitNo)
    {
        (_room, _table, SitNo) = (room, room.Info!, sitNo);
        InitializeComponent();
        ShowTable();
        SetValues();
        ChipValue.ValueChanged += (_, _) => ShowAmounts();
        PointerWheelChanged += (_, wheel) => ChipValue.Follow(wheel);
        IsAutoTopOff.Click += (_, _) => AutoTopOffOnChange(IsAutoTopOff.IsChecked == true);
        IsAutoReBuy.Click += (_, _) => AutoReBuyOnChange(IsAutoReBuy.IsChecked == true);
        BuyinSit.Click += (_, _) => Sit_Click();
        BuyinChip.Click += (_, _) => Viewers.ChipStore.Show(StoreType.Chip, "ShopClickTable");
        // Balance changes are followed only while the dialog is shown; without the removal the
        // event would go on holding a closed dialog.
        this.WhileShown(() => VellEventHandler.OnAmountChanged += ShowAmounts, () => VellEventHandler.OnAmountChanged -= ShowAmounts);
    }

    public int SitNo { get; }
    public long SelectedChip => _range.AmountAt(ChipValue.Step);

    static long Balance => Values.MyInfo.Chip;

    /// <summary>Follows the player's limit as it is now.</summary>
    public void SetValues()
    {
        var limit = _room.playerMinBuyIn;
        var asksForAll = BuyInRange.AsksForAll(_table, limit);
        TxtTimeLeft.IsVisible = limit.TimeLeft > 0 && !asksForAll;
        Limit.IsVisible = TxtTimeLeft.IsVisible || asksForAll;
        LimitReason.TranslationName = asksForAll ? "Room/AutoTopoffRoom" : "BuyIn/BringBack";
        SetTimeLeft(limit.TimeLeft);

        _range = BuyInRange.Of(_table, limit, Balance);
        ShowRange();
        // With a minimum of 1,000, a maximum of 10,000 and a big blind of 100, a balance of 3,550
        // starts at step 25, which is 3,500. Without automatic top-off the slider starts at the
        // minimum.
        ChipValue.Reset(_range.Steps, Values.PlayerSettings.AutoTopOff ? _range.HighestStepFor(Balance) : 0);
        ShowAmounts();
    }

    public void SetTimeLeft(long seconds) => TxtTimeLeft.Text = Use.ToMinutesText(seconds);

    void ShowTable()
    {
        ModeTournement.IsVisible = _table.IsTournament;
        Question.IsVisible = Automatic.IsVisible = !_table.IsTournament;
        if (_table.IsTournament) (Header, Win1.Amount) = (Localization.Text("BuyIn/Tournament"), HouseRules.FirstPrize(_table.MinBuy));
        if (_table.MaxPlayers == RoomInfo.SpinSeats) (PrizeCaption.TranslationName, Win1.IsVisible) = ("BuyIn/SpinPrize", false);
        (IsAutoTopOff.IsChecked, IsAutoTopOff.IsEnabled) = (_table.IsAutoTopOff || Values.PlayerSettings.AutoTopOff, !_table.IsAutoTopOff);
        (IsAutoReBuy.IsChecked, IsAutoReBuy.IsEnabled) = (_table.IsAutoReBuy || Values.PlayerSettings.AutoReBuy, !_table.IsAutoReBuy);
        Popup.IsVisible = _table.IsAutoTopOff && _table.IsAutoReBuy;
    }

    void ShowRange()
    {
        // Room for the longest amount, so that the chips beside it stand still.
        var longest = FigureWidth * _range.Max.ToDollars().Length;
        BuyChip.MinWidth = longest <= BuyChip.MaxWidth ? longest : 0;
        Range.IsVisible = _table.MinBuy != _range.Max;
        Min.Text = End(Localization.Text("BuyIn/Min"), _range.Min, _table.MinBuy);
        Max.Text = End(Localization.Text("BuyIn/Max"), _range.Max, _table.MaxBuy);
        // The barred part stands for amounts below the player's raised minimum: 4,000 of 10,000
        // takes 299.2 of 748 units. It is hidden at 15 or less, and beside a slider its width
        // stops at 548 to leave 200.
        var barred = _range.Min > _table.MinBuy ? SliderWidth * _range.Min / _range.Max : 0;
        // A range without steps leaves one amount, so the slider goes and the barred part, if
        // shown, takes the full width.
        ChipValue.IsVisible = _range.Steps > 0;
        bannedChips.IsVisible = barred > LeastBar;
        bannedChips.Width = ChipValue.IsVisible ? Math.Min(barred, SliderWidth - LeastSlider) : SliderWidth;
    }

    /// <summary>The table's own end is named too where the player's lies above it.</summary>
    static string End(string name, long forMe, long forAll)
    {
        Localization.SetToken("usualBuyIn", Amount(forAll));
        var usual = forMe > forAll ? $"  <{Palette.Hex("InkLoss")}>{Localization.Text("BuyIn/Usually")}</color>" : "";
        return $"{name}  {Amount(forMe)}{usual}";

        static string Amount(long chips) => Markup.Isolated(chips.ToShortDollars("0.##"));
    }

    void ShowAmounts()
    {
        var isShort = Balance < SelectedChip;
        (HaveChip.Amount, BuyChip.Amount, Stack.Amount) = (Balance, SelectedChip, SelectedChip);
        BuyChip.Classes.Set("loss", isShort);
        (BuyinChip.IsVisible, BuyinSit.IsVisible) = (isShort, !isShort);
    }

    void AutoTopOffOnChange(bool on)
    {
        // A balance below the minimum leaves the slider where it is, since no step is affordable.
        if (on && Balance >= _range.Min) ChipValue.Step = _range.HighestStepFor(Balance);
        Values.PlayerSettings.AutoTopOff = on;
        Api.User.SaveSettings(Values.PlayerSettings);
    }

    static void AutoReBuyOnChange(bool on)
    {
        Values.PlayerSettings.AutoReBuy = on;
        Api.User.SaveSettings(Values.PlayerSettings);
    }

    void Sit_Click()
    {
        // Ignores a click that arrives after closing, so one dialog asks for a seat once.
        if (!IsOpen) return;
        Close();
        _room.Buyin_Click(SitNo, SelectedChip);
    }
}
