/*
 * Holds a mask's settings; ChannelWeights is zero in all four channels until set.
 */
namespace Vell.Rules;

public sealed class MaskData
{
    [JsonPropertyName("i")] public bool InvertMask { get; set; }
    [JsonPropertyName("o")] public bool InvertOutsides { get; set; }
    [JsonPropertyName("m")] public Channels ChannelWeights { get; set; }
}
