/*
 * Builds the lobby screen with one button for each enabled game, which asks the connection to join
 * that mode at its first stake, and publishes the newest lobby through a static property.
 */
namespace Vell.Client;

/// <summary>The lobby screen.</summary>
public partial class Lobby : View, ILobbyPiece
{
    public Lobby()
    {
        var games = new WrapPanel { Margin = new(200), ItemSpacing = 24, LineSpacing = 24 };
        // While LoginOk is null this gives an empty list and so no buttons; it is read only here,
        // so later changes to the items need a new lobby.
        foreach (var game in Values.LoginOk?.LobbyItems.Where(game => game.IsEnable) ?? [])
        {
            games.Add(new Button { Classes = { "big" }, Width = 360, Content = ModeLook.Name(game.Mode) }).Click +=
                (_, _) => Connection.HyperJoin(game.Mode, game.Stakes[0].Stake, false, -1, -1);
        }
        Content = new Panel { Children = { new StageBackdrop(), games } };
        activeLobbyPiece = this;
    }

    public static ILobbyPiece? activeLobbyPiece { get; set; }

    public void Show() { }

    public void Hide() { }

    public void OpenChipStore(bool isOfferTabCall) { }

    public ModernLobbyGroupsVAV modernLobbyGroupsVAV { get; } = new();
    public HappyYearBonus? HappyYearBonus { get; set; }

    public void InitLobby() { }

    public void TicketUpdate() { }

    public void SetChipBox() { }

    public void SetChipText(bool playAnim) { }

    public void PubMsgPrivate(SendMessageRequestTo message) { }

    public void UpdatePublicValues(PlayerUpdatePublicValues values) { }
}
