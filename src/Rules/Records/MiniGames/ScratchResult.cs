namespace Vell.Rules;

public sealed class ScratchResult
{
    [JsonPropertyName("r")] public long Reward { get; set; }

    /// <summary>The amounts under the fields; none when the game was not paid for.</summary>
    [JsonPropertyName("v")] public long[]? Values { get; set; }
}
