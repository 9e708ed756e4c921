namespace Vell.Server;

sealed class TrioPlayer
{
    public FairSeeds Seeds { get; set; } = new();

    /// <summary>The packet that was bought last, and its last spin.</summary>
    public TrioWheel Wheel { get; set; } = new();

    /// <summary>When the run of the offer began in which it was bought.</summary>
    public long Start { get; set; }
}
