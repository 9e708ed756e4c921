namespace Vell.Server;

/// <summary>A player's run up the hi-lo ladder, or the last one. Its cards follow from the seed.</summary>
sealed class Hilo2Run
{
    public bool IsRunning { get; set; }
    public MiniGamePayType PayType { get; set; }
    public long PayAmount { get; set; }
    /// <summary>The stake in chips.</summary>
    public long Bet { get; set; }
    public string? Seed { get; set; }
    public List<Hilo2Choice> Guesses { get; set; } = [];
}
