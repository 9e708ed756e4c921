namespace Vell.Client;

/// <summary>Tells how many chips are lacking, and offers the smallest pack that covers them.</summary>
public sealed partial class NeedChips : PopupView
{
    public NeedChips()
    {
        InitializeComponent();
        AllPackages.Click += (_, _) => ToAllPackages();
        Free.Click += (_, _) => ToFreeChips();
        this.WhenPurchased(_ => Close());
        this.WhileShown(() => SetExtraSound(music: Audio.Off, effects: Audio.On, 1), () => SetExtraSound(music: Audio.On, effects: Audio.Off, 0.5));
    }

    /// <summary>The products come dearest first, so the last that covers the lack is the smallest. When none does, the first.</summary>
    public static Product? ProductFor(long lacking)
    {
        var packs = (Values.Products ?? []).FindAll(product => product is { Type: ProductType.Chip, Enable: true });
        return packs.TakeWhile(pack => pack.GetValues(isVl: true).FinalValue >= lacking).LastOrDefault() ?? packs.FirstOrDefault();
    }

    /// <param name="available">By the server's count, where it has told one.</param>
    public void Show(long needed, long? available = null)
    {
        var lacking = Math.Max(0, needed - (available ?? Values.MyInfo.Chip));
        var offerProduct = ProductFor(lacking);
        Missing.With(("NeedChipAmount", $"<#E5A000><b>{lacking.ToChipKMB()}</b></color>"));
        buyChipButton.product = offerProduct;
        ChipsLong.Amount = offerProduct?.GetValues(isVl: true).FinalValue ?? 0;
        VipPointValue.Text = $"<#FFCF4A>+{Localization.Text("VipCenter/VipPoints")}</color> {Markup.Isolated((offerProduct?.VipPoint ?? 0).ToGrouped())}";
        Art.Show(offerProduct ?? new(), grade: 3);
        Free.IsVisible = Values.Scripts.Lobby is not null;
        Open();
    }

    [Opens(ViewerType.NeedChips)]
    static void OpenByName() => Viewers.NeedChips.Show(Values.MyInfo.Chip + 2_000_000_000);

    static void SetExtraSound(double music, double effects, double seconds)
    {
        Audio.SetVolume("Msc-Extra", "msc-ex", music, seconds);
        Audio.SetVolume("Sfx-Extra", "sfx-ex", effects, seconds);
    }

    void ToAllPackages()
    {
        Close();
        Viewers.ChipStore.Show(StoreType.Chip, "AutoChipShopView");
    }

    void ToFreeChips()
    {
        Close();
        Values.Scripts.Lobby?.OpenDailyVideo();
    }
}
