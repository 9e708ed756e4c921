namespace Vell.Client;

/// <summary>A placement as a screen has registered it.</summary>
/// <param name="ADId">The ad unit; none for a placement that the service does not know.</param>
/// <param name="Go">The registration ends with this element.</param>
/// <param name="IsReload">The next video is fetched as soon as this one is closed.</param>
public sealed record AdButtonInstance(
    string PlacementId, string? ADId, Control Go, Action OnAdReady, Action<ShowResult, AdInfo> OnAdFinished, bool IsReload)
{
    /// <summary>It has been told of a video, and has not used it yet.</summary>
    public bool IsLoaded { get; set; }
}
