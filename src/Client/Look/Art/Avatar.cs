/*
 * Paints a round portrait: a gold rim, a coloured wall chosen from the text of Face, and the
 * picture of that face standing on the lower edge. Paint asks Artwork for the picture and Outline
 * for the part of it that is really filled, then scales and places the picture by that part. Wall,
 * figure and the shade at the foot are clipped to the disc, and the thin edge is drawn after the
 * clip ends.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>A player's face on a lit disc in a gold rim; any picture works: Face="👩🏽‍🚀".</summary>
public class Avatar : Painting
{
    public static readonly StyledProperty<string> FaceProperty = AvaloniaProperty.Register<Avatar, string>(nameof(Face), "🙂");

    public static readonly StyledProperty<IImage?> SourceProperty = AvaloniaProperty.Register<Avatar, IImage?>(nameof(Source));
    public IImage? Source { get => GetValue(SourceProperty); set => SetValue(SourceProperty, value); }
    static readonly (uint Light, uint Deep)[] Walls =
        [(0xFF8FD3FF, 0xFF1C4FB4), (0xFFFFB8DC, 0xFFA82478), (0xFFFFDD8A, 0xFFC9600C), (0xFFA6F0B6, 0xFF0F7A42), (0xFFCDB4FF, 0xFF5427AE), (0xFFFFAC9C, 0xFFAE2626), (0xFF9CEFEC, 0xFF0B6F82)];

    public string Face { get => GetValue(FaceProperty); set => SetValue(FaceProperty, value); }

    protected override string Subject => Face;

    protected override void Paint(SKCanvas canvas, float width, float height)
    {
        float r = width / 2, inner = r * 0.93f;
        using (var rim = new SKPaint { IsAntialias = true, Shader = SKShader.CreateLinearGradient(new(0, 0), new(width * 0.5f, height), Array.ConvertAll(Paints.Gold, c => new SKColor(c)), SKShaderTileMode.Clamp) })
            canvas.DrawCircle(r, r, r, rim);
        canvas.Save();
        using var disc = new SKPath();
        disc.AddCircle(r, r, inner);
        canvas.ClipPath(disc, antialias: true);
        // The same text gives the same wall. "A" gives 5 * 7 + 65 = 100, and 100 % 7 = 2 picks the
        // third pair. The remainder by 9973 keeps the sum from overflowing. AvatarDisc.WallFor has
        // the same formula and colours, so change both together.
        var (light, deep) = Walls[Face.Aggregate(5, (sum, letter) => (sum * 7 + letter) % 9973) % Walls.Length];
        using (var wall = Paints.Pool(r, r * 0.55f, r * 1.5f, 1, light, deep)) canvas.DrawPaint(wall);

        // The figure stands on the lower edge, as large as its own outline allows.
        var picture = Artwork.SkiaPicture(Face);
        var body = Outline(picture);
        var scale = Math.Min(inner * 1.78f / body.Height, inner * 1.72f / body.Width);
        // Puts the middle of the body on the disc's axis and its bottom 3% of the inner radius
        // below the disc, so that the clip cuts it without a gap.
        var place = SKRect.Create(r - body.MidX * scale, r + inner * 1.03f - body.Bottom * scale, picture.Width * scale, picture.Height * scale);
        canvas.DrawImage(picture, place, Paints.Smooth);
        using (var foot = Paints.Down(height * 0.75f, height, 0x00000000, 0x50140A30)) canvas.DrawPaint(foot);
        canvas.Restore();
        using var edge = Paints.Line(0xA0502C00, 1.2f);
        canvas.DrawCircle(r, r, inner, edge);
    }

    /// <summary>
    /// Finds the box around all pixels with an alpha above 100, so faint edges do not count. The
    /// box starts inside out, which lets the first such pixel set all four sides.
    /// </summary>
    static SKRectI Outline(SKImage picture)
    {
        using var bitmap = SKBitmap.FromImage(picture);
        var box = new SKRectI(bitmap.Width, bitmap.Height, 0, 0);
        for (var y = 0; y < bitmap.Height; y++)
        for (var x = 0; x < bitmap.Width; x++)
            if (bitmap.GetPixel(x, y).Alpha > 100)
                box = new SKRectI(Math.Min(box.Left, x), Math.Min(box.Top, y), Math.Max(box.Right, x), Math.Max(box.Bottom, y));
        return box;
    }
}
