/*
 * Both public Bind methods reduce to the private one, which stores the coverage test, the caption
 * and the click handler. Refresh repaints the key and must be called by the owner when stake or
 * balance changes.
 */
namespace Vell.Client;

/// <summary>Starts a game for the chosen stake, or leads to the store while the balance does not cover it.</summary>
public sealed class PlayKey : Button
{
    Func<bool>? _isCovered;
    Func<string> _caption = () => "";

    protected override Type StyleKeyOverride => typeof(Button);

    public void Bind(StakeChoice choice, string captionKey, Action play) =>
        Bind(() => choice.IsCovered, captionKey, play, () => choice.IsGold ? "General/BuyGold" : "General/BuyChips", choice.OpenStore);

    /// <summary>For a stake in chips.</summary>
    public void Bind(Func<long> stake, string captionKey, Action play) =>
        Bind(() => Values.MyInfo.Chip >= stake(), captionKey, play, () => "General/BuyChips", () => Viewers.ChipStore.Show(StoreType.Chip, "AutoChipShopView"));

    public void Refresh()
    {
        // Before Bind there is nothing to show, so an early call is harmless.
        if (_isCovered is null) return;
        var isCovered = _isCovered();
        Classes.Set("gold", isCovered);
        Classes.Set("go", !isCovered);
        Content = Localization.Text(_caption());
    }

    void Bind(Func<bool> isCovered, string captionKey, Action play, Func<string> storeKey, Action openStore)
    {
        _isCovered = isCovered;
        _caption = () => isCovered() ? captionKey : storeKey();
        // Coverage is tested again at the click, so a key with a stale caption still acts on the
        // current balance. Bind only once, as each call adds another handler.
        Click += (_, _) => (isCovered() ? play : openStore)();
        Refresh();
    }
}
