namespace Vell.Rules;

public sealed class ChallengeInfo
{
    [JsonPropertyName("r")] public RushInfo Rush { get; set; } = new();

    /// <summary>Seconds until the challenges are renewed.</summary>
    [JsonPropertyName("t")] public long TimeLeft { get; set; }

    [JsonPropertyName("e")] public long Expire { get; set; }

    /// <summary>Each in the form of <see cref="Challenge.ToArry"/>.</summary>
    [JsonPropertyName("c")] public List<long[]> Challenges { get; set; } = [];

    public List<Challenge> Unpack() => [.. (Challenges ?? []).Where(row => row.Length >= Challenge.Length).Select(row => new Challenge(row))];
}
