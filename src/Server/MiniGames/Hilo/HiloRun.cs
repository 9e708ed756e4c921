namespace Vell.Server;

/// <summary>A player's run of hi-lo on three slots.</summary>
sealed class HiloRun
{
    public HiloStep Step { get; set; }
    public HiloState State { get; set; } = new();
    /// <summary>For the console: so many of the next guesses are right.</summary>
    public int SureGuesses { get; set; }
}
