/*
 * Paints the layers of a sprite, one over another, into its place on a canvas. Paint sets up the
 * coordinates for a layer and hands it to Caption, to an entry of Shapes or to Picture. Shapes
 * ties the words of a description to drawing methods, most of them Plaque with a different
 * outline. The small methods at the end make the colours, shaders and paints that the drawing
 * methods share; their gradients lie in the layer's own coordinates and so move, turn and grow
 * with it.
 */
using SkiaSharp;

namespace Vell.ContentTool;

/// <summary>Paints layers. Each is drawn into a box from -50 to 50, lit from above.</summary>
sealed partial class SpritePainter(Easel canvas, ArtFolder art)
{
    /// <summary>
    /// A word listed here hides a picture of the same name, in Paint as well as in Layer.Picture.
    /// Outlines are centred on the origin; plate and banner are wider than the box.
    /// </summary>
    public static readonly Dictionary<string, Action<SpritePainter, Layer>> Shapes = new()
    {
        ["disc"] = (painter, layer) => painter.Plaque(layer, "M0-48A48 48 0 1 1 0 48A48 48 0 1 1 0-48Z"),
        ["shield"] = (painter, layer) => painter.Plaque(layer, "M0-48C12-42 26-39 40-39V-4C40 22 22 39 0 48C-22 39-40 22-40-4V-39C-26-39-12-42 0-48Z"),
        ["hexagon"] = (painter, layer) => painter.Plaque(layer, "M0-48L42-24V24L0 48L-42 24V-24Z"),
        ["plate"] = (painter, layer) => painter.Plaque(layer, "M-62-46H62Q74-46 74-34V34Q74 46 62 46H-62Q-74 46-74 34V-34Q-74-46-62-46Z"),
        ["banner"] = (painter, layer) => painter.Plaque(layer, "M-148-34H148L128 0L148 34H-148L-128 0Z"),
        ["pack"] = (painter, layer) => painter.Plaque(layer, "M-28-47H28Q35-47 35-40V40Q35 47 28 47H-28Q-35 47-35 40V-40Q-35-47-28-47Z"),
        ["star"] = (painter, layer) => painter.Plaque(layer, "M0-44L15-17L46-11L24 12L28 43L0 29L-28 43L-24 12L-46-11L-15-17Z"),
        ["backdrop"] = (painter, layer) => painter.Backdrop(layer),
        ["frame"] = (painter, layer) => painter.Frame(layer),
        ["gem"] = (painter, layer) => painter.Gem(layer),
        ["chips"] = (painter, layer) => painter.Stack(layer, spots: true),
        ["coins"] = (painter, layer) => painter.Stack(layer, spots: false),
    };

    static readonly SKRect Box = new(-50, -50, 50, 50);
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public void Paint(Layer[] layers, SKRectI place)
    {
        foreach (var layer in layers)
        {
            canvas.Save();
            // Set before the canvas moves, since place is given in the coordinates that hold on
            // entry. It keeps wide shapes and shadows out of what lies beside the sprite.
            canvas.ClipRect(place);
            // The order matters: the offset comes before turn and size, so these do not alter it.
            // In a place 200 high a unit is 2 pixels, and x=10 moves a layer by 20 pixels even at
            // size=50.
            canvas.Translate(place.Left + place.Width / 2f, place.Top + place.Height / 2f);
            canvas.Scale(place.Height / 100f);
            canvas.Translate(layer.X, layer.Y);
            canvas.RotateDegrees(layer.Turn);
            canvas.Scale(layer.Size / 100);

            if (layer.Caption is { } caption)
                Caption(caption, layer);
            else if (Shapes.TryGetValue(layer.What, out var shape))
                shape(this, layer);
            else
                Picture(art.Image(layer.What), castsShadow: layer != layers[0]);
            canvas.Restore();
        }
    }

    void Picture(SKImage image, bool castsShadow)
    {
        // The first layer is the ground of the sprite and casts no shadow.
        using var paint = new Ink { IsAntialias = true, ImageFilter = castsShadow ? SKImageFilter.CreateDropShadow(0, 2, 2, 2, 0x6010042A) : null };
        // Keeps the proportions: a picture of 200 by 100 is drawn 100 by 50.
        canvas.DrawImage(image, Box.AspectFit(image.Info.Size), Smooth, paint);
    }

    void Caption(string text, Layer layer)
    {
        using var font = new SKFont(art.Typeface, 100);
        // Starting half the width to the left centres the text; its baseline lies 40 below the
        // middle.
        using var letters = font.GetTextPath(text, new SKPoint(-font.MeasureText(text) / 2, 40));
        // The letters painted next cover the inner half of this stroke, so a contour of 8 remains.
        canvas.DrawPath(letters, Stroke(Plain(0xE01A0838), 16));
        canvas.DrawPath(letters, Fill(Downwards(SKColors.White, layer.Color)));
    }

    static SKColor Shade(SKColor color, float amount)
    {
        // Positive amounts go towards white, others towards black: 100 becomes 177 at 0.5 and 50
        // at -0.5. The amount must stay between -1 and 1 for the result to fit a byte.
        byte Channel(byte value) => (byte)(amount > 0 ? value + (255 - value) * amount : value * (1 + amount));
        return new SKColor(Channel(color.Red), Channel(color.Green), Channel(color.Blue), color.Alpha);
    }

    static SKShader Plain(SKColor color) => SKShader.CreateColor(color);

    static SKShader Downwards(params SKColor[] colors) => SKShader.CreateLinearGradient(new(0, -50), new(0, 50), colors, SKShaderTileMode.Clamp);

    /// <summary>
    /// Mirror carries the sheen on beyond the box, which wide rims need.
    /// </summary>
    static SKShader Metal(SKColor color) => SKShader.CreateLinearGradient(new(-20, -50), new(20, 50),
        [Shade(color, 0.75f), color, Shade(color, -0.3f), Shade(color, 0.35f), Shade(color, -0.4f)], SKShaderTileMode.Mirror);

    static SKShader Lit(SKColor color, float radius) =>
        SKShader.CreateRadialGradient(new(0, -22), radius, [Shade(color, 0.35f), color, Shade(color, -0.55f)], [0, 0.45f, 1], SKShaderTileMode.Clamp);

    static Ink Fill(SKShader shader) => new() { IsAntialias = true, Shader = shader };

    static Ink Stroke(SKShader shader, float width) =>
        new() { IsAntialias = true, Shader = shader, IsStroke = true, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round };
}
