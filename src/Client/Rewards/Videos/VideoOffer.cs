namespace Vell.Client;

/// <summary>A screen's offer of a rewarded video: it registers the placement, shows the video, and offers another try when that fails.</summary>
/// <param name="watched">Gets what the server wants to hear of a video that ran to its end.</param>
public sealed class VideoOffer(string placement, Control owner, Action<AdInfo> watched)
{
    /// <summary><see cref="IsReady"/> may have changed.</summary>
    public event Action? Changed;

    public bool IsReady => AdvertisementWatcher.IsReady(placement);

    /// <summary>Has a video fetched.</summary>
    public void Register()
    {
        AdvertisementWatcher.AddButton(placement, owner, () => Changed?.Invoke(), OnAdFinished);
        Changed?.Invoke();
    }

    public void WatchVideo()
    {
        if (owner.IsGone) return;
        Register(); // screens share placements, and the last to register is the one that is answered
        if (!AdvertisementWatcher.ShowAd(placement)) Toast.Tell("🎬", "Video/NotReady");
    }

    void OnAdFinished(ShowResult result, AdInfo info)
    {
        Connection.IsHiddenAutoReconnect = true;
        if (result == ShowResult.Finished) watched(info);
        else Viewers.VideoErrorBox.Show(WatchVideo);
        if (!owner.IsGone) Register();
    }
}
