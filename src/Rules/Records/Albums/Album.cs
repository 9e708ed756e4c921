/*
 * Defines the album that is on offer: its sets, rewards, exchange terms, optional event and
 * running period. What a player has collected is kept apart, in AlbumUser, whose 200 counts match
 * the 20 sets of 10 cards.
 */
namespace Vell.Rules;

/// <summary>The card album: 20 sets of 10 cards.</summary>
public sealed class Album
{
    [JsonPropertyName("id")] public string Id { get; set; } = "";
    [JsonPropertyName("n")] public string Name { get; set; } = "";
    [JsonPropertyName("r")] public long Reward { get; set; }
    [JsonPropertyName("m")] public string Image { get; set; } = "";
    [JsonPropertyName("s")] public List<AlbumSet> Sets { get; set; } = [];
    [JsonPropertyName("a")] public AlbumEvent? AlbumEvent { get; set; }

    /// <summary>The spare stars that each duplicate exchange costs.</summary>
    [JsonPropertyName("ep")] public int[] ExchangePrice { get; set; } = [];

    [JsonPropertyName("er")] public long[] ExchangeReward { get; set; } = [];
    [JsonPropertyName("t")] public long StartTime { get; set; }
    [JsonPropertyName("e")] public long EndTime { get; set; }

    /// <summary>
    /// Both ends count: with a start of 100 and an end of 200, the times 100 and 200 are active and
    /// 201 is not. The argument must be in the same unit as the two bounds.
    /// </summary>
    public bool IsActive(long time) => StartTime <= time && time <= EndTime;
}
