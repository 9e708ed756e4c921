namespace Vell.Client;

/// <summary>The lobby screen.</summary>
public partial class Lobby : View
{
    public ModernLobbyGroupsVAV modernLobbyGroupsVAV { get; } = new();
    public HappyYearBonus? HappyYearBonus { get; set; }

    public void InitLobby() { }

    public void TicketUpdate() { }

    public void SetChipBox() { }

    public void SetChipText(bool playAnim) { }

    public void PubMsgPrivate(SendMessageRequestTo message) { }

    public void UpdatePublicValues(PlayerUpdatePublicValues values) { }
}
