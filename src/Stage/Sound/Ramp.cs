namespace Vell.Stage;

/// <summary>A level on its way to a target. The mixer reads it by the time, so a fade asks the window for no frames.</summary>
sealed class Ramp(double level)
{
    volatile Course _course = new(level, level, 0, 0);
    Job? _arrival;

    public double Value => _course.At(Clock.RealNow);

    /// <summary>The highest value still to come.</summary>
    public double Peak => Math.Max(Value, _course.To);

    /// <summary>Seconds until it is silent, if that is where it is going.</summary>
    public double? UntilSilent => _course is { To: 0 } course && course.Start + course.Seconds - Clock.RealNow is > 0 and var left ? left : null;

    /// <summary>Takes the place of the running course, whose <paramref name="arrived"/> is then never called.</summary>
    public void MoveTo(double target, double seconds = 0, Action? arrived = null)
    {
        _course = new Course(Value, target, Clock.RealNow, seconds);
        _arrival?.Cancel();
        _arrival = arrived is null ? null : Clock.After(seconds, arrived, realTime: true);
    }

    sealed record Course(double From, double To, double Start, double Seconds)
    {
        public double At(double time) => Seconds > 0 ? double.Lerp(From, To, Math.Clamp((time - Start) / Seconds, 0, 1)) : To;
    }
}
