namespace Vell.Client;

/// <summary>Calls the player back to the table when it is their turn.</summary>
public sealed class YouTurnBackToGame
{
    public void Hide() { }
}
