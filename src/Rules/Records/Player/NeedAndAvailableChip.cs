namespace Vell.Rules;

/// <summary>Why chips, or gold, did not suffice.</summary>
public sealed class NeedAndAvailableChip
{
    [JsonPropertyName("a")] public long AvailableChip { get; set; }
    [JsonPropertyName("n")] public long NeedChip { get; set; }
}
