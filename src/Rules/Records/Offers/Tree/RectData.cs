namespace Vell.Rules;

/// <summary>Where an element lies. Anchors and offsets settle it; position and size say the same in other words.</summary>
public sealed class RectData
{
    [JsonPropertyName("a")] public Axes LPosition { get; set; }
    [JsonPropertyName("b")] public Axes LEuler { get; set; }
    [JsonPropertyName("c")] public Axes LScale { get; set; }
    [JsonPropertyName("d")] public Axes SizeDelta { get; set; }
    [JsonPropertyName("e")] public Axes MinAnc { get; set; }
    [JsonPropertyName("f")] public Axes MaxAnc { get; set; }
    [JsonPropertyName("g")] public Axes MinOffset { get; set; }
    [JsonPropertyName("h")] public Axes MaxOffset { get; set; }
    [JsonPropertyName("i")] public Axes AnchorPos { get; set; }
    [JsonPropertyName("j")] public Axes Pivot { get; set; }

    /// <summary>By its middle, counted from the parent's middle, y up.</summary>
    public static RectData Centred(float x, float y, float width, float height, float angle = 0) => new()
    {
        LPosition = new(x, y),
        LEuler = new(0, 0, angle),
        LScale = new(1, 1, 1),
        SizeDelta = new(width, height),
        MinAnc = new(0.5f, 0.5f),
        MaxAnc = new(0.5f, 0.5f),
        MinOffset = new(x - width / 2, y - height / 2),
        MaxOffset = new(x + width / 2, y + height / 2),
        AnchorPos = new(x, y),
        Pivot = new(0.5f, 0.5f),
    };
}
