using SkiaSharp;

namespace Vell.Client;

/// <summary>A table with a straight far side for the dealer.</summary>
public class DealerFelt : PokerFelt
{
    /// <summary>Outside all bet spots.</summary>
    protected override float LineInset => 20;

    protected override SKPath Shape(float x, float y, float a, float b) => Outline((sin, cos) =>
    {
        var near = sin > 0;
        var fullness = near ? 0.8f : 0.28f;
        float u = Swell(cos, fullness), v = Swell(sin, fullness);
        return new(x + a * u, y - b * 0.4f + v * b * (near ? 1.4f : 0.6f));
    });
}
