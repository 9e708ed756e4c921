/*
 * Binds the table menu's keys once in the constructor and fills in its state through Set. Set runs
 * on opening and, while the menu is shown, when the hosting or the language changes; it ends with
 * SetButtons, SetOwner and SetInteractable. A change of the players runs only SetButtons. The
 * owner's switches go to the room's hosting, while jackpot and hand meter are written to the
 * viewer's own settings.
 */
namespace Vell.Client;

/// <summary>The table's menu: what is played here, the ways to other tables, and the switches and the reward of its owner.</summary>
public sealed partial class RoomOption : SidePanel
{
    readonly Room _room;

    public RoomOption(Room room)
    {
        InitializeComponent();
        // The field is assigned here as well, before any handler can read Info through it.
        var hosting = (_room = room).Hosting;
        RebateTab.Content = ReturnTaxInfo = new(hosting);
        Leads(LobbyButton, "BackLobbyClick", Connection.ToLobby);
        Leads(standUpButton, "StandUpClick", Connection.Standup);
        // Info is read inside the lambda, at the press, so the key follows the table that the room
        // holds then.
        Leads(NewTableButton, "ChooseNewRoomClick", () => Viewers.HyperCreator.Show(Info.Mode, isHyperCreator: false));
        Leads(AllTablesButton, "ShowAllRoomsClick", () => Viewers.RoomList.Show(PokerMode.Elite));
        Leads(joinSimilarButton, "JoinSmilarRoomClick", () => Connection.HyperJoin(Info.Mode, Info.Stake, atTable: true, maxPlayers: -1, jackpotRatio: -1));
        RankingsButton.Click += (_, _) => Viewers.HandRankTable.Show();
        PayTableButton.Click += (_, _) => room.DealerTable?.ShowPayTable();
        HistoryButton.Click += (_, _) => Viewers.HandHistory.Show();
        SettingsButton.Click += (_, _) => Viewers.Settings.Show();
        ShowChangeAccessTypeButton.Click += (_, _) => Viewers.ChangeAccessType.Show();
        // The owner can be taken as present, because SetOwner hides this key when there is none.
        Owner.Click += (_, _) => Viewers.Profile.Show(hosting.OwnerInfo!.UserId);
        Switches(TopOffToggle, hosting.OnTopOffChange);
        Switches(SpectorOffToggle, hosting.OnSpectorOffChange);
        Switches(AutoDisposeToggle, hosting.OnAutoDisposeChange);
        Switches(Jackpot, isOn => SettingsPanel.Change(settings => settings.Jackpot = isOn));
        Switches(HandMeter, isOn =>
        {
            SettingsPanel.Change(settings => settings.HandMeter = isOn);
            // The room is told after the setting has been written, so that it follows the new
            // value.
            room.FollowSettings();
        });
        this.WhileShown(() => hosting.Changed += Set, () => hosting.Changed -= Set);
        this.WhileShown(() => room.Players.Changed += SetButtons, () => room.Players.Changed -= SetButtons);
        this.WhileShown(() => Localization.OnLocalizationChanged += Set, () => Localization.OnLocalizationChanged -= Set);
    }

    public ReturnTaxInfo ReturnTaxInfo { get; }

    /// <summary>
    /// Needs a room whose info has arrived; showing the menu before that would fail in Set.
    /// </summary>
    RoomInfo Info => _room.Info!;

    protected override void OnShown()
    {
        Tabs.SelectedIndex = 0;
        Set();
    }

    /// <summary>
    /// Listens to the click and not to the checked state, so the values that Set and
    /// SetInteractable write into the toggles do not call the action back.
    /// </summary>
    static void Switches(ToggleSwitch toggle, Action<bool> change) => toggle.Click += (_, _) => change(toggle.IsChecked == true);

    /// <summary>
    /// The menu hides before the action runs, since some actions open another view. The event is
    /// sent last, so an action that throws sends none.
    /// </summary>
    void Leads(Button key, string analyticsEvent, Action action) => key.Click += (_, _) =>
    {
        Hide();
        action();
        AnalyticsEvents.EventSend(analyticsEvent);
    };

    /// <summary>
    /// Texts are looked up again on each run, which is why a change of language needs the whole of
    /// it.
    /// </summary>
    void Set()
    {
        Header = new RichText { Classes = { "name" }, FontWeight = FontWeight.Bold, MaxWidth = 480, Text = TableNames.Of(Info.Name, Info.Mode) };
        Art.Show(ModeLook.Of(Info.Mode));
        Mode.Text = $"<size=60%>{Localization.Text("General/Mode")}:</size> {ModeLook.Name(Info.Mode)}";
        RoomId.Text = $"{Markup.Isolated($"#{Info.RoomId}")}  ·  {AccessPicker.NameOf(Info.AccessType)}";
        Stakes.Content = Use.ToChipRange(Info.SmallBlind, Info.BigBlind);
        // A tournament has one buy-in and shows a single amount; other tables show a range.
        BuyIn.Content = Info.IsTournament ? Info.MaxBuy.ToChipKMB() : Use.ToChipRange(Info.MinBuy, Info.MaxBuy);
        (HandMeter.IsChecked, Jackpot.IsChecked, JackpotLine.IsVisible) = (Values.PlayerSettings.HandMeter, Values.PlayerSettings.Jackpot, _room.HasJackpot);
        // The meter is offered only in games that have a board and are not staged.
        HandMeterLine.IsVisible = _room.Facts is { BoardSize: > 0, IsStaged: false };
        // Depends on the two lines above; without either switch the whole block goes.
        OwnSwitches.IsVisible = HandMeterLine.IsVisible || JackpotLine.IsVisible;
        RankingsButton.IsVisible = Info.Mode is not (PokerMode.BlackJack or PokerMode.Baccarat or PokerMode.DragonTiger);
        // Blackjack and baccarat have a pay table in place of rankings; dragon tiger has neither
        // key.
        PayTableButton.IsVisible = !RankingsButton.IsVisible && Info.Mode != PokerMode.DragonTiger;
        HistoryButton.IsVisible = _room.Facts.HasHistory;
        SetButtons();
        SetOwner(_room.Hosting.OwnerInfo);
        SetInteractable(_room.Hosting.PrivateInfo);
    }

    /// <summary>
    /// Standing up needs a seat, and both keys are hidden in tournaments.
    /// </summary>
    void SetButtons() => (standUpButton.IsVisible, joinSimilarButton.IsVisible) = (_room.CurrentUserIsSit && !Info.IsTournament, !Info.IsTournament);

    void SetOwner(OwnerInfo? owner)
    {
        Owner.IsVisible = owner is not null;
        if (owner is null) return;
        OwnerRow.Title = PlayerRow.TitleOf(owner.Level, owner.Username, "#E7B861");
        OwnerRow.Reference = owner.Picture;
        OwnerRow.Country = owner.Flag;
        OwnerRow.Caption = Localization.Text("RoomInfo/Owner");
        // Level 0 has no card, so the icon is hidden and not drawn.
        VipIcon.IsVisible = owner.VipLevel > 0;
        if (VipIcon.IsVisible) Use.ToVipCard(VipIcon, owner.VipLevel);
    }

    /// <summary>
    /// Private info is there only for some viewers; null greys out the first two switches and hides
    /// the line of the third, the rebate tab and the access key.
    /// </summary>
    void SetInteractable(PrivateInfo? own)
    {
        TopOffToggle.IsEnabled = SpectorOffToggle.IsEnabled = AutoDisposeLine.IsVisible = own is not null;
        RebateTab.IsVisible = own is not null && !Info.Mode.IsDealerTable();
        // The left-to-right mark keeps the dollar sign before the amount in right-to-left
        // languages. Without private info only the sign is left.
        AvailableChipAmountMin.Text = $"\u200E<size=70%>$</size>{own?.Collectable.ToChipKMB()}";
        (TopOffToggle.IsChecked, SpectorOffToggle.IsChecked, AutoDisposeToggle.IsChecked) = (Info.IsAutoTopOff, Info.IsSpectorOff, own?.IsAutoDispose == true);
        (AccessTypeIcon.Of, AccessTypeTxt.Text) = (AccessPicker.PictureOf(Info.AccessType), AccessPicker.NameOf(Info.AccessType));
        // Private info alone is not enough: the viewer needs VIP level 2 or more.
        ShowChangeAccessTypeButton.IsVisible = own is not null && Values.MyInfo.VipInfo.VipLevel > 1;
        // The rebate tab can vanish while it is selected, which would leave its page open without
        // a tab; the first tab takes over.
        if (!RebateTab.IsVisible && RebateTab.IsSelected) Tabs.SelectedIndex = 0;
    }
}
