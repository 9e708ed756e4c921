namespace Vell.Rules;

public sealed class JackpotConfig
{
    [JsonPropertyName("t")] public GlobalJackpot Trio { get; set; } = new();
    [JsonPropertyName("h")] public GlobalJackpot Holdem { get; set; } = new();
    [JsonPropertyName("u")] public GlobalJackpot Ultimate { get; set; } = new();
    [JsonPropertyName("b")] public GlobalJackpot BlackJack { get; set; } = new();
    [JsonPropertyName("s")] public GlobalJackpot HoldemBonus { get; set; } = new();
    [JsonPropertyName("f")] public GlobalJackpot HighCardFlush { get; set; } = new();
}
