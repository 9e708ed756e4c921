/*
 * Accepts a provider type and does nothing with it.
 */
namespace Vell.Client;

/// <summary>Rewarded videos.</summary>
public static class AdvertisementWatcher
{
    public static void InitializeAd(AdProviderType provider) { }
}
