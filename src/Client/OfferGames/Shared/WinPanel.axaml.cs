namespace Vell.Client;

/// <summary>The sum of a win that is booked already. Its card pack is opened when the panel has closed.</summary>
public partial class WinPanel : PopupView
{
    public WinPanel(string titleKey, long chips, SideProductModel? extras)
    {
        InitializeComponent();
        Header = Localization.Text(titleKey);
        GainAlbumPack.Set(extras?.AlbumPack);
        foreach (var booster in extras?.Boost ?? []) BoostPanel.Add(BenefitView.Small(Benefit.Boost(booster)));
        CollectButton.Scale = 0;
        CollectButton.Click += (_, _) => Close();
        this.WhenShown(() =>
        {
            Audio.PlayOneShot(Audio.Clip("win_big"));
            GainChip.CountTo(chips, 0.8);
            CollectButton.ScaleTo(1, 0.3).Ease(Ease.OutBack).Delay(0.4);
        });
        Closed += () =>
        {
            if (Values.AlbumUser?.Packs?.Find(pack => pack.Id == extras?.AlbumPack?.Id) is { } unopened) AlbumPacks.Open(unopened);
        };
    }
}
