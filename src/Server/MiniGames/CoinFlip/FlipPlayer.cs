namespace Vell.Server;

sealed class FlipPlayer
{
    /// <summary>For each board the running period and the player's figures in it.</summary>
    public Dictionary<CoinFlipGetType, FlipTally> Tallies { get; set; } = [];
    /// <summary>For the console: whether the next flip is won.</summary>
    public bool? ForcedWin { get; set; }
}
