/*
 * Describes one animation of an element: AnimationType says what changes, targetType which part of
 * the element, and the endValue properties hold the goal in several forms, such as a number, a
 * vector, a colour or a text.
 */
namespace Vell.Rules;

public sealed class TweenAnimData
{
    /// <summary>
    /// Names for some easeType numbers; others can still arrive, as easeType is a plain int.
    /// </summary>
    public const int InOutSine = 4, OutQuad = 6, OutBack = 27, CustomEase = 37;

    [JsonPropertyName("i")] public TweenKind AnimationType { get; set; }
    /// <summary>
    /// JSON without this key leaves OutQuad, 6; a 0 in the JSON replaces it.
    /// </summary>
    [JsonPropertyName("j")] public int easeType { get; set; } = OutQuad;

    /// <summary>0 starts over, 1 goes back and forth, 2 goes on from where it ended.</summary>
    [JsonPropertyName("k")] public int loopType { get; set; }

    /// <summary>
    /// Stays 1 when the key is missing, not the 0 that an int would otherwise have.
    /// </summary>
    [JsonPropertyName("l")] public int loops { get; set; } = 1;
    [JsonPropertyName("p")] public float duration { get; set; }
    [JsonPropertyName("m")] public float delay { get; set; }
    [JsonPropertyName("n")] public bool isFrom { get; set; }

    /// <summary>For <see cref="CustomEase"/>: a list of points, x the time and y the value.</summary>
    [JsonPropertyName("o")] public object? easeCurve { get; set; }

    [JsonPropertyName("a")] public float endValueFloat { get; set; }
    [JsonPropertyName("v")] public Axes endValueV3 { get; set; }
    [JsonPropertyName("c")] public Axes endValueV2 { get; set; }
    /// <summary>
    /// Opaque white unless sent; the struct's own default would be zero in alpha too.
    /// </summary>
    [JsonPropertyName("d")] public Channels endValueColor { get; set; } = new(1, 1, 1, 1);
    [JsonPropertyName("e")] public string endValueString { get; set; } = "";
    [JsonPropertyName("f")] public TreeRectangle endValueRect { get; set; }
    [JsonPropertyName("g")] public bool useTargetAsV3 { get; set; }
    [JsonPropertyName("h")] public string endValueTransformName { get; set; } = "";
    [JsonPropertyName("r")] public TweenTarget targetType { get; set; }
}
