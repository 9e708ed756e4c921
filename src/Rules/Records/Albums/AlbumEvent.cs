/*
 * Lists the event's own cards and what completing them can bring: chips, a profile item and a card
 * pack. The player's side is kept in AlbumUser, as EventItems and EventState.
 */
namespace Vell.Rules;

/// <summary>The extra collection of the album event.</summary>
public sealed class AlbumEvent
{
    [JsonPropertyName("c")] public long RewardChip { get; set; }
    [JsonPropertyName("p")] public int RewardProfileItem { get; set; }
    /// <summary>
    /// Null when the event gives no pack.
    /// </summary>
    [JsonPropertyName("a")] public AlbumPackItem? RewardAlbumPack { get; set; }
    [JsonPropertyName("m")] public string Image { get; set; } = "";
    [JsonPropertyName("i")] public List<AlbumItem> Items { get; set; } = [];
}
