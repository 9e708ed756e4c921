namespace Vell.Rules;

/// <summary>Part of the format, but neither written nor applied.</summary>
public sealed class SliderData
{
    [JsonPropertyName("s")] public Axes RootScale { get; set; }
    [JsonPropertyName("d")] public Axes RootSizeDelta { get; set; }
    [JsonPropertyName("f")] public Axes FillAreaRect { get; set; }
    [JsonPropertyName("h")] public Axes HandleSlideAreaRect { get; set; }
}
