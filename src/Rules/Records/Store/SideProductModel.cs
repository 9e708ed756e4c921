/*
 * Holds many kinds of reward side by side, where a SideProduct has one Model chosen by its type. A
 * reward that is left out stays 0, null or an empty list.
 */
namespace Vell.Rules;

/// <summary>A bundle of rewards.</summary>
public sealed class SideProductModel
{
    [JsonPropertyName("a")] public AlbumPackItem? AlbumPack { get; set; }
    [JsonPropertyName("c")] public long Chip { get; set; }
    [JsonPropertyName("g")] public int Gold { get; set; }
    /// <summary>
    /// Starts at 0, not 1. In ProductValues a multiplier is a share on top of the base, so 0 adds
    /// nothing there and 0.5 adds half.
    /// </summary>
    [JsonPropertyName("m")] public double Multiplier { get; set; }
    [JsonPropertyName("v")] public int VipPoint { get; set; }
    [JsonPropertyName("f")] public int FreeSpin { get; set; }
    [JsonPropertyName("b")] public List<Booster> Boost { get; set; } = [];
    [JsonPropertyName("j")] public List<int> Emojis { get; set; } = [];
    [JsonPropertyName("l")] public int EmojiCollectableCount { get; set; }

    /// <summary>Turns of the chip box.</summary>
    [JsonPropertyName("s")] public int ChipBox { get; set; }

    [JsonPropertyName("p")] public string? ProfileItemId { get; set; }
    [JsonPropertyName("e")] public long EventPoint { get; set; }
    [JsonPropertyName("t")] public int Factor { get; set; }
}
