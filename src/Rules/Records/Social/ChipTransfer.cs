/*
 * Records one transfer with both players' names, pictures, flags and levels copied into the entry,
 * so a history row can be shown without looking either of them up.
 */
namespace Vell.Rules;

/// <summary>An entry of the transfer history; the members without "From" describe the recipient.</summary>
public sealed class ChipTransfer
{
    [JsonPropertyName("i")] public string Id { get; set; } = "";
    /// <summary>
    /// The sender's six members all have two-letter keys that begin with f; the single f further
    /// down is the recipient's level.
    /// </summary>
    [JsonPropertyName("fu")] public string FromUserId { get; set; } = "";
    [JsonPropertyName("fn")] public string FromUserName { get; set; } = "";
    [JsonPropertyName("fp")] public string FromPictureUrl { get; set; } = "";
    [JsonPropertyName("ff")] public string FromFlag { get; set; } = "";
    [JsonPropertyName("fc")] public long FromChip { get; set; }
    [JsonPropertyName("fl")] public int FromLevel { get; set; }
    [JsonPropertyName("ui")] public string UserId { get; set; } = "";
    [JsonPropertyName("u")] public string UserName { get; set; } = "";
    [JsonPropertyName("pu")] public string PictureUrl { get; set; } = "";
    /// <summary>
    /// The key p is the flag here and f the level, while in PlayerFriend p is the picture and f the
    /// flag. Both sides of the JSON rely on the keys, so do not copy them from one class to the
    /// other.
    /// </summary>
    [JsonPropertyName("p")] public string Flag { get; set; } = "";
    [JsonPropertyName("f")] public int Level { get; set; }
    [JsonPropertyName("t")] public long ToChip { get; set; }
    [JsonPropertyName("c")] public long Chip { get; set; }
    [JsonPropertyName("cm")] public long Commission { get; set; }
    [JsonPropertyName("cd")] public long CreatedDate { get; set; }
}
