namespace Vell.Stage;

/// <summary>A channel of the desk with a level in decibels. What plays through it also passes its parent.</summary>
public sealed class SoundGroup
{
    /// <summary>At this level and below nothing is heard.</summary>
    public const double Silence = -80;

    readonly Ramp _level;
    readonly SoundGroup? _parent;

    public SoundGroup(SoundDesk desk, string name, double decibels = 0) => (Desk, Name, _level) = (desk, name, new Ramp(decibels));

    public SoundGroup(SoundGroup parent, string name, double decibels = 0) : this(parent.Desk, name, decibels) => _parent = parent;

    public string Name { get; }
    public double Decibels => _level.Value;

    internal SoundDesk Desk { get; }
    internal double Gain => ToGain(_level.Value) * (_parent?.Gain ?? 1);
    internal bool IsOpen => _level.Peak > Silence && _parent is not { IsOpen: false };

    /// <summary>Ends a running fade without its completion.</summary>
    public void FadeTo(double decibels, double seconds, Action? completed = null) => Desk.Change(() => _level.MoveTo(decibels, seconds, completed));

    static double ToGain(double decibels) => decibels <= Silence ? 0 : Math.Pow(10, decibels / 20);
}
