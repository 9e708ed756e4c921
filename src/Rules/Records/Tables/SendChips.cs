namespace Vell.Rules;

/// <summary>Chips sent from seat to seat; the sender pays the commission on top.</summary>
public sealed class SendChips
{
    [JsonPropertyName("f")] public int From { get; set; }
    [JsonPropertyName("t")] public int To { get; set; }
    [JsonPropertyName("c")] public long Chip { get; set; }
    [JsonPropertyName("m")] public long Comission { get; set; }
}
