/*
 * Draws the ready-made shapes around the origin, in units where the box of a layer reaches from
 * -50 to 50. Paint has already moved, turned and scaled the canvas, so the methods use fixed
 * numbers and take only colours, fill and count from the layer. They work from back to front: a
 * wide dark stroke or fill first, then narrower and lighter ones that leave its edge showing.
 * Changes to the canvas are undone with Restore before a method returns.
 */
using SkiaSharp;

namespace Vell.ContentTool;

sealed partial class SpritePainter
{
    /// <summary>An enamelled field, or a picture, under a gloss and within a metal rim.</summary>
    void Plaque(Layer layer, string outline)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        // Makes room for the rim: an outline that reaches 48 shrinks to 46.08, and half of the 6.5
        // stroke brings it to 49.33, still inside the box.
        path.Transform(SKMatrix.CreateScale(0.96f, 0.96f));
        var bounds = path.TightBounds;
        canvas.Save();
        canvas.ClipPath(path);
        canvas.DrawPaint(Fill(Lit(layer.Color, bounds.Width * 0.5f + 35)));
        if (layer.Fill is not null && art.Image(layer.Fill) is var image)
            canvas.DrawImage(image, bounds.AspectFill(image.Info.Size), Smooth);
        canvas.DrawOval(0, bounds.Top, bounds.Width * 0.8f, bounds.Height * 0.45f, Fill(Downwards(0x38FFFFFF, 0x0CFFFFFF, 0x0CFFFFFF)));
        // Drawn while the clip holds, so only the inner 4.5 remains, of which the rim later covers
        // 3.25.
        canvas.DrawPath(path, Stroke(Plain(0x38000000), 9));
        canvas.Restore();
        // The clip is gone, so the rim can straddle the outline. The metal above is 2 narrower and
        // leaves a dark line of 1 on either side.
        canvas.DrawPath(path, Stroke(Plain(Shade(layer.Rim, -0.55f)), 6.5f));
        canvas.DrawPath(path, Stroke(Metal(layer.Rim), 4.5f));
    }

    void Backdrop(Layer layer) => canvas.DrawPaint(Fill(Lit(layer.Color, 110)));

    /// <summary>An open ring of metal.</summary>
    void Frame(Layer layer)
    {
        // Reaches from 35 to 49, so the middle stays open.
        canvas.DrawCircle(0, 0, 42, Stroke(Plain(Shade(layer.Rim, -0.55f)), 14));
        canvas.DrawCircle(0, 0, 42, Stroke(Metal(layer.Rim), 11));
        canvas.DrawCircle(0, 0, 42, Stroke(Downwards(0xB0FFFFFF, 0x00FFFFFF, 0x50FFFFFF), 2));
    }

    void Gem(Layer layer)
    {
        (string Outline, float Light)[] facets =
        [
            ("M-26-34H26L47-10L0 42L-47-10Z", 0), ("M-26-34L-47-10H-20Z", 0.35f), ("M-26-34H0L-20-10Z", 0.7f), ("M0-34L-20-10H20Z", 0.45f),
            ("M0-34H26L20-10Z", 0.2f), ("M26-34L47-10H20Z", -0.1f), ("M-47-10H-20L0 42Z", -0.15f), ("M-20-10H20L0 42Z", 0.15f), ("M20-10H47L0 42Z", -0.4f),
        ];
        // The first outline is the whole stone. It gets the dark contour here and is filled first
        // in the loop, beneath the facets.
        canvas.DrawPath(SKPath.ParseSvgPathData(facets[0].Outline), Stroke(Plain(Shade(layer.Color, -0.55f)), 4));
        foreach (var (outline, light) in facets)
        {
            using var facet = SKPath.ParseSvgPathData(outline);
            canvas.DrawPath(facet, Fill(Downwards(Shade(layer.Color, Math.Min(1, light + 0.15f)), Shade(layer.Color, light - 0.15f))));
            canvas.DrawPath(facet, Stroke(Plain(0x50FFFFFF), 0.8f));
        }
        canvas.DrawPath(SKPath.ParseSvgPathData("M-24-44Q-23-31-11-30Q-23-29-24-16Q-25-29-37-30Q-25-31-24-44Z"), Fill(Plain(SKColors.White)));
    }

    /// <summary>Chips or coins seen at a slant; the stack grows upwards from the layer's place.</summary>
    void Stack(Layer layer, bool spots)
    {
        const float Slant = 0.56f, Thickness = 11;
        var color = spots ? layer.Color : layer.Rim;
        var side = SKShader.CreateLinearGradient(new(-48, 0), new(48, 0),
            [Shade(color, -0.5f), color, Shade(color, -0.6f)], [0, 0.35f, 1], SKShaderTileMode.Clamp);
        for (var piece = 0; piece < layer.Count; piece++)
        {
            canvas.Save();
            // Shifts the pieces sideways by -2, 0, 2, -1, 1 and then again from -2, so that the
            // stack looks laid by hand.
            canvas.Translate(piece * 7 % 5 - 2, -piece * Thickness);
            canvas.Scale(1, Slant);
            // The side is built from circles one unit apart, from the bottom up. The canvas is
            // squashed by Slant, so the depth is divided by it: 11 / 0.56 is 19.64, which shows as
            // 11.
            for (var depth = Thickness / Slant; depth >= 0; depth -= 1)
            {
                // The lowest is the dark edge, and the last, at about 0.64, the lit face; those
                // between form the side.
                canvas.DrawCircle(0, depth, 48, Fill(depth >= Thickness / Slant - 1 ? Plain(Shade(color, -0.7f)) : depth < 1 ? Lit(color, 130) : side));
                for (var spot = 0; spots && spot < 6; spot++)
                    canvas.DrawArc(new(-42, depth - 42, 42, depth + 42), spot * 60 + piece * 23, 22, false,
                        Stroke(Plain(depth < 1 ? 0xFFFFF8EA : 0xFFD5CBBE), 12));
            }
            canvas.DrawCircle(0, 0, spots ? 29 : 37, Stroke(Metal(layer.Rim), 4));
            canvas.DrawPath(SKPath.ParseSvgPathData("M0-21Q5-6 17 0Q5 6 0 21Q-5 6-17 0Q-5-6 0-21Z"), Fill(Plain(Shade(layer.Rim, 0.7f))));
            canvas.Restore();
        }
    }
}
