using System.Globalization;

namespace Vell.Stage;

/// <summary>
/// The markup of <see cref="RichText"/>, and what its names stand for. Tags: b, i, u, s, br, uppercase, noparse, color=name|#hex (or just #hex),
/// size=28|+4|70%, gradient=name, font=name material=glow, link=id, cspace=2|0.1em (for the whole text), sprite=number, sprite name=gold color=#hex.
/// </summary>
public static class Markup
{
    /// <summary>Colour names that differ from those of the web, or that it lacks.</summary>
    public static Dictionary<string, Color> ColorNames { get; } = new(StringComparer.OrdinalIgnoreCase)
    {
        ["green"] = Color.FromRgb(0x5B, 0xE3, 0x6B),
        ["red"] = Color.FromRgb(0xFF, 0x5A, 0x66),
        ["yellow"] = Color.FromRgb(0xFF, 0xDC, 0x4A),
        ["grey"] = Color.FromRgb(0xA0, 0xA0, 0xA0),
    };

    public static Dictionary<string, IBrush> Gradients { get; } = [];
    public static Dictionary<string, FontFamily> Fonts { get; } = [];
    public static Dictionary<string, Color> Glows { get; } = [];

    /// <summary>The names of the sprites that a text may ask for by number.</summary>
    public static Dictionary<int, string> SpriteNumbers { get; } = [];

    /// <summary>Whose capital letters are used.</summary>
    public static CultureInfo Culture { get; set; } = CultureInfo.InvariantCulture;

    /// <summary>Makes text from outside show as it is written. The result needs no noparse tags around it.</summary>
    public static string Literal(string? text) => text?.Replace("<", "<noparse><</noparse>") ?? "";

    /// <summary>A name for the middle of a sentence: literal, and without a say in the direction of the words around it.</summary>
    public static string Isolated(string? name) => $"\u2068{Literal(name)}\u2069";

    /// <summary>The words that a markup shows, without tags and sprites.</summary>
    public static string Plain(string? markup) => Parse(markup).Text.Replace(MarkupParser.SpriteMark, "");

    public static MarkupText Parse(string? markup) => new MarkupParser(markup ?? "").Parse();
}
