/*
 * Draws a card from a short text whose last character is the suit and whose start is the rank.
 * Paint works from back to front: shadow and glow first, then a clip to the rounded body, then
 * paper, then Face, Joker or the back, and the edge last. Sizes mostly follow from the width, so a
 * card keeps its proportions. The suit paths are shared by all cards, while inks and fonts are
 * made and disposed within each painting.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>A card with a large index, readable at any size: Of="Ah", "Tc", a joker "Xs"; a back for anything else.</summary>
public class PlayingCard() : Painting(hasClearEdges: true)
{
    public static readonly StyledProperty<string?> OfProperty = AvaloniaProperty.Register<PlayingCard, string?>(nameof(Of));
    public static readonly StyledProperty<bool> LitProperty = AvaloniaProperty.Register<PlayingCard, bool>(nameof(Lit));
    public static readonly StyledProperty<SpecialCard?> MetalProperty = AvaloniaProperty.Register<PlayingCard, SpecialCard?>(nameof(Metal));

    /// <summary>The radius of the corners, as a share of the width.</summary>
    internal const float Roundness = 0.09f;

    /// <summary>
    /// Each path is centred near the origin and about 100 units high, which is why Pip divides its
    /// size by 100. The keys also decide which letters Paint accepts as suits. Drawing must not
    /// alter or dispose these paths.
    /// </summary>
    internal static readonly Dictionary<char, SKPath> Suits = new()
    {
        ['s'] = SKPath.ParseSvgPathData("M0,-50C10,-33 46,-9 46,14C46,29 35,37 24,37C14,37 7,32 4,25C5,37 9,45 19,50L-19,50"
            + "C-9,45 -5,37 -4,25C-7,32 -14,37 -24,37C-35,37 -46,29 -46,14C-46,-9 -10,-33 0,-50Z"),
        ['h'] = SKPath.ParseSvgPathData("M0,48C-10,33 -47,8 -47,-18C-47,-36 -34,-45 -22,-45C-11,-45 -4,-38 0,-28"
            + "C4,-38 11,-45 22,-45C34,-45 47,-36 47,-18C47,8 10,33 0,48Z"),
        ['d'] = SKPath.ParseSvgPathData("M0,-52C8,-33 23,-14 39,0C23,14 8,33 0,52C-8,33 -23,14 -39,0C-23,-14 -8,-33 0,-52Z"),
        ['c'] = SKPath.ParseSvgPathData("M0,-50A23,23 0 0 1 18,-12C20,-9 16,-6 12,-3C16,-5 18,-9 25,-9A23,23 0 1 1 4,20C5,36 9,45 19,50L-19,50"
            + "C-9,45 -5,36 -4,20A23,23 0 1 1 -25,-9C-18,-9 -16,-5 -12,-3C-16,-6 -20,-9 -18,-12A23,23 0 0 1 0,-50Z"),
    };

    public string? Of { get => GetValue(OfProperty); set => SetValue(OfProperty, value); }
    /// <summary>A gold glow round the cards of the winning hand.</summary>
    public bool Lit { get => GetValue(LitProperty); set => SetValue(LitProperty, value); }
    /// <summary>A special card is made of metal instead of paper.</summary>
    public SpecialCard? Metal { get => GetValue(MetalProperty); set => SetValue(MetalProperty, value); }

    // No wider than needed: clear margins make a turned card slow.
    protected override double Bleed => Lit ? 26 : Bounds.Width * 0.14;
    /// <summary>
    /// Holds each property that Paint reads: "Ah", unlit and without metal, gives "AhFalse".
    /// </summary>
    protected override string Subject => $"{Of}{Lit}{Metal}";

    /// <summary>The sheen of its paper, from one corner to the other.</summary>
    internal static uint[] PaperOf(SpecialCard? metal) => metal switch
    {
        SpecialCard.Bronze => [0xFFFFE0C0, 0xFFE09A60, 0xFFFAD0A8, 0xFFC87C44, 0xFFE8A874],
        SpecialCard.Silver => [0xFFFFFFFF, 0xFFB4C0D6, 0xFFF2F7FF, 0xFF98A6C2, 0xFFD4DDEE],
        SpecialCard.Gold => [0xFFFFF9D2, 0xFFFFCB3C, 0xFFFFF0A0, 0xFFEEA41E, 0xFFFFD95E],
        _ => [0xFFFFFFFF, 0xFFF7F5F0, 0xFFE3DFE6],
    };

    protected override void Paint(Easel canvas, float width, float height)
    {
        float radius = width * Roundness, drop = width * 0.04f;
        var body = SKRect.Create(width, height);
        // The shadow has to come before the clip below, which would cut it off outside the card.
        using (var shadow = Paints.Fill(0x90000018).Blurred(drop)) canvas.DrawRoundRect(0, drop, width, height, radius, radius, shadow);
        if (Lit)
        {
            // The radius grows by as much as the rectangle, which keeps the corners concentric.
            // The paper later covers the middle, leaving a gold rim 4 wide with the glow around
            // it.
            using (var glow = Paints.Fill(0xFFFFC53A).Blurred(8)) canvas.DrawRoundRect(SKRect.Inflate(body, 5, 5), radius + 5, radius + 5, glow);
            using var rim = Paints.Down(-4, height + 4, Paints.Gold);
            canvas.DrawRoundRect(SKRect.Inflate(body, 4, 4), radius + 4, radius + 4, rim);
        }
        using var shape = new SKRoundRect(body, radius);
        canvas.ClipRoundRect(shape);
        using (var paper = Paints.Along(default, new SKPoint(width * 0.6f, height), PaperOf(Metal))) canvas.DrawPaint(paper);
        // The joker is tested first, or "Xs" would become a face of rank X. "Tc" gives the rank
        // "10" and "Ah" gives "A". Null, a single character or an unknown suit matches neither
        // pattern and shows the back.
        switch (Of)
        {
            case ['X', var suit]: Joker(canvas, width, height, suit); break;
            case [_, .., var suit] when Suits.ContainsKey(suit): Face(canvas, width, height, Of[0] == 'T' ? "10" : Of[..^1], suit); break;
            default: canvas.DrawImage(Artwork.CardBack, body, Paints.Smooth); break;
        }
        // The clip is still in force, so only the inner half of this line, 1 wide, can be seen.
        using var edge = Paints.Line(0x50302848, 2);
        canvas.DrawRoundRect(shape, edge);
    }

    static bool IsRed(char suit) => suit is 'h' or 'd';

    static Ink InkOf(char suit) => Paints.Fill(IsRed(suit) ? 0xFFCE1434 : 0xFF191C30);

    static void Face(Easel canvas, float width, float height, string rank, char suit)
    {
        // A rank of two characters is squeezed to 0.8 of its width to fit the same column as the
        // others.
        using var font = new SKFont(Artwork.Typeface("RobotoCondensed_700Bold"), width * 0.52f) { ScaleX = rank.Length > 1 ? 0.8f : 1 };
        using (var ink = InkOf(suit)) canvas.DrawText(rank, width * 0.265f, height * 0.325f, SKTextAlign.Center, font, ink);
        // The gradient runs from -50 to 50 in the units of the suit path. It is scaled along with
        // the canvas, so the small and the large pip each show its full range.
        using var enamel = IsRed(suit) ? Paints.Down(-50, 50, 0xFFF0304A, 0xFFA80C28) : Paints.Down(-50, 50, 0xFF3A3F5C, 0xFF0D0F1E);
        Pip(width * 0.265f, height * 0.47f, width * 0.26f);
        Pip(width * 0.64f, height * 0.72f, width * 0.58f);

        void Pip(float x, float y, float size)
        {
            // Save and Restore keep the shift and scale of one pip from reaching the next. Moving
            // before scaling keeps x and y in units of the card.
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(size / 100);
            canvas.DrawPath(Suits[suit], enamel);
            canvas.Restore();
        }
    }

    /// <summary>
    /// The suit only chooses the colour of the word: red for h and d, dark for any other letter.
    /// </summary>
    static void Joker(Easel canvas, float width, float height, char suit)
    {
        using var font = new SKFont(Artwork.Typeface("RobotoCondensed_900Black"), width * 0.29f);
        using (var ink = InkOf(suit)) canvas.DrawText("JOKER", width / 2, height * 0.24f, SKTextAlign.Center, font, ink);
        canvas.DrawImage(Artwork.SkiaPicture("🤡"), SKRect.Create(width * 0.07f, height * 0.3f, width * 0.86f, width * 0.86f), Paints.Smooth);
    }
}
