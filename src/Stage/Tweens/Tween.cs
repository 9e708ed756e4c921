namespace Vell.Stage;

/// <summary>
/// A change over time. It starts by itself with the next frame, from the values it finds when its delay is over, unless a <see cref="Sequence"/> takes it in.
/// It ends by itself, without callbacks, when its element is gone.
/// </summary>
public abstract partial class Tween
{
    /// <summary>A time before the start.</summary>
    private protected const double Before = -1;

    double _elapsed, _shown = Before;
    bool _over;

    private protected Tween(Control? target)
    {
        Target = target;
        RunningTweens.Add(this);
    }

    /// <summary>Neither ended nor killed.</summary>
    public bool IsActive => !_over && Target is not { IsGone: true } && (Parent is null || Parent.IsActive);
    /// <summary>1 unless set; 0 holds it.</summary>
    public double Speed { get; set; } = 1;
    /// <summary>Seconds of one round.</summary>
    public abstract double Length { get; }
    /// <summary>Seconds of the delay and all rounds.</summary>
    public double Duration => Lead + Span;

    internal Control? Target { get; set; }
    internal object? Label { get; set; }
    internal Sequence? Parent { get; set; }
    internal Ease? Curve { get; set; }
    internal double Lead { get; set; }
    internal double Rounds { get; set; } = 1;
    internal Loop Looping { get; set; }
    internal bool InRealTime { get; set; }
    internal Action? Started, Updated, Looped, Completed, Ended;

    double Span => Length > 0 ? Length * Rounds : 0;

    /// <summary>Ends it where it is, without callbacks.</summary>
    public void Kill()
    {
        if (_over) return;
        _over = true;
        Call(Ended);
        Ended = null; // it may hold elements that whoever keeps the tween does not
        Release();
    }

    /// <summary>Jumps to the end, with or without the callbacks on the way. An endless tween only finishes its round, or its way back.</summary>
    public void Complete(bool callbacks = true)
    {
        if (!IsActive) return;
        if (double.IsInfinity(Rounds))
        {
            var round = RoundAt(_shown);
            (Rounds, callbacks) = (Looping == Loop.Yoyo ? round - round % 2 + 2 : round + 1, false);
        }
        if (double.IsFinite(Duration)) Seek(Duration, callbacks);
        Kill();
    }

    internal void Advance() => Seek(_elapsed += Speed * (InRealTime ? Clock.RealDelta : Clock.Delta), true);

    /// <summary>Goes to a time counted from the start of the delay. Callbacks are only made on the way forward.</summary>
    internal void Seek(double time, bool callbacks)
    {
        time -= Lead;
        time = time < -Clock.Instant ? Before : time >= Span - Clock.Instant ? Span : Math.Max(0, time);
        var from = _shown;
        if (time == from || !IsActive) return;
        _shown = time;
        callbacks &= time > from;
        if (callbacks && from == Before) Call(Started);

        var round = RoundAt(time);
        for (var passed = RoundAt(from); passed < round && IsActive; passed++)
        {
            ShowRound(passed, Length, callbacks);
            if (callbacks) Call(Looped);
            if (Looping != Loop.Yoyo) Rewind();
        }
        if (!IsActive) return;
        if (time == Before) Show(Before, 0, false);
        else ShowRound(round, time == Span ? Length : round == 0 ? time : time - round * Length, callbacks);
        if (callbacks) Call(Updated);

        if (time != Span || !IsActive) return;
        if (Parent is null) Kill();
        if (callbacks) Call(Completed);
    }

    /// <summary>Shows a time within one round, or <see cref="Before"/>.</summary>
    private protected abstract void Show(double time, int round, bool callbacks);

    private protected virtual void Rewind() { }

    private protected virtual void Release() { }

    void ShowRound(int round, double time, bool callbacks) => Show(Looping == Loop.Yoyo && round % 2 == 1 ? Length - time : time, round, callbacks);

    int RoundAt(double time) => time <= 0 ? 0 : (int)Math.Min(time / Length, Rounds - 1);

    static void Call(Action? callback) => Faults.Guard(nameof(Tween), callback);
}
