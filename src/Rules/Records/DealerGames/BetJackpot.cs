namespace Vell.Rules;

/// <summary>A round's contributions to the jackpot.</summary>
public sealed class BetJackpot
{
    /// <summary>For each seat its number, the chips put in, its chips afterwards and the player's balance afterwards.</summary>
    [JsonPropertyName("b")] public List<long[]> Bet { get; set; } = [];

    [JsonPropertyName("j")] public long Jackpot { get; set; }
}
