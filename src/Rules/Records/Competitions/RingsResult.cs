/*
 * Flattens a player's profile and ring progress into one row, so that a board can be shown without
 * either source. RingsMainResult lists such rows for one ring group.
 */
namespace Vell.Rules;

/// <summary>A row of a ring board.</summary>
public sealed class RingsResult
{
    [JsonPropertyName("i")] public int Index { get; set; }
    [JsonPropertyName("u")] public string UserId { get; set; } = "";
    [JsonPropertyName("n")] public string UserName { get; set; } = "";
    [JsonPropertyName("l")] public int Level { get; set; }
    [JsonPropertyName("c")] public long ChipAmount { get; set; }
    [JsonPropertyName("p")] public string Picture { get; set; } = "";
    [JsonPropertyName("f")] public string Flag { get; set; } = "";
    [JsonPropertyName("r")] public int Ring { get; set; }
    [JsonPropertyName("g")] public RingPointType GroupId { get; set; }
    [JsonPropertyName("cp")] public long CurrentPoint { get; set; }
    /// <summary>
    /// The 5000 holds only until a value is set; Of replaces it with the ring's own target.
    /// </summary>
    [JsonPropertyName("ct")] public long TargetPoint { get; set; } = 5000;
    [JsonPropertyName("tc")] public long TotalWinChip { get; set; }
    [JsonPropertyName("tp")] public long TotalWinPoint { get; set; }

    /// <summary>
    /// Of leaves this false, so whoever needs the mark must set it afterwards.
    /// </summary>
    public bool isAddedCurrentUser { get; set; }

    /// <summary>
    /// Copies the figures as they stand, so later changes to the player or the ring don't reach the
    /// row. The rank is taken as given, and neither player nor ring is checked for null.
    /// </summary>
    public static RingsResult Of(CurrentUserInfo player, RingPoint ring, int rank) => new()
    {
        Index = rank,
        UserId = player.UserId,
        UserName = player.Username,
        Level = player.LevelInfo.Level,
        ChipAmount = player.Chip,
        Picture = player.PictureUrl,
        Flag = player.Flag,
        GroupId = ring.GroupId,
        Ring = ring.Ring,
        CurrentPoint = ring.CurrentPoint,
        TargetPoint = ring.TargetPoint,
        TotalWinChip = ring.TotalWinChip,
        TotalWinPoint = ring.TotalWinPoint,
    };
}
