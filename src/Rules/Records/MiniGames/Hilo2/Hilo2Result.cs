namespace Vell.Rules;

/// <summary>One run.</summary>
public sealed class Hilo2Result
{
    [JsonPropertyName("t")] public MiniGamePayType PayType { get; set; }
    [JsonPropertyName("a")] public long PayAmount { get; set; }
    [JsonPropertyName("b")] public long Bet { get; set; }

    /// <summary>Revealed when the run is over; until then <see cref="Hash"/> vouches for it.</summary>
    [JsonPropertyName("s")] public string? Seed { get; set; }

    [JsonPropertyName("h")] public string Hash { get; set; } = "";

    /// <summary>Right guesses so far.</summary>
    [JsonPropertyName("l")] public int Level { get; set; }

    [JsonPropertyName("c")] public List<Hilo2Selected> Cards { get; set; } = [];
    [JsonPropertyName("p")] public long Payout { get; set; }
    [JsonPropertyName("n")] public long NextPayout { get; set; }
}
