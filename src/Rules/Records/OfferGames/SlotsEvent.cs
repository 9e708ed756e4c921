/*
 * Carries the state of a slots event as plain values. It travels in the untyped
 * SpecialEventItem.O, so check the Type there before converting.
 */
namespace Vell.Rules;

public sealed class SlotsEvent
{
    public long TimeLeft { get; set; }
    public double Progress { get; set; }
    public double Momentum { get; set; }
    public List<double> Steps { get; set; } = [];
    public int CurrentStep { get; set; }
    public long Spins { get; set; }
    public bool EventStarted { get; set; }
    public List<SlotsResultType> SlotsResult { get; set; } = [];
    /// <summary>
    /// Null until set, unlike the lists, which start empty, so check it before reading.
    /// </summary>
    public Reward? Rewards { get; set; }

    public sealed class Reward
    {
        public long Chip { get; set; }
        public long Gold { get; set; }
        public long Spin { get; set; }
        public double Momentum { get; set; }
        public long Collectible { get; set; }
        public long AlbumPack { get; set; }
    }
}
