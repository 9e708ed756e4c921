/*
 * Turns one written layer of a sprite into a record that the painter can use. Parse takes the
 * first word as What and folds the other words over it through With, so options may come in any
 * sequence and a repeated one overrides the earlier. What is then read in three ways: in double
 * quotes it is a caption, as a key of SpritePainter.Shapes a shape, and otherwise the name of a
 * picture.
 */
using SkiaSharp;

namespace Vell.ContentTool;

/// <summary>One picture, shape or caption of a sprite. Places and sizes are hundredths of the sprite's height, counted from its middle, y down.</summary>
sealed record Layer(string What)
{
    public float Size { get; init; } = 100;
    public float X { get; init; }
    public float Y { get; init; }
    public float Turn { get; init; }
    public int Count { get; init; } = 1;
    public SKColor Color { get; init; } = SKColors.White;
    public SKColor Rim { get; init; } = 0xFFF2B838;

    /// <summary>A picture that fills the shape.</summary>
    public string? Fill { get; init; }

    /// <summary>
    /// Needs both quotes, so a lone one is no caption. Parse splits at spaces, so a caption read by
    /// it holds none.
    /// </summary>
    public string? Caption => What is ['"', .. var text, '"'] ? text : null;
    public string? Picture => Caption is null && !SpritePainter.Shapes.ContainsKey(What) ? What : Fill;

    /// <summary>Reads "what option=value ...".</summary>
    /// <exception cref="FormatException" />
    public static Layer Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return words.Length == 0 ? throw new FormatException("a layer is empty") : words.Skip(1).Aggregate(new Layer(words[0]), With);
    }

    /// <summary>
    /// A word must split into exactly two halves: "x=1=2" or a bare "x" is refused, and so is a
    /// colour that does not parse.
    /// </summary>
    static Layer With(Layer layer, string option) => option.Split('=') switch
    {
        ["size", var value] => layer with { Size = float.Parse(value) },
        ["x", var value] => layer with { X = float.Parse(value) },
        ["y", var value] => layer with { Y = float.Parse(value) },
        ["turn", var value] => layer with { Turn = float.Parse(value) },
        ["count", var value] => layer with { Count = int.Parse(value) },
        ["color", var value] when SKColor.TryParse(value, out var color) => layer with { Color = color },
        ["rim", var value] when SKColor.TryParse(value, out var color) => layer with { Rim = color },
        ["fill", var value] => layer with { Fill = value },
        _ => throw new FormatException($"\"{option}\" is not understood"),
    };
}
