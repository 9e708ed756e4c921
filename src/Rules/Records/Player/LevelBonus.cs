namespace Vell.Rules;

/// <summary>The reward of one level.</summary>
public sealed class LevelBonus
{
    public long Level { get; set; }
    public long Chip { get; set; }
    public int Gold { get; set; }
    public int Ticket { get; set; }
    public int Pack { get; set; }

    public bool IsCollectedBy(LevelInfo player) => player.Current >= Level;
    public bool IsCollectableBy(LevelInfo player) => player.Current < Level && Level <= player.Level;
    public bool IsLockedFor(LevelInfo player) => player.Level + 1 < Level;
}
