namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>A simple mover with timers, for decorations: it turns, drifts or swings its child, and may reveal, spawn or end after a while.</summary>
public class Particle : Decorator
{
    double _swung;
    bool _forward = true, _ending;

    public Particle()
    {
        this.WhileShown(() => Clock.EachFrame(Move));
        this.WhileShown(() => this.After(EnabledTime, Reveal, realTime: true));
    }

    public double Speed { get; set; } = 1;

    /// <summary>Degrees a second about each axis, times <see cref="Speed"/>.</summary>
    public Vector3D RotateVector { get; set; }

    /// <summary>Units a second along its own axes, times <see cref="Speed"/>.</summary>
    public Vector translatevector { get; set; }

    /// <summary>When set, the drift turns round after so many seconds.</summary>
    public double? PingPongTime { get; set; }

    /// <summary>When set, the seconds until it stops turning; a second later it is destroyed.</summary>
    public double? DestroyTime { get; set; }

    /// <summary>When set, it slows down during the last so many seconds of <see cref="DestroyTime"/>.</summary>
    public double? SmoothValue { get; set; }

    /// <summary>Made once, after <see cref="insTime"/>, and put beside it at its place.</summary>
    public Func<Control>? Insobject { get; set; }
    public double insTime { get; set; }

    /// <summary>Made visible <see cref="EnabledTime"/> seconds after it is shown.</summary>
    public List<Control> EnabledObject { get; } = [];
    public double EnabledTime { get; set; }

    void Reveal() => EnabledObject.ForEach(hidden => hidden.IsVisible = true);

    void Move(double seconds)
    {
        DestroyTime -= seconds;
        if (DestroyTime <= 0 && !_ending)
        {
            _ending = true;
            this.Destroy(1);
        }
        var turn = _ending ? default : RotateVector * (Speed * seconds);
        (this.AngleX, this.AngleY, this.Angle) = (this.AngleX + turn.X, this.AngleY + turn.Y, this.Angle + turn.Z);
        Drift(seconds);
        if ((DestroyTime ?? 0) <= SmoothValue) Speed = Math.Max(0, Speed - 2 * seconds);
        if (insTime <= 0 && Insobject is not null && Parent is Panel parent)
        {
            parent.Add(Insobject()).WorldPosition = this.WorldPosition;
            Insobject = null;
        }
        insTime -= seconds;
    }

    void Drift(double seconds)
    {
        this.Position += (Point)translatevector * Matrix.CreateRotation(double.DegreesToRadians(this.Angle)) * (Speed * (_forward ? seconds : -seconds));
        _swung += seconds;
        if (_swung >= PingPongTime) (_forward, _swung) = (!_forward, 0);
    }
}
