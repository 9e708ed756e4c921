namespace Vell.Stage;

/// <summary>
/// Tweens and calls laid out in time. They belong to the sequence from then on: ending an element's tweens leaves them alone.
/// Build it in one go, for it starts with the next frame and an ended sequence plays nothing more.
/// </summary>
public sealed class Sequence : Tween
{
    readonly List<(double At, Tween Part)> _parts = [];
    double _length, _lastStart, _time = Before;

    internal Sequence(Control? owner) : base(owner) { }

    public override double Length => _length;

    /// <summary>After all that is there so far.</summary>
    public Sequence Append(Tween part) => Insert(_length, part);

    /// <summary>Together with the part added last.</summary>
    public Sequence Join(Tween part) => Insert(_lastStart, part);

    public Sequence Insert(double at, Tween part)
    {
        RunningTweens.Remove(part);
        part.Parent = this;
        _parts.Insert(_parts.FindLastIndex(other => other.At + other.Part.Lead <= at + part.Lead + Clock.Instant) + 1, (at, part));
        (_lastStart, _length) = (at, Math.Max(_length, at + part.Duration));
        return this;
    }

    public Sequence Wait(double seconds)
    {
        _lastStart = _length;
        _length += Math.Max(0, seconds);
        return this;
    }

    /// <summary>After all that is there so far.</summary>
    public Sequence Call(Action action) => Call(_length, action);

    public Sequence Call(double at, Action action) => Insert(at, new Sequence(null).OnComplete(action));

    private protected override void Show(double time, int round, bool callbacks)
    {
        if (Curve is not null && time > 0 && time < Length) time = Length * Math.Clamp(Curve.At(time / Length), 0, 1);
        var forward = time >= _time;
        _time = time;
        for (var i = 0; i < _parts.Count; i++)
        {
            var (at, part) = _parts[forward ? i : ^(i + 1)];
            part.Seek(time - at, callbacks);
        }
    }

    private protected override void Rewind() => Show(Before, 0, false);

    private protected override void Release() => _parts.ForEach(entry => entry.Part.Kill());
}
