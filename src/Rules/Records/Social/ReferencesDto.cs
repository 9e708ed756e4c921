/*
 * Serves ReferencesResult both as the single referrer and as the rows of the list, and
 * ReferralsClaimResponse as RefPlayer.
 */
namespace Vell.Rules;

/// <summary>A referring or referred player.</summary>
public sealed class ReferencesDto
{
    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("n")] public string Username { get; set; } = "";

    /// <summary>Chips already collected from this referral.</summary>
    [JsonPropertyName("c")] public long ChipAmount { get; set; }

    [JsonPropertyName("tc")] public long TotalAmount { get; set; }
    /// <summary>
    /// Carried as its own number: nothing here derives it from TotalAmount and ChipAmount, so
    /// whoever fills the row must set all three.
    /// </summary>
    [JsonPropertyName("ac")] public long AvailableAmount { get; set; }
    [JsonPropertyName("l")] public int Level { get; set; }
    [JsonPropertyName("p")] public string PictureUrl { get; set; } = "";
    [JsonPropertyName("f")] public string Flag { get; set; } = "";
    [JsonPropertyName("o")] public PlayerOnline PlayerOnline { get; set; } = new();
    [JsonPropertyName("r")] public bool IsRemoved { get; set; }

    /// <summary>An empty row that pads the list.</summary>
    public bool isFakeItem { get; set; }

    /// <summary>
    /// Not computed from the PlayerOnline property: it stays Offline, the member numbered 0, until
    /// it is set, for instance from PlayerOnline.StatusFrom.
    /// </summary>
    public PlayerOnline.OnlineStatus onlineStatus { get; set; }
}
