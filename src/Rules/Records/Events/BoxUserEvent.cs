namespace Vell.Rules;

/// <summary>The player's state in the album event.</summary>
public sealed class BoxUserEvent
{
    [JsonPropertyName("r")] public SideProductModel Rewards { get; set; } = new();

    /// <summary>Unix seconds; 0 for never.</summary>
    [JsonPropertyName("p")] public long LastPlayTime { get; set; }

    [JsonPropertyName("s")] public BoxStatus State { get; set; }

    /// <summary>Whether the album event runs and the player has points, a free play or a game to finish.</summary>
    public bool IsCanPlay(IEnumerable<PokerEventScheduleResponse> events, long now)
    {
        if (events.FirstOrDefault(schedule => schedule.Event.Type == PokerEventType.AlbumEvent) is not { } album)
            return false;
        var isFree = LastPlayTime == 0 || LastPlayTime + album.Event.Config.RepeatTime < now;
        return isFree || album.UserEvent.Point > 0 || State is BoxStatus.Ready or BoxStatus.InProgress;
    }
}
