namespace Vell.Server;

sealed class ScratchPlayer
{
    /// <summary>Won on the last card, and held back while it is being scratched.</summary>
    public long Owed { get; set; }
    /// <summary>For the console: how many times its stake the next card wins.</summary>
    public int? ForcedMultiple { get; set; }
}
