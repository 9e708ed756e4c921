/*
 * Describes one tournament winner: who it is, with level, picture and flag, and what was won.
 * Chips, ring points and ring count are separate figures, none worked out from another here.
 */
namespace Vell.Rules;

public sealed class ArenaWinnerDto
{
    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("n")] public string Username { get; set; } = "";
    [JsonPropertyName("g")] public int GroupId { get; set; }
    [JsonPropertyName("c")] public long WinChip { get; set; }
    [JsonPropertyName("wp")] public long WinRingPoint { get; set; }
    [JsonPropertyName("wc")] public long WinRingCount { get; set; }
    [JsonPropertyName("l")] public int Level { get; set; }
    /// <summary>
    /// A path that begins with "/" needs EndPoints.Zelbrit before it.
    /// </summary>
    [JsonPropertyName("p")] public string PictureUrl { get; set; } = "";
    [JsonPropertyName("f")] public string Flag { get; set; } = "";
}
