namespace Vell.Rules;

/// <summary>A refusal of the game server.</summary>
public sealed class ErrorInfo
{
    [JsonPropertyName("c")] public ErrorMessageCode ErrorMessageCode { get; set; }

    /// <summary>Depends on the code: the chips or gold needed, the players who block a seat, the seconds of a kick, or the ban.</summary>
    [JsonPropertyName("o")] public object? Data { get; set; }
}
