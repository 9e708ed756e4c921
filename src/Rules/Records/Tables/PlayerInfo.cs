/*
 * Carries what a table shows of a player: identity, rank, chips and connection; IsSit separates
 * the seated from the watching.
 */
namespace Vell.Rules;

/// <summary>A player at a table, seated or watching.</summary>
public sealed class PlayerInfo
{
    [JsonPropertyName("i")] public string Id { get; set; } = "";
    [JsonPropertyName("n")] public string Name { get; set; } = "";
    [JsonPropertyName("l")] public int Level { get; set; }
    [JsonPropertyName("p")] public string Picture { get; set; } = "";
    [JsonPropertyName("f")] public string Flag { get; set; } = "";
    [JsonPropertyName("li")] public int LeagueId { get; set; }
    [JsonPropertyName("ca")] public long ChipAmount { get; set; }
    /// <summary>
    /// A remaining time and not an end moment, so it grows stale from when it was written and has
    /// to be counted down by the reader.
    /// </summary>
    [JsonPropertyName("cb")] public long ChatBannedTimeLeft { get; set; }
    [JsonPropertyName("v")] public int VipLevel { get; set; }
    [JsonPropertyName("d")] public bool IsDisconnect { get; set; }

    /// <summary>The profile item worn; 0 for none.</summary>
    [JsonPropertyName("it")] public int ItemType { get; set; }

    [JsonPropertyName("iv")] public bool IsBlueTick { get; set; }

    /// <summary>
    /// Starts false, so a player counts as watching until this is set; it has no short key.
    /// </summary>
    public bool IsSit { get; set; }
}
