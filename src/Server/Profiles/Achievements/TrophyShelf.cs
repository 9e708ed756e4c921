namespace Vell.Server;

/// <summary>The profile items that a player was given, in the order in which they came.</summary>
sealed class TrophyShelf
{
    public List<int> Items { get; set; } = [];
}
