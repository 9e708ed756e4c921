using SkiaSharp;

namespace Vell.Client;

/// <summary>A card with a large index, readable at any size: Of="Ah", "10c"; a back when empty.</summary>
public class PlayingCard : Painting
{
    public static readonly StyledProperty<string?> OfProperty = AvaloniaProperty.Register<PlayingCard, string?>(nameof(Of));
    public static readonly StyledProperty<bool> LitProperty = AvaloniaProperty.Register<PlayingCard, bool>(nameof(Lit));

    internal static readonly Dictionary<char, SKPath> Suits = new()
    {
        ['s'] = SKPath.ParseSvgPathData("M0,-50C10,-33 46,-9 46,14C46,29 35,37 24,37C14,37 7,32 4,25C5,37 9,45 19,50L-19,50C-9,45 -5,37 -4,25C-7,32 -14,37 -24,37C-35,37 -46,29 -46,14C-46,-9 -10,-33 0,-50Z"),
        ['h'] = SKPath.ParseSvgPathData("M0,48C-10,33 -47,8 -47,-18C-47,-36 -34,-45 -22,-45C-11,-45 -4,-38 0,-28C4,-38 11,-45 22,-45C34,-45 47,-36 47,-18C47,8 10,33 0,48Z"),
        ['d'] = SKPath.ParseSvgPathData("M0,-52C8,-33 23,-14 39,0C23,14 8,33 0,52C-8,33 -23,14 -39,0C-23,-14 -8,-33 0,-52Z"),
        ['c'] = SKPath.ParseSvgPathData("M0,-50A23,23 0 0 1 18,-12C20,-9 16,-6 12,-3C16,-5 18,-9 25,-9A23,23 0 1 1 4,20C5,36 9,45 19,50L-19,50C-9,45 -5,36 -4,20A23,23 0 1 1 -25,-9C-18,-9 -16,-5 -12,-3C-16,-6 -20,-9 -18,-12A23,23 0 0 1 0,-50Z"),
    };

    public string? Of { get => GetValue(OfProperty); set => SetValue(OfProperty, value); }
    /// <summary>A gold glow round the cards of the winning hand.</summary>
    public bool Lit { get => GetValue(LitProperty); set => SetValue(LitProperty, value); }

    protected override double Bleed => 24;
    protected override string Subject => Of + Lit;

    protected override void Paint(SKCanvas canvas, float width, float height)
    {
        var radius = width * 0.09f;
        var body = SKRect.Create(width, height);
        using (var shadow = Paints.Fill(0x90000018).Blurred(width * 0.05f)) canvas.DrawRoundRect(SKRect.Create(0, width * 0.05f, width, height), radius, radius, shadow);
        if (Lit)
        {
            using (var glow = Paints.Fill(0xFFFFC53A).Blurred(9)) canvas.DrawRoundRect(SKRect.Inflate(body, 5, 5), radius + 5, radius + 5, glow);
            using var rim = Paints.Down(-4, height + 4, Paints.Gold);
            canvas.DrawRoundRect(SKRect.Inflate(body, 4, 4), radius + 4, radius + 4, rim);
        }
        using (var paper = Paints.Down(0, height, 0xFFFFFFFF, 0xFFF7F5F0, 0xFFE3DFE6)) canvas.DrawRoundRect(body, radius, radius, paper);
        if (string.IsNullOrEmpty(Of)) Back(canvas, body, radius);
        else Face(canvas, width, height, Of[..^1], Of[^1]);
        using var edge = Paints.Line(0x50302848, 1);
        canvas.DrawRoundRect(SKRect.Inflate(body, -0.5f, -0.5f), radius, radius, edge);
    }

    static void Face(SKCanvas canvas, float width, float height, string rank, char suit)
    {
        (uint top, uint bottom) = suit is 'h' or 'd' ? (0xFFF0304A, 0xFFA80C28) : (0xFF3A3F5C, 0xFF0D0F1E);
        using var ink = Paints.Down(-50, 50, top, bottom);
        void Pip(float x, float y, float size)
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(size / 100);
            canvas.DrawPath(Suits[suit], ink);
            canvas.Restore();
        }
        using var font = new SKFont(Artwork.Typeface("RobotoCondensed_700Bold"), width * 0.52f) { Edging = SKFontEdging.SubpixelAntialias };
        if (rank.Length > 1) font.ScaleX = 0.8f;
        using var text = Paints.Fill(suit is 'h' or 'd' ? 0xFFCE1434 : 0xFF191C30);
        canvas.DrawText(rank, width * 0.265f, height * 0.325f, SKTextAlign.Center, font, text);
        Pip(width * 0.265f, height * 0.47f, width * 0.26f);
        Pip(width * 0.64f, height * 0.72f, width * 0.58f);
    }

    static void Back(SKCanvas canvas, SKRect body, float radius)
    {
        var picture = Artwork.CardBack;
        using var shape = new SKPath();
        shape.AddRoundRect(body, radius, radius);
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        canvas.DrawImage(picture, body, Paints.Smooth);
        canvas.Restore();
    }
}
