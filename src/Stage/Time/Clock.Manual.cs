namespace Vell.Stage;

// The clock stepped by hand, for tests and for pictures drawn without a display.
public static partial class Clock
{
    static double? _stepped;
    static DateTime _steppedFrom;

    public static bool IsManual => _stepped is not null;

    /// <summary>Drops all that runs or waits, lets go of the window and stops time: from now on only <see cref="Step"/> moves it.</summary>
    public static void Reset(DateTime? utcNow = null)
    {
        _driver?.Dispose();
        _driver = null;
        GameAgenda.Clear();
        RealAgenda.Clear();
        FrameJobs.ForEach(job => job.Cancel());
        FrameJobs.Clear();
        RunningTweens.Clear();
        Posted.Clear();
        (_stepped, _steppedFrom, TimeScale) = (0, utcNow ?? DateTime.UtcNow, 1);
        _scaleChanged = default;
    }

    /// <summary>
    /// Lets real time pass: frame by frame while something moves, else from one wait to the next. An attached window does its layout in between.
    /// </summary>
    public static void Step(double seconds = FrameLength)
    {
        if (!IsManual) (_steppedFrom, _stepped) = (DateTime.UtcNow.AddSeconds(-RealNow), RealNow);
        var end = RealNow + seconds;
        LayOut();
        do
        {
            var busy = IsMoving || !Posted.IsEmpty;
            var length = Math.Max(0, Math.Min(Math.Min(end - RealNow, UntilNextDue), busy ? FrameLength : double.PositiveInfinity));
            _stepped += length;
            Tick(length);
            LayOut();
        }
        while (RealNow < end - Instant);
    }
}
