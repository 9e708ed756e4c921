using System.Globalization;

namespace Vell.Client;

/// <summary>The top of the table screen: menu, balance, name and stakes, clock, sound and the way out.</summary>
public partial class TableBar : View
{
    public TableBar()
    {
        InitializeComponent();
        Owned.Click += (_, _) => Viewers.ChipStore.Show(StoreType.Chip, "ShopClickTable");
        LobbyButton.Click += (_, _) => TableMenu.ToLobby();
        SoundButton.Click += (_, _) =>
        {
            TableMenu.Change(settings => settings.Sound = !settings.Sound);
            ShowSound();
        };
        this.WhileShown(() => VellEventHandler.OnAmountChanged += CountChips, () => VellEventHandler.OnAmountChanged -= CountChips);
        this.WhileShown(() => Clock.Every(1, TimeUpdate, realTime: true));
    }

    public void Show(RoomInfo info)
    {
        TableName.Text = Markup.Literal(info.Name);
        Stakes.Text = $"{Localization.Text(ModeLook.NameKey(info.Mode))}  ·  {Markup.Isolated($"${info.SmallBlind.ToChipKMB("0.#")} / ${info.BigBlind.ToChipKMB("0.#")}")}";
        Chips.Amount = Values.MyInfo.Chip;
        ShowSound();
        TimeUpdate();
    }

    void CountChips()
    {
        if (Chips.Amount != Values.MyInfo.Chip || Chips.IsTweening) Chips.CountTo(Values.MyInfo.Chip);
    }

    void ShowSound() => Speaker.Of = Values.PlayerSettings.Sound ? "speaker-high" : "speaker-slash";

    void TimeUpdate() => TimeText.Text = Clock.UtcNow.ToLocalTime().ToString("t", CultureInfo.CurrentCulture);
}
