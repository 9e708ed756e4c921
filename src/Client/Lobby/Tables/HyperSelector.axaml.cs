/*
 * Serves one form in two roles, chosen by the flag given to Show: to be seated at a fitting table,
 * or to create one. Show resets the earlier choices, then SelectMode fills the stake slider and
 * the seat and jackpot selectors from the levels of the open game. Changes of stake, access or
 * chips end in SetButtons, which matches the action buttons to the level and the player's chips.
 * PlayNow and CreateRoom read the controls together with _mode, _accessType and _password, and
 * hand the wish to Connection.
 */
namespace Vell.Client;

/// <summary>Game, stakes and seats of a table in one popup: to be seated at any such table, or to create one.</summary>
public sealed partial class HyperSelector : PopupView
{
    static readonly double[] JackpotRatios = [0.01, 0.02, 0.03, 0.05];

    PokerMode _mode;
    RoomAccessType _accessType;
    /// <summary>
    /// Null until NewPassword saves one, and again after CancelPassword; it outlives a switch to
    /// another access type.
    /// </summary>
    string? _password;

    public HyperSelector()
    {
        InitializeComponent();
        Chip_Bg.Click += (_, _) => Viewers.ChipStore.Show(StoreType.Chip, "ShopClickLobby");
        Poster.Change.Click += (_, _) => Ask(OpenGames.Menu(_mode, SelectMode));
        Purse.Follow(this, ShowChips);
        Stakes.Changed += SetButtons;
        Access.Picked += OnAccessTypeValueChange;
        // Each box passes its own new state with the stored value of the other, because Prefer
        // saves both as a pair.
        IsAutoReBuy.IsCheckedChanged += (_, _) => Prefer(IsAutoReBuy.IsChecked == true, Values.PlayerSettings.AutoTopOff);
        IsAutoTopOff.IsCheckedChanged += (_, _) => Prefer(Values.PlayerSettings.AutoReBuy, IsAutoTopOff.IsChecked == true);
        Rebate.Click += (_, _) => Ask(new RebateInfo());
        CreateButton.Click += (_, _) => CreateRoom();
        PlayNowButton.Click += (_, _) => PlayNow();
        // Shares PlayNow with the play button: the chip check in there leads a player who is short
        // to the store.
        BuyChipsButton.Click += (_, _) => PlayNow();
        ListButton.Click += (_, _) => ShowRoomList();
    }

    public bool IsHyperCreator { get; private set; }

    public void Show(PokerMode mode, bool isHyperCreator)
    {
        IsHyperCreator = isHyperCreator;
        HyperCreater.IsVisible = isHyperCreator;
        QuickJoin.IsVisible = !isHyperCreator;
        Chip_Bg.IsVisible = !isHyperCreator;
        Header = Localization.Text(isHyperCreator ? "CreateRoom/Title" : "HyperSelector/Title");
        (IsAutoReBuy.IsChecked, IsAutoTopOff.IsChecked) = (Values.PlayerSettings.AutoReBuy, Values.PlayerSettings.AutoTopOff);
        (Creator_AutoTopOff.IsChecked, Creator_SpectatorOff.IsChecked, JackpotSelector.Value) = (false, false, HyperItemSelector.Any);
        // Must follow the reset of the fields above only loosely, but it goes through
        // OnAccessTypeValueChange with Public, so no password popup can open from here.
        CancelPassword();
        // Any and Elite are filters without stakes of their own, so the game of the present table
        // stands in, or Holdem without one. SelectMode reads IsHyperCreator and the jackpot value,
        // so both have to be set before this call.
        SelectMode(mode is PokerMode.Any or PokerMode.Elite ? Values.Scripts.Room?.Info?.Mode ?? PokerMode.Holdem : mode);
        if (!IsOpen) Audio.PlayOneShot(Audio._audio.panelOpen);
        Open();
        AnalyticsEvents.EventSend("HyperSelectorPageView");
    }

    public void SelectMode(PokerMode mode)
    {
        var game = OpenGames.Find(_mode = mode);
        var levels = game?.Stakes ?? [];
        Poster.Show(mode);
        // The last comfortable level in list order is chosen; the index is -1 if none is
        // comfortable or the game is not open.
        Stakes.Show(game, levels.FindLastIndex(StakeAdvisor.IsComfortable));
        // Dots and levels are paired by position, so this has to come after Stakes.Show, which
        // sets the number of dots.
        foreach (var (dot, level) in Stakes.ChipValueSlider.Dots.Zip(levels)) (dot.GroupId, dot.IsOutOfReach) = (level.GroupId, !level.HyperJoinAllowed);
        if (!IsHyperCreator) StakeDotObj.PinChallenges(Stakes.ChipValueSlider.Dots, mode);

        // The seat counts of the first level stand for the whole game; a closed game gives an
        // empty list.
        double[] seats = [.. levels.FirstOrDefault()?.MaxPlayers ?? []];
        // A creator has to name a number and starts at the largest, so [6, 9] preselects 9 and an
        // empty list gives 0. A player who joins starts at Any.
        PlayerSelector.Init(seats, !IsHyperCreator, IsHyperCreator ? seats.DefaultIfEmpty().Max() : HyperItemSelector.Any, count => $"{count}");
        FixedSeats.IsVisible = seats.Length == 1;
        if (seats is [var only]) (OnlyTable.Table, OnlySeatCount.Text) = ((ModeLook.Of(mode).Argb, (int)only, (int)only), $"{only}");
        // Against the house there are no pots, for a host or a jackpot to have a share of.
        Rebate.IsVisible = !mode.IsDealerTable();
        // A jackpot can be chosen only while creating, and only if at least one level of the game
        // has a ratio above zero.
        var hasJackpot = IsHyperCreator && !mode.IsDealerTable() && levels.Exists(level => level.JackpotRatio > 0);
        JackpotSelector.Init(hasJackpot ? JackpotRatios : [], offersAny: true, JackpotSelector.Value, ratio => Use.ToPercent(Math.Round(ratio, 4)));
        SetButtons();
    }

    public void OnAccessTypeValueChange(RoomAccessType type)
    {
        // Worked out before _accessType changes, since it compares old with new. The first press
        // on Private asks; a press while already Private asks again, to change the password;
        // coming back from Public with a saved password does not ask.
        var asksPassword = type == RoomAccessType.Private && (_password is null || _accessType == type);
        Access.Light(_accessType = type);
        SetButtons();
        if (asksPassword) Ask(new NewPassword(_password, password => _password = password, CancelPassword));
    }

    /// <summary>
    /// Joins only at a level that allows it. With a minimum of 1000, 1000 chips are enough; with
    /// 999 the form stays open and the player gets the store at a table, or NeedChips in the lobby.
    /// </summary>
    public void PlayNow()
    {
        if (Stakes.Level is not { HyperJoinAllowed: true } level) return;
        var atTable = Values.Scripts.Room is not null;
        if (Values.MyInfo.Chip >= level.MinBuy)
        {
            Connection.HyperJoin(_mode, level.Stake, atTable, (int)PlayerSelector.Value, JackpotSelector.Value);
            AnalyticsEvents.EventSend("HyperSelectorPlayNowClick");
            Dismiss();
        }
        else if (atTable) Viewers.ChipStore.Show(StoreType.Chip, "AutoChipShopView");
        else Viewers.NeedChips.Show(level.MinBuy);
    }

    /// <summary>In the lobby the form stays behind the loader, so that a refusal leaves the player's choices.</summary>
    public void CreateRoom()
    {
        // Without a level there is nothing to create, and a loader that is already up means that a
        // request is under way, so a second press does nothing.
        if (Stakes.Level is not { } level || Values.Scripts.Loader.IsUp) return;
        var wish = new HyperRoom
        {
            Mode = _mode,
            Stake = level.Stake,
            HyperJoinAllowed = level.HyperJoinAllowed,
            MaxPlayer = (int)PlayerSelector.Value,
            JackpotRatio = JackpotSelector.Value,
            AccessType = _accessType,
            Password = _password,
            IsAutoTopOff = Creator_AutoTopOff.IsChecked == true,
            IsSpectatorOff = Creator_SpectatorOff.IsChecked == true,
        };
        // The loader gets the request as a callback; wish is filled beforehand, so later changes
        // to the controls do not reach it.
        RoomListVAV.MakeWayForTable();
        if (Values.Scripts.Room is not null) Dismiss();
        Values.Scripts.Loader.Toggle(true, () => Connection.CreateTable(wish));
    }

    public void ShowRoomList()
    {
        Dismiss();
        Viewers.RoomList.Show(_mode, isPlaying: false);
    }

    void ShowChips()
    {
        ChipText.Amount = Values.MyInfo.Chip;
        SetButtons();
    }

    static void Prefer(bool autoReBuy, bool autoTopOff)
    {
        var settings = Values.PlayerSettings;
        // Show sets both boxes from these settings, which raises their handlers; equal values stop
        // here, so opening the form saves nothing.
        if ((settings.AutoReBuy, settings.AutoTopOff) == (autoReBuy, autoTopOff)) return;
        (settings.AutoReBuy, settings.AutoTopOff) = (autoReBuy, autoTopOff);
        Api.User.SaveSettings(settings);
    }

    /// <summary>
    /// Clears the password before going back to Public, so that the next press on Private asks for
    /// a new one.
    /// </summary>
    void CancelPassword()
    {
        _password = null;
        OnAccessTypeValueChange(RoomAccessType.Public);
    }

    void SetButtons()
    {
        var level = Stakes.Level;
        (CreateButton.IsEnabled, CreateButton.IsVisible) = (level is not null, AccessPicker.MayChoose(_accessType));
        VipTile.IsVisible = !CreateButton.IsVisible;
        // Without a level both values are false, as a comparison with null is false. Exactly one
        // of the three controls below shows: the block if joining is not allowed, otherwise buy or
        // play by the chips.
        var (isAllowed, canPay) = (level?.HyperJoinAllowed == true, Values.MyInfo.Chip >= level?.MinBuy);
        (HyperJoinBlock.IsVisible, BuyChipsButton.IsVisible, PlayNowButton.IsVisible) = (!isAllowed, isAllowed && !canPay, isAllowed && canPay);
    }
}
