/*
 * Carries a claim's outcome as JSON; Chip holds the key "c", so CurrentStage needs another, "cs".
 */
namespace Vell.Rules;

public sealed class ChallengeClaimResponse
{
    [JsonPropertyName("s")] public int Status { get; set; }
    [JsonPropertyName("c")] public long Chip { get; set; }
    [JsonPropertyName("t")] public int Ticket { get; set; }
    [JsonPropertyName("g")] public int Gold { get; set; }
    [JsonPropertyName("cs")] public int CurrentStage { get; set; }
}
