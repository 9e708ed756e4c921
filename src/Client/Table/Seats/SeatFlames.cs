/*
 * Paints one still of the fire, picked by a phase from 0 to 9. Paint moves the origin to the
 * middle, cuts out the disc and draws thirty tongues for each of three layers, the broad blurred
 * one first and the narrow pale one on top. Tongue uses no chance, so a phase looks the same each
 * time.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>One moment of a ring of fire. The last of its phases leads back to the first.</summary>
sealed class SeatFlames : Painting
{
    public const int Phases = 10;

    const int Tongues = 30;
    const float Radius = 62, Hollow = 56;

    readonly (uint Colour, float Width, float Length, float Blur)[] _layers;
    readonly int _phase;

    public SeatFlames(Color colour, int phase) : base(hasClearEdges: true)
    {
        var tint = colour.ToUInt32();
        _layers = [(tint, 17, 1, 7), (Paints.Mix(tint, 0xFFFFC23C, 0.45f), 12, 0.8f, 2.5f), (Paints.Mix(tint, 0xFFFFFBE0, 0.8f), 7, 0.5f, 1.5f)];
        _phase = phase;
        Width = 260;
        Height = 290;
        MayLag = true;
    }

    protected override string Subject => $"{_layers[0].Colour}{_phase}";

    protected override void Paint(Easel canvas, float width, float height)
    {
        canvas.Translate(width / 2, height / 2);
        using var disc = new SKPath();
        disc.AddCircle(0, 0, Hollow);
        // Roots lie at radius 62, outside this cut at 56; it stops the blur and the lower tongues,
        // which bend upwards, from spilling into the disc.
        canvas.ClipPath(disc, SKClipOperation.Difference);
        foreach (var (colour, breadth, length, blur) in _layers)
        {
            using var fill = Paints.Fill(colour).Blurred(blur);
            for (var tongue = 0; tongue < Tongues; tongue++)
            {
                using var flame = Tongue(tongue, breadth, length);
                canvas.DrawPath(flame, fill);
            }
        }
    }

    /// <summary>Flames rise: those at the top are long, those at the bottom hug the disc.</summary>
    SKPath Tongue(int tongue, float breadth, float length)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * tongue / Tongues);
        // A phase is a tenth of a turn, so phase 10 would equal phase 0 and the loop closes; 0.382
        // puts neighbouring tongues out of step.
        var flicker = MathF.Tau * (_phase / (float)Phases + tongue * 0.382f);
        // Y grows downwards, so -sin is 1 at the top: there the reach is 50 times 0.45 to 1.15, at
        // the bottom 24 times that, before the layer's length.
        var reach = length * (24 + 26 * MathF.Max(0, -sin)) * (0.8f + 0.35f * MathF.Sin(flicker));
        var (rootX, rootY) = (cos * Radius, sin * Radius);
        var (tipX, tipY) = (rootX + cos * reach * 0.6f + 7 * MathF.Cos(flicker), rootY + sin * reach * 0.4f - reach);
        var (sideX, sideY) = (-sin * breadth, cos * breadth);
        var path = new SKPath();
        path.MoveTo(rootX - sideX, rootY - sideY);
        path.QuadTo(rootX - sideX + cos * reach * 0.5f, rootY - sideY - reach * 0.4f, tipX, tipY);
        path.QuadTo(rootX + sideX + cos * reach * 0.5f, rootY + sideY - reach * 0.4f, rootX + sideX, rootY + sideY);
        path.Close();
        return path;
    }
}
