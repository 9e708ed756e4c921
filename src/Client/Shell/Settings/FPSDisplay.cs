namespace Vell.Client;

/// <summary>Measures the rate of the frames that are drawn anyway and reports it to the server. It asks for none, so a screen at rest stays at rest.</summary>
public static class FPSDisplay
{
    public const int totalTierCount = 20;
    const double MinResolutionRatio = 0.7, ReportSeconds = 30;
    const int FewFrames = 15;

    /// <summary>The latest frames' seconds. One alone tells nothing: after a late frame the next may follow at once.</summary>
    static readonly double[] Frames = new double[60];
    static long _measured;

    public static int lastFps => RateOf(FewFrames);
    public static int fpsAverage => RateOf(Frames.Length);

    public static int currentResolutionTier { get; private set; } = totalTierCount;
    public static bool manualDynamicResolution { get; private set; }

    /// <summary>The picture is always drawn at the window's own size.</summary>
    public static bool dynamicResolution => false;

    public static double resMultiplier => double.Lerp(MinResolutionRatio, 1, Use.ToShare(currentResolutionTier, totalTierCount));

    public static void Start()
    {
        Clock.FrameDrawn += Measure;
        Clock.Every(ReportSeconds, () =>
        {
            if (Connection.Socket.IsConnected) Connection.FpsUpdate(fpsAverage);
        }, realTime: true);
    }

    public static void SetScreenResolution(int tier)
    {
        if (tier == currentResolutionTier) return;
        currentResolutionTier = tier;
        var size = (GameWindow.Current?.ClientSize ?? default) * resMultiplier;
        Logger.Note($"Resolution changed to tier {tier}: {(int)size.Width}x{(int)size.Height}");
    }

    public static void ManualDynResSetEnable(bool on)
    {
        manualDynamicResolution = on;
        LocalSettings.Set("ManualDynRes", on ? 1 : 0);
    }

    public static void DynamicResSetEnable(bool on) => Toast.Tell("🖥️", "General/NotAvailable");

    internal static void Measure(double seconds)
    {
        if (seconds > 0) Frames[_measured++ % Frames.Length] = seconds;
    }

    static int RateOf(int most)
    {
        var count = (int)Math.Min(most, _measured);
        var seconds = 0.0;
        for (var age = 1; age <= count; age++) seconds += Frames[(_measured - age) % Frames.Length];
        return count == 0 ? 0 : (int)Math.Round(count / seconds);
    }
}
