using SkiaSharp;

namespace Vell.Stage;

/// <summary>One particle. Its whole way is settled at its birth, so the render thread can tell where it is from the time alone. Y points down.</summary>
readonly record struct Speck(double Born, double Lifetime, Point Start, Vector Velocity, double Gravity, double Drag, Point? Goal, double Flutter, double Phase)
{
    /// <summary>The part of its life in which it flies freely before it is drawn to its goal.</summary>
    const double FreeFlight = 0.3;

    public double Size { get; init; }
    public double EndScale { get; init; }
    public double Angle { get; init; }
    public double Spin { get; init; }
    /// <summary>None for paper.</summary>
    public SKImage? Picture { get; init; }
    public Color Tint { get; init; }
    /// <summary>All it will ever cover.</summary>
    public Rect Reach { get; init; }

    public Point PlaceAt(double age)
    {
        // Drag lets the start speed die down and the fall approach an even speed.
        var coasted = Drag > 0 ? (1 - Math.Exp(-Drag * age)) / Drag : age;
        var fallen = Gravity * (Drag > 0 ? (age - coasted) / Drag : age * age / 2);
        var free = Start + Velocity * coasted + new Vector(Flutter * Math.Min(1, age) * Math.Sin(2.2 * age + Phase), fallen);
        return Goal is { } goal ? Blend.Points(free, goal, Ease.InQuad.At(Math.Max(0, age / Lifetime - FreeFlight) / (1 - FreeFlight))) : free;
    }

    public Matrix PoseAt(double age)
    {
        var size = Size * Math.Min(1, age / 0.08) * double.Lerp(1, EndScale, age / Lifetime);
        return Matrix.CreateScale(size, Flutter > 0 ? size * Math.Cos(age * (4 + Phase)) : size)
            * Matrix.CreateRotation(Matrix.ToRadians(-Angle - Spin * age)) * Matrix.CreateTranslation(PlaceAt(age));
    }

    /// <summary>It fades in the last third of its life, unless it ends at a goal.</summary>
    public double OpacityAt(double age) => Goal is null ? Math.Clamp(3 * (1 - age / Lifetime), 0, 1) : 1;

    public Speck WithReach()
    {
        const int Samples = 16;
        var (least, most) = ((Vector)Start, (Vector)Start);
        for (var i = 1; i <= Samples; i++)
        {
            var place = PlaceAt(Lifetime * i / Samples);
            (least, most) = (Vector.Min(least, place), Vector.Max(most, place));
        }
        var betweenSamples = (most - least).Length / Samples;
        return this with { Reach = new Rect((Point)least, (Point)most).Inflate(Size * Math.Max(1, EndScale) + betweenSamples) };
    }
}
