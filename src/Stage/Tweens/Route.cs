/*
 * Samples the way once, in the constructor, and stores the distance travelled up to each sample.
 * At turns a part into a distance, finds the samples on both sides by binary search and blends
 * between them, which keeps the speed even. It needs at least one point; with a single one the
 * length is 0 and At returns that point.
 */
namespace Vell.Stage;

/// <summary>A way through points, straight or as a Catmull-Rom curve, travelled at an even speed.</summary>
public sealed class Route
{
    const int SamplesPerCurve = 16;

    readonly Point[] _samples;
    readonly double[] _distances;

    public Route(IReadOnlyList<Point> points, bool curved = true)
    {
        // On a straight way t is 0 for each sample, so the slopes drop out and the points
        // themselves remain.
        var steps = curved ? SamplesPerCurve : 1;
        _samples = new Point[(points.Count - 1) * steps + 1];
        _distances = new double[_samples.Length];
        for (var i = 0; i < _samples.Length; i++)
        {
            var (leg, t) = (i / steps, i % steps / (double)steps);
            var (from, to) = (At(leg), At(leg + 1));
            var (leaving, arriving) = ((to - At(leg - 1)) / 2, (At(leg + 2) - from) / 2);
            _samples[i] = new Point(Hermite(from.X, leaving.X, to.X, arriving.X, t), Hermite(from.Y, leaving.Y, to.Y, arriving.Y, t));
            if (i > 0) _distances[i] = _distances[i - 1] + Point.Distance(_samples[i - 1], _samples[i]);
        }

        Point At(int index) => points[Math.Clamp(index, 0, points.Count - 1)];
    }

    public double Length => _distances[^1];

    /// <summary>The point after a part of the way, from 0 to 1.</summary>
    public Point At(double part)
    {
        var distance = Math.Clamp(part, 0, 1) * Length;
        var found = Array.BinarySearch(_distances, distance);
        if (found >= 0) return _samples[found];
        // The first sample further on. Distances 0 and Length are found above, so next - 1 exists
        // and the divisor is above zero. With distances 0, 10 and 40, half way is 20: a third into
        // the second leg.
        var next = ~found;
        return Blend.Points(_samples[next - 1], _samples[next], (distance - _distances[next - 1]) / (_distances[next] - _distances[next - 1]));
    }

    /// <summary>
    /// Slopes are per whole leg, not per unit of distance or time.
    /// </summary>
    internal static double Hermite(double from, double fromSlope, double to, double toSlope, double t) =>
        from + t * (fromSlope + t * (3 * (to - from) - 2 * fromSlope - toSlope + t * (2 * (from - to) + fromSlope + toSlope)));
}
