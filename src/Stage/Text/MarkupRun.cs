namespace Vell.Stage;

/// <summary>Characters of one style, or one sprite (tinted by <see cref="Color"/>). What is null is taken from the label.</summary>
public sealed record MarkupRun(int Start, int Length)
{
    public bool Bold { get; init; }
    public bool Italic { get; init; }
    public bool Underline { get; init; }
    public bool Strike { get; init; }
    public Color? Color { get; init; }
    public MarkupSize? Size { get; init; }
    public string? Gradient { get; init; }
    public string? Font { get; init; }
    public string? Glow { get; init; }
    public string? Link { get; init; }
    public string? Sprite { get; init; }
}
