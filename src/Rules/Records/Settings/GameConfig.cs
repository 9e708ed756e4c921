namespace Vell.Rules;

public sealed class GameConfig
{
    [JsonPropertyName("t")] public Times Times { get; set; } = new();
    [JsonPropertyName("l")] public Limits Limits { get; set; } = new();
    [JsonPropertyName("g")] public Targets Targets { get; set; } = new();
    [JsonPropertyName("r")] public Rewards Rewards { get; set; } = new();
    [JsonPropertyName("o")] public Ratios Ratios { get; set; } = new();
    [JsonPropertyName("p")] public Rush Rush { get; set; } = new();
    [JsonPropertyName("c")] public bool ProfileChipTransfer { get; set; }
    [JsonPropertyName("i")] public bool IsSitRichActive { get; set; }

    /// <summary>The entry on which the lobby's game list first stops.</summary>
    [JsonPropertyName("f")] public int FirstModeIndex { get; set; } = 1;
}
