namespace Vell.Rules;

/// <summary>A game of the lobby with its stake levels.</summary>
public sealed class GameMode
{
    public PokerMode Mode { get; set; }
    public bool IsEnable { get; set; }

    /// <summary>Open only for the next <see cref="TimeLeft"/> seconds.</summary>
    public bool IsDynamic { get; set; }

    public long DisplayTime { get; set; }
    public int OrderIndex { get; set; }
    public long TimeLeft { get; set; }
    public List<StakeItem> Stakes { get; set; } = [];
}
