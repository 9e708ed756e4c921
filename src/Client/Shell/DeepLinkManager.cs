namespace Vell.Client;

/// <summary>What a link or an install attribution wants opened once the lobby or the table stands.</summary>
public static class DeepLinkManager
{
    public static Action? Action_Show { get; set; }
    public static Action? AttributionAction { get; set; }

    public static void ShowViewer(ViewerType screen, string eventToken, OfferScheduleResult offer) { }
}
