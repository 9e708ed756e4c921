namespace Vell.Client;

/// <summary>The top of the table screen: menu, balance, name and stakes, clock, sound and the way out.</summary>
public partial class TableBar : View
{
    public TableBar()
    {
        InitializeComponent();
        Owned.Click += (_, _) => Viewers.ChipStore.Show(StoreType.Chip, "ShopClickTable");
        LobbyButton.Click += (_, _) =>
        {
            AnalyticsEvents.EventSend("BackLobbyClick");
            Connection.ToLobby();
        };
        LobbyButton.PointerEntered += (_, _) => ToolTip.SetTip(LobbyButton, Localization.Text(Values.Scripts.Room?.CostOfLeaving ?? "Room/Leave/Free"));
        ToolTip.SetTip(LobbyButton, Localization.Text("Room/Leave/Free"));
        HistoryButton.Click += (_, _) => Viewers.HandHistory.Show();
        SoundButton.Click += (_, _) =>
        {
            SettingsPanel.Change(settings => settings.Sound = !settings.Sound);
            Refresh();
        };
        Purse.Follow(this, CountChips);
        foreach (var key in (Button[])[MenuButton, PlayersButton, ChallengesButton, HistoryButton, SoundButton, LobbyButton]) Hop(key);
        this.WhileShown(() => Clock.Every(1, Refresh, realTime: true));
    }

    public void Show(RoomInfo info)
    {
        TableName.Text = TableNames.Of(info.Name, info.Mode);
        Stakes.Text = $"{Localization.Text(ModeLook.NameKey(info.Mode))}  ·  {Markup.Isolated(Use.ToChipRange(info.SmallBlind, info.BigBlind))}";
        TableName.IsVisible = Stakes.IsVisible = !info.Mode.IsDealerTable(); // there the dealer stands, and a plaque tells them
        HistoryButton.IsVisible = ModeFacts.Of(info.Mode).HasHistory;
        Chips.Amount = Purse.Chips;
        Refresh();
    }

    /// <summary>Lets the sign of a key grow under the pointer.</summary>
    static void Hop(Button key)
    {
        var sign = (Control)key.Content!;
        key.PointerEntered += (_, _) => Grow(1.1);
        key.PointerExited += (_, _) => Grow(1);

        void Grow(double scale)
        {
            sign.KillTweens();
            sign.ScaleTo(scale, 0.3);
        }
    }

    void CountChips()
    {
        if (Chips.Amount != Purse.Chips || Chips.IsTweening) Chips.CountTo(Purse.Chips);
    }

    /// <summary>The clock, and the sound switch, which the settings can change too.</summary>
    void Refresh()
    {
        TimeText.Text = Use.ToClockText(Clock.UtcNow.ToLocalTime());
        Speaker.Of = Values.PlayerSettings.Sound ? "speaker-high" : "speaker-slash";
    }
}
