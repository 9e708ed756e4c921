using System.Collections.Concurrent;
using SkiaSharp;

namespace Vell.Client;

/// <summary>The lit disc in a gold rim of an <see cref="Avatar"/>, with or without a figure on it.</summary>
class AvatarDisc : Painting
{
    /// <summary>The share of the width that lies inside the rim.</summary>
    public const float Inner = 0.93f;

    public static readonly StyledProperty<string?> FigureProperty = AvaloniaProperty.Register<AvatarDisc, string?>(nameof(Figure));
    public static readonly StyledProperty<int> WallProperty = AvaloniaProperty.Register<AvatarDisc, int>(nameof(Wall));

    static readonly (uint Light, uint Deep)[] Walls =
    [
        (0xFF8FD3FF, 0xFF1C4FB4), (0xFFFFB8DC, 0xFFA82478), (0xFFFFDD8A, 0xFFC9600C), (0xFFA6F0B6, 0xFF0F7A42),
        (0xFFCDB4FF, 0xFF5427AE), (0xFFFFAC9C, 0xFFAE2626), (0xFF9CEFEC, 0xFF0B6F82),
    ];

    /// <summary>What a figure covers of its picture.</summary>
    static readonly ConcurrentDictionary<string, SKRectI> Bodies = [];

    public string? Figure { get => GetValue(FigureProperty); set => SetValue(FigureProperty, value); }
    public int Wall { get => GetValue(WallProperty); set => SetValue(WallProperty, value); }

    protected override string Subject => Wall + Figure;

    /// <summary>A face has the same colour behind it wherever it is shown.</summary>
    public static int WallFor(string face) => face.Aggregate(5, (sum, letter) => (sum * 7 + letter) % 9973) % Walls.Length;

    protected override void Paint(Easel canvas, float width, float height)
    {
        float radius = width / 2, inner = radius * Inner;
        using (var rim = Paints.Along(default, new SKPoint(radius, height), Paints.Gold)) canvas.DrawCircle(radius, radius, radius, rim);
        using var disc = new SKPath();
        disc.AddCircle(radius, radius, inner);
        canvas.ClipPath(disc);
        using (var wall = Paints.Pool(radius, radius * 0.55f, radius * 1.5f, 1, Walls[Wall].Light, Walls[Wall].Deep)) canvas.DrawPaint(wall);
        if (!string.IsNullOrEmpty(Figure))
        {
            // The figure stands on the lower edge, as large as its own outline allows.
            var picture = Artwork.SkiaPicture(Figure);
            var body = Bodies.GetOrAdd(Figure, _ => Outline(picture));
            var scale = Math.Min(inner * 1.78f / body.Height, inner * 1.72f / body.Width);
            var place = SKRect.Create(radius - body.MidX * scale, radius + inner * 1.03f - body.Bottom * scale, picture.Width * scale, picture.Height * scale);
            canvas.DrawImage(picture, place, Paints.Smooth);
        }
        using (var foot = Paints.Down(height * 0.75f, height, 0x00000000, 0x50140A30)) canvas.DrawPaint(foot);
        using var edge = Paints.Line(0xA0502C00, 2);
        canvas.DrawPath(disc, edge);
    }

    static SKRectI Outline(SKImage picture)
    {
        using var pixels = SKBitmap.FromImage(picture);
        var bytes = pixels.GetPixelSpan();
        var (width, height) = (picture.Width, picture.Height);
        var box = new SKRectI(width, height, 0, 0);
        for (var i = 0; i < width * height; i++)
        {
            if (bytes[4 * i + 3] <= 100) continue;
            var (y, x) = Math.DivRem(i, width);
            box = new SKRectI(Math.Min(box.Left, x), Math.Min(box.Top, y), Math.Max(box.Right, x), y);
        }
        return box;
    }
}
