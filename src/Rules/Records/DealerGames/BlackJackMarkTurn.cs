namespace Vell.Rules;

public sealed class BlackJackMarkTurn
{
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("h")] public int Hand { get; set; }

    /// <summary>[0] doubling is allowed, [1] splitting is.</summary>
    [JsonPropertyName("b")] public bool[] Buttons { get; set; } = new bool[4];

    /// <summary>[0] the double is a free bet, [1] the split is.</summary>
    [JsonPropertyName("f")] public bool[] IsFree { get; set; } = new bool[2];

    [JsonPropertyName("t")] public int TimeOut { get; set; }
}
