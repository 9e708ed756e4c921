namespace Vell.Client;

/// <summary>Where rewarded videos come from. Every event carries the ad unit.</summary>
public interface IAdService
{
    event Action<string>? Loaded, LoadFailed, Hidden;
    event Action<string, AdInfo>? DisplayFailed, RewardReceived, RevenuePaid;

    void Load(string adUnit);
    bool IsReady(string adUnit);
    void Show(string adUnit, string placement);
}
