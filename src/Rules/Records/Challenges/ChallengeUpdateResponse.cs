namespace Vell.Rules;

public sealed class ChallengeUpdateResponse
{
    [JsonPropertyName("c")] public ChallengeInfo ChallengeInfo { get; set; } = new();
    [JsonPropertyName("r")] public RushInfo? Rush { get; set; }

    /// <summary>The challenges that made progress, each in the form of <see cref="Challenge.ToArry"/>.</summary>
    [JsonPropertyName("u")] public List<long[]> Updates { get; set; } = [];
}
