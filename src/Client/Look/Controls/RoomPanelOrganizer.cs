namespace Vell.Client;

/// <summary>Keeps at most one side panel open.</summary>
public static class RoomPanelOrganizer
{
    public static void HideRoomPanel(SidePanel? keep = null)
    {
        foreach (var panel in PopupView.Opened.OfType<SidePanel>().Where(panel => panel != keep)) panel.Close();
    }
}
