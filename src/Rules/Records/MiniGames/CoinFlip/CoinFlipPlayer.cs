/*
 * Describes one side of a CoinFlipDto, its Left or its Right. Each side has a seed of its own,
 * beside the Seed and Hash of the game.
 */
namespace Vell.Rules;

public sealed class CoinFlipPlayer
{
    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("n")] public string Username { get; set; } = "";
    [JsonPropertyName("p")] public string Picture { get; set; } = "";
    [JsonPropertyName("f")] public string Flag { get; set; } = "";
    [JsonPropertyName("s")] public string Seed { get; set; } = "";

    /// <summary>Above 0 on the winning side.</summary>
    [JsonPropertyName("w")] public long Win { get; set; }
}
