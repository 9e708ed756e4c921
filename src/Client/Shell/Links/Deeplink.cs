namespace Vell.Client;

/// <summary>The plain link to the chip store, which carries no parameters.</summary>
public static class Deeplink
{
    public const string Address = "vell://store";

    public static Action? Action_Show { get; set; }

    public static void Showing() => Action_Show = DeepLinkManager.Park(() =>
    {
        Action_Show = null;
        Viewers.ChipStore.Show(StoreType.Chip, "AutoChipShopView");
    });
}
