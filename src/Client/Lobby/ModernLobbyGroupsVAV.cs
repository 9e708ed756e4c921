namespace Vell.Client;

/// <summary>The lobby's list of games.</summary>
public sealed class ModernLobbyGroupsVAV
{
    public void AddItems() { }
}
