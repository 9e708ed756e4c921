/*
 * Defines an event apart from any player's progress: its type, icons, settings, counting tables
 * and levels. PokerEventScheduleResponse pairs it with a UserEvent and picks the player's level
 * from its list, while BoxUserEvent reads its type and the repeat time of its settings.
 */
namespace Vell.Rules;

public sealed class PokerEvent
{
    [JsonPropertyName("i")] public string Id { get; set; } = "";
    [JsonPropertyName("n")] public string Name { get; set; } = "";
    [JsonPropertyName("o")] public string ProgressIcon { get; set; } = "";
    [JsonPropertyName("b")] public string LobbyButtonIcon { get; set; } = "";
    [JsonPropertyName("k")] public string CounterIcon { get; set; } = "";
    [JsonPropertyName("e")] public string EventIcon { get; set; } = "";
    [JsonPropertyName("t")] public PokerEventType Type { get; set; }
    [JsonPropertyName("c")] public EventConfig Config { get; set; } = new();
    /// <summary>
    /// May be null, unlike Config and Levels, which start as empty objects.
    /// </summary>
    [JsonPropertyName("r")] public EventRequirement? Requirement { get; set; }
    /// <summary>
    /// The count is also the length of the cycle: with 5 levels, a player's level 5 is number 0
    /// again. An empty list gives no current level.
    /// </summary>
    [JsonPropertyName("l")] public List<EventLevel> Levels { get; set; } = [];

    /// <summary>The content address of the event's screen.</summary>
    [JsonPropertyName("p")] public string Path { get; set; } = "";

    /// <summary>The offer shown inside the game.</summary>
    [JsonPropertyName("g")] public string? GameInOfferId { get; set; }

    [JsonPropertyName("u")] public string ProductId { get; set; } = "";
    [JsonPropertyName("ivlm")] public bool IsVipAndLeagueMultiplier { get; set; }
}
