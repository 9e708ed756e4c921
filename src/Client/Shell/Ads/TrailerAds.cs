/*
 * Imitates loading with a short delay and showing with a Trailer popup, and raises the events of
 * IAdService in answer. A loaded video stays ready until it is watched to the end or fails to
 * play. The failure counters are static, so Fail affects every instance.
 */
namespace Vell.Client;

/// <summary>Stands in for an ad service: its videos are trailers of our own games, and earn nothing.</summary>
public sealed class TrailerAds : IAdService
{
    public const string Network = "Vell trailers";

    const double LoadSeconds = 0.3;

    static int _failingLoads, _failingShows;

    bool _isLoading, _isLoaded, _isShowing;

    public event Action<string>? Loaded, LoadFailed, Hidden;
    public event Action<string, AdInfo>? DisplayFailed, RewardReceived, RevenuePaid;

    /// <summary>So many of the next videos cannot be fetched, and so many not played.</summary>
    public static void Fail(int loads, int shows)
    {
        _failingLoads = loads;
        _failingShows = shows;
    }

    public bool IsReady(string adUnit) => _isLoaded && !_isShowing;

    public void Load(string adUnit)
    {
        // A request made during a load is absorbed by it, and Loaded or LoadFailed is raised once.
        if (_isLoading) return;
        _isLoading = true;
        Clock.After(LoadSeconds, () =>
        {
            _isLoading = false;
            // A failure is used up only when no video is held. After Fail(2, 0) two loads fail and
            // the third succeeds.
            _isLoaded = _isLoaded || _failingLoads-- <= 0;
            (_isLoaded ? Loaded : LoadFailed)?.Invoke(adUnit);
        }, realTime: true);
    }

    public void Show(string adUnit, string placement)
    {
        var info = new AdInfo { AdUnitIdentifier = adUnit, AdFormat = "REWARDED", NetworkName = Network, Placement = placement };
        if (_failingShows-- > 0)
        {
            // Dropped before the event, whose listener may ask for a new video at once.
            _isLoaded = false;
            DisplayFailed?.Invoke(adUnit, info);
            return;
        }

        _isShowing = true;
        var trailer = new Trailer();
        trailer.WhenGone(() =>
        {
            // Cleared before the events, so listeners that ask IsReady see the state after the
            // video. Hidden comes last, when any reward has been handed out.
            _isShowing = false;
            if (trailer.IsWatched)
            {
                // A skipped trailer is not used up and can be shown again.
                _isLoaded = false;
                RevenuePaid?.Invoke(adUnit, info);
                RewardReceived?.Invoke(adUnit, info);
            }
            Hidden?.Invoke(adUnit);
        });
        trailer.Play();
    }
}
