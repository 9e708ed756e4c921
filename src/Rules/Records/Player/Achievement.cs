namespace Vell.Rules;

/// <summary>The three cases, and by achievement id its state and progress. Ten ids make a group.</summary>
public sealed class Achievement
{
    [JsonPropertyName("b")] public AchievementState Bronze { get; set; }
    [JsonPropertyName("s")] public AchievementState Silver { get; set; }
    [JsonPropertyName("g")] public AchievementState Gold { get; set; }
    [JsonPropertyName("st")] public AchievementState[] State { get; set; } = [];
    [JsonPropertyName("p")] public int[] Point { get; set; } = [];

    /// <summary>By group.</summary>
    public AchievementState[] Cases() => [Bronze, Silver, Gold];

    public void SetCase(int group, AchievementState state)
    {
        if (group == 0) Bronze = state;
        else if (group == 1) Silver = state;
        else Gold = state;
    }
}
