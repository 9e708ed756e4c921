namespace Vell.Rules;

public sealed class PlayerUpdateChipInfo
{
    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("c")] public long ChipAmount { get; set; }
}
