namespace Vell.Client;

/// <summary>What fills the lobby scene, and steps aside while a full-screen panel is open.</summary>
public interface ILobbyPiece
{
    void Show();

    void Hide();
}
