namespace Vell.Client;

/// <summary>Rewarded videos by placement. A screen usually needs only a <see cref="VideoKey"/>.</summary>
public static class AdvertisementWatcher
{
    /// <summary>None until the configuration or the first registration binds one.</summary>
    public static RewardedAdsWatcher? ad { get; private set; }

    /// <summary>There is one provider, whichever the configuration names.</summary>
    public static void InitializeAd(AdProviderType provider)
    {
        if (ad is not null) return;
        Master.Log($"AdvertisementWatcher: Initialize {provider} {DateTime.Now} {DateTime.Now.Millisecond}", "white");
        ad = new(new TrailerAds(), Master.Settings.RewardedAdUnit);
    }

    public static void AddButton(string placement, Control button, Action onReady, Action<ShowResult, AdInfo> onFinished)
    {
        InitializeAd(Values.Config.AdProviderType);
        ad!.AddButton(placement, button, onReady, onFinished);
    }

    /// <summary>True when the video starts. One that is closed early calls nobody.</summary>
    public static bool ShowAd(string placement) => ad?.ShowAd(placement) ?? false;

    public static bool IsReady(string placement) => ad?.IsReady(placement) ?? false;

    internal static void Reset()
    {
        ad = null;
        TrailerAds.Fail(0, 0);
    }
}
