namespace Vell.Server;

/// <summary>A player's game of lucky hand.</summary>
sealed class LuckyBoard
{
    /// <summary>As the player may know it; null between two games.</summary>
    public LuckyHandGame? Game { get; set; }
    /// <summary>The card on each slot.</summary>
    public string[] Slots { get; set; } = [];
}
