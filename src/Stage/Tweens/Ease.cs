/*
 * Wraps a curve function and derives others from it: Out, InOut and Flashes each return a new Ease
 * that calls this curve with a changed time. The ready-made eases are static fields initialised in
 * textual order, so one must stand below those it is built from. At does not clamp the time;
 * beyond 0 to 1 some curves, such as InCirc, can give NaN.
 */
namespace Vell.Stage;

/// <summary>How far a tween has come, from 0 to 1, over its time from 0 to 1.</summary>
public sealed class Ease(Func<double, double> curve)
{
    public static readonly Ease Linear = new(t => t);
    public static readonly Ease InSine = new(t => 1 - double.CosPi(t / 2)), OutSine = InSine.Out, InOutSine = InSine.InOut;
    public static readonly Ease InQuad = Power(2), OutQuad = InQuad.Out, InOutQuad = InQuad.InOut;
    public static readonly Ease InCubic = Power(3), OutCubic = InCubic.Out, InOutCubic = InCubic.InOut;
    public static readonly Ease InQuart = Power(4), OutQuart = InQuart.Out, InOutQuart = InQuart.InOut;
    public static readonly Ease InQuint = Power(5), OutQuint = InQuint.Out, InOutQuint = InQuint.InOut;
    public static readonly Ease InExpo = new(t => t <= 0 ? 0 : Math.Pow(2, 10 * (t - 1))), OutExpo = InExpo.Out, InOutExpo = InExpo.InOut;
    public static readonly Ease InCirc = new(t => 1 - Math.Sqrt(1 - t * t)), OutCirc = InCirc.Out, InOutCirc = InCirc.InOut;
    public static readonly Ease InElastic = Elastic(1, 0.3), OutElastic = InElastic.Out, InOutElastic = Elastic(1, 0.45).InOut;
    public static readonly Ease InBack = Back(1.70158), OutBack = InBack.Out, InOutBack = Back(2.59491).InOut;
    /// <summary>
    /// Bounce is written as the Out form. Mirroring undoes itself, so Out gives the In form here.
    /// </summary>
    public static readonly Ease OutBounce = new(Bounce), InBounce = OutBounce.Out, InOutBounce = InBounce.InOut;
    public static readonly Ease Flash = Linear.Flashes(3), InFlash = InQuad.Flashes(3), OutFlash = OutQuad.Flashes(3), InOutFlash = InOutQuad.Flashes(3);

    /// <summary>The same curve from its other end: <c>Ease.Back(3).Out</c>.</summary>
    public Ease Out => new(t => 1 - curve(1 - t));
    /// <summary>
    /// For a curve from 0 to 1 the halves meet at 0.5, where both give curve(1) / 2.
    /// </summary>
    public Ease InOut => new(t => t < 0.5 ? curve(2 * t) / 2 : 1 - curve(2 - 2 * t) / 2);

    public double At(double time) => curve(time);

    /// <summary>There, back, there...: an even number of ways ends at the start.</summary>
    public Ease Flashes(int ways) => new(t => curve(1 - Math.Abs(t * ways % 2 - 1)));

    public static Ease Back(double overshoot) => new(t => t <= 0 || t >= 1 ? t : t * t * ((overshoot + 1) * t - overshoot));

    public static Ease Elastic(double amplitude, double period)
    {
        // Below 1 the arcsine would be NaN.
        amplitude = Math.Max(1, amplitude);
        // Makes the sine -1 / amplitude at t = 1, so that the wave arrives at 1.
        var shift = Math.Asin(1 / amplitude);
        return new(t => t <= 0 || t >= 1 ? t : -amplitude * Math.Pow(2, 10 * (t - 1)) * Math.Sin((t - 1) * Math.Tau / period - shift));
    }

    /// <summary>A smooth curve through keys in the order of their times: <c>Ease.Through((0, 0), (0.6, 1.2), (1, 1))</c>.</summary>
    public static Ease Through(params (double Time, double Value)[] keys)
    {
        return new(t =>
        {
            var next = 0;
            while (next < keys.Length && keys[next].Time <= t) next++;
            // Holds the outer values before the first key and from the last one on. Past here
            // from.Time <= t < to.Time, so the span is above zero even where keys share a time.
            if (next == 0 || next == keys.Length) return keys[next == 0 ? 0 : ^1].Value;
            var (from, to) = (keys[next - 1], keys[next]);
            var span = to.Time - from.Time;
            // Slopes are per unit of time and Hermite wants them per leg, hence the span. In the
            // summary's example, t = 0.3 has slopes 2 * 0.6 and 0 and gives 0.75.
            return Route.Hermite(from.Value, Slope(next - 1) * span, to.Value, Slope(next) * span, (t - from.Time) / span);
        });

        // Level at a peak, so that the curve goes no further than its keys.
        double Slope(int index)
        {
            // An end key stands in for its missing neighbour, which leaves the slope of its one
            // leg.
            var (before, key, after) = (keys[Math.Max(0, index - 1)], keys[index], keys[Math.Min(keys.Length - 1, index + 1)]);
            var peak = before != key && after != key && (key.Value - before.Value) * (after.Value - key.Value) <= 0;
            return peak ? 0 : (after.Value - before.Value) / (after.Time - before.Time);
        }
    }

    static Ease Power(int exponent) => new(t => Math.Pow(t, exponent));

    static double Bounce(double t)
    {
        // Four parabolas that meet at height 1: where t * 2.75 is 2, both 0.25 + 0.75 and 0.0625 +
        // 0.9375.
        var (middle, top) = (t * 2.75) switch { < 1 => (0, 0), < 2 => (1.5, 0.75), < 2.5 => (2.25, 0.9375), _ => (2.625, 0.984375) };
        return Math.Pow(t * 2.75 - middle, 2) + top;
    }
}
