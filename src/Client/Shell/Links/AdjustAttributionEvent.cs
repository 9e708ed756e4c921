namespace Vell.Client;

/// <summary>Tells the server where the installation came from, as soon as there is a connection.</summary>
public static class AdjustAttributionEvent
{
    public static Action? AttributionEventCallback { get; set; }

    public static void LogAdjustAttribute(Attribution attribution) => AttributionEventCallback = DeepLinkManager.Park(() =>
    {
        AttributionEventCallback = null;
        Api.User.PostAttribution(attribution);
    });

    [ConsoleCommand("attribution", "NETWORK [CAMPAIGN]", "reports where the installation came from")]
    static string Report(string[] words)
    {
        LogAdjustAttribute(new() { Network = words.ElementAtOrDefault(0), Campaign = words.ElementAtOrDefault(1) });
        return "Done.";
    }
}
