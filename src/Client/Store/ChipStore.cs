/*
 * Shows the ComingSoon notice under the store's translated name, whichever tab is asked for.
 */
namespace Vell.Client;

/// <summary>The store.</summary>
public sealed class ChipStore
{
    public void Show(StoreType tab, string eventName, bool forceOffers = false) => ComingSoon.Show(Localization.Text("Lobby/Store"), "🛍️");
}
