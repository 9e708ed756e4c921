namespace Vell.Server;

/// <summary>What a player has of the lucky wheel and of the gold wheel.</summary>
sealed class WheelPlayer
{
    public long FreeDue { get; set; }

    /// <summary>Since the last free spin.</summary>
    public int VideoSpins { get; set; }

    public int MegaSpins { get; set; }

    /// <summary>The <see cref="GiftClock.Today"/> of the last spin, and the days in a row before that one.</summary>
    public int SpunOn { get; set; }

    public int Streak { get; set; }

    public GoldenWheel Gold { get; set; } = new() { Spin = -1 };

    /// <summary>The console's choice for the next spin of either wheel.</summary>
    public int? ForcedSlice { get; set; }
}
