namespace Vell.Server;

sealed class BingoPlayer
{
    public BingoCard Card { get; set; } = new();

    /// <summary>When the next free card can be had.</summary>
    public long FreeDue { get; set; }
}
