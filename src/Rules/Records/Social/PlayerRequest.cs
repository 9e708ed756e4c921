/*
 * Carries one entry whose Type decides how the other values are to be read, along with flags that
 * follow its handling.
 */
namespace Vell.Rules;

/// <summary>An inbox entry or a friendship request.</summary>
public sealed class PlayerRequest
{
    [JsonPropertyName("i")] public string Id { get; set; } = "";
    [JsonPropertyName("t")] public PlayerRequestType Type { get; set; }
    [JsonPropertyName("c")] public long Chip { get; set; }

    /// <summary>For a promotion, the league reached.</summary>
    [JsonPropertyName("x")] public int Index { get; set; }

    /// <summary>
    /// Null when the entry comes with no player, so test it before reading a name or picture.
    /// </summary>
    [JsonPropertyName("u")] public PlayerRequestUser? User { get; set; }

    /// <summary>
    /// From here on the members have no short keys; the flags start false and Earnings null.
    /// </summary>
    public bool friendReqIgnored { get; set; }
    public bool IsAccept { get; set; }
    public bool IsFailed { get; set; }
    public bool IsProcessing { get; set; }
    public Earnings? Earnings { get; set; }
}
