namespace Vell.Server;

/// <summary>A player's running game of mines, or the last one.</summary>
sealed class MineField
{
    public bool IsRunning { get; set; }
    public MiniGamePayType PayType { get; set; }
    public long PayAmount { get; set; }
    /// <summary>The stake in chips.</summary>
    public long Bet { get; set; }
    public int Mines { get; set; }
    public string? Seed { get; set; }
    public int[] Opened { get; set; } = new int[MineRules.Cells];

    public int Diamonds => Opened.Count(cell => cell == MineRules.Diamond);

    public bool[] Board() => MineRules.MineShuffle(Use.Sha256(Seed!), Mines);
}
