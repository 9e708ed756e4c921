/*
 * Keeps the buttons that screens register per placement and connects them to the events of one ad
 * service. AddButton asks for a video, and OnLoaded tells the waiting buttons that one is ready.
 * ShowAd remembers the button it plays for in _shown, and the reward or failure event that follows
 * is passed to that button through Finish. Hidden then decides whether another video is fetched.
 */
namespace Vell.Client;

/// <summary>Drives the ad service: fetches videos, tries again ever more slowly, and tells the placement that was shown how its video ended.</summary>
public sealed class RewardedAdsWatcher
{
    /// <summary>
    /// Caps the wait between retries at 1 &lt;&lt; 6, which is 64 seconds.
    /// </summary>
    const int MostDoublings = 6;

    /// <summary>All placements share one ad unit. True for those that are watched many times in a row.</summary>
    static readonly Dictionary<string, bool> Reloads = new()
    {
        ["LobbyChallengeVideo"] = true,
        ["RoomChallengeVideo"] = true,
        ["LuckyBonusAnim"] = false,
        ["DailyBonus"] = false,
        ["DailyBonusInbox"] = false,
        ["LuckyVideo"] = true,
        ["rewardedVideo"] = true,
    };

    readonly IAdService _service;
    readonly string _adUnit;
    AdButtonInstance? _shown;
    Job? _retry;

    public RewardedAdsWatcher(IAdService service, string adUnit)
    {
        _service = service;
        _adUnit = adUnit;
        service.Loaded += OnLoaded;
        service.LoadFailed += OnLoadFailed;
        service.DisplayFailed += OnDisplayFailed;
        service.Hidden += OnHidden;
        service.RewardReceived += OnRewardReceived;
        service.RevenuePaid += OnRevenuePaid;
    }

    public List<AdButtonInstance> Buttons { get; } = [];

    /// <summary>Failed loads since the last one that worked.</summary>
    public int retryAttempt { get; private set; }

    public void AddButton(string placement, Control button, Action onReady, Action<ShowResult, AdInfo> onFinished)
    {
        // Registering the same button again for a placement replaces its callbacks instead of
        // adding a second entry.
        Buttons.RemoveAll(known => known.PlacementId == placement && known.Go == button);
        // A placement that is not in Reloads gets no ad unit, so nothing is loaded for it and
        // IsReady stays false.
        var adUnit = Reloads.TryGetValue(placement, out var isReload) ? _adUnit : null;
        Buttons.Add(new(placement, adUnit, button, onReady, onFinished, isReload));
        button.WhenGone(() => Buttons.RemoveAll(known => known.Go == button));
        if (adUnit is not null) _service.Load(adUnit);
    }

    public bool IsReady(string placement) => Find(placement)?.ADId is { } adUnit && _service.IsReady(adUnit);

    public bool ShowAd(string placement)
    {
        if (!IsReady(placement)) return false;
        _shown = Find(placement)!;
        _service.Show(_shown.ADId!, placement);
        return true;
    }

    /// <summary>
    /// When several screens register the same placement, the latest one still present wins.
    /// </summary>
    AdButtonInstance? Find(string placement) => Buttons.FindLast(known => known.PlacementId == placement);

    /// <summary>
    /// Buttons already told of a video are left out, so a repeated Loaded does not call them twice.
    /// </summary>
    static bool IsWaiting(AdButtonInstance button) => button is { IsLoaded: false, Go.IsGone: false };

    // Whoever presses first gets the video, so all who wait are told.
    void OnLoaded(string adUnit)
    {
        retryAttempt = 0;
        if (!_service.IsReady(adUnit)) return; // one is playing; those who wait hear of the next when it is closed
        // FindAll makes a new list, so a callback may add or remove buttons during the loop.
        foreach (var waiting in Buttons.FindAll(IsWaiting))
        {
            waiting.IsLoaded = true;
            waiting.OnAdReady();
        }
    }

    void OnLoadFailed(string adUnit)
    {
        _retry?.Cancel();
        // The count rises before the shift, so the waits are 2, 4, 8, 16, 32 and 64 seconds, then
        // 64 each time. The earlier retry is cancelled first, which leaves one pending at most.
        _retry = Clock.After(1 << Math.Min(MostDoublings, ++retryAttempt), () => _service.Load(adUnit));
    }

    void OnDisplayFailed(string adUnit, AdInfo info)
    {
        Finish(ShowResult.Failed, info);
        _service.Load(adUnit);
    }

    void OnHidden(string adUnit)
    {
        if (_shown is { IsReload: true } || Buttons.Exists(IsWaiting)) _service.Load(adUnit);
    }

    void OnRewardReceived(string adUnit, AdInfo info) => Finish(ShowResult.Finished, info);

    void Finish(ShowResult result, AdInfo info)
    {
        // A result for a button that has left the screen is dropped.
        if (_shown is not { Go.IsGone: false } shown) return;
        // Makes the button count as waiting again, so the next Loaded calls its OnAdReady.
        shown.IsLoaded = false;
        shown.OnAdFinished(result, info);
    }

    static void OnRevenuePaid(string adUnit, AdInfo info)
    {
        AppMetricaService.SendAddRevenue(adUnit, info);
        AnalyticsEvents.EventSend("ad_impression", new()
        {
            ["ad_platform"] = TrailerAds.Network,
            ["ad_source"] = info.NetworkName ?? "",
            ["ad_unit_name"] = info.AdUnitIdentifier ?? "",
            ["ad_format"] = info.AdFormat ?? "",
            ["value"] = info.Revenue,
            ["currency"] = "USD",
        });
    }
}
