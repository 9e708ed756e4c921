/*
 * Asks for one move in the album event. An action left unset is StartGame, whose value is 0.
 */
namespace Vell.Rules;

public sealed class AlbumEventRequest
{
    [JsonPropertyName("i")] public string? EventId { get; set; }
    [JsonPropertyName("a")] public AlbumEventAction ActionType { get; set; }
    [JsonPropertyName("b")] public int BoxIndex { get; set; }
}
