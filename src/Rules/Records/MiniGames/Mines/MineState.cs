namespace Vell.Rules;

public sealed class MineState
{
    [JsonPropertyName("t")] public MiniGamePayType PayType { get; set; }
    [JsonPropertyName("a")] public long PayAmount { get; set; }
    [JsonPropertyName("b")] public long Bet { get; set; }

    /// <summary>For each cell 0 closed, 1 diamond, 2 mine.</summary>
    [JsonPropertyName("o")] public int[] Opened { get; set; } = new int[25];

    [JsonPropertyName("l")] public int Level { get; set; }
    [JsonPropertyName("m")] public int Mine { get; set; }
    [JsonPropertyName("w")] public long Payout { get; set; }
    [JsonPropertyName("n")] public long NextPayout { get; set; }

    /// <summary>Revealed when the game is over; until then <see cref="Hash"/> vouches for it.</summary>
    [JsonPropertyName("s")] public string? Seed { get; set; }

    [JsonPropertyName("h")] public string Hash { get; set; } = "";
}
