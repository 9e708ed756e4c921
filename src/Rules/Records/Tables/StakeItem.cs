/*
 * Describes one stake level for JSON and derives its texts from Stake, which is read by position.
 * A Stake shorter than four entries gives 0 for what is missing instead of throwing.
 */
namespace Vell.Rules;

/// <summary>One stake level of a game mode.</summary>
public sealed class StakeItem
{
    [JsonPropertyName("e")] public bool Enable { get; set; }
    [JsonPropertyName("g")] public int GroupId { get; set; }

    /// <summary>Small blind, big blind, minimum buy-in, maximum buy-in.</summary>
    [JsonPropertyName("s")] public long[] Stake { get; set; } = new long[4];

    [JsonPropertyName("p")] public int Players { get; set; }

    /// <summary>The seat counts on offer.</summary>
    [JsonPropertyName("x")] public int[] MaxPlayers { get; set; } = [];

    [JsonPropertyName("t")] public double TaxRatio { get; set; }
    /// <summary>
    /// Stays 0.1 when the JSON leaves it out; an explicit 0 is kept.
    /// </summary>
    [JsonPropertyName("jr")] public double JackpotRatio { get; set; } = 0.1;
    [JsonPropertyName("scr")] public int SpecialCardRatio { get; set; }
    [JsonPropertyName("sct")] public SpecialCard SpecialCardType { get; set; }
    [JsonPropertyName("ie")] public bool IsElite { get; set; }

    public bool HyperJoinAllowed { get; set; } = true;

    public long MinBuy => Stake.ElementAtOrDefault(2);
    /// <summary>
    /// Blinds of 500 and 1000 give "500 / 1K"; equal ones give a single amount.
    /// </summary>
    public string Stakes => Use.ToChipRange(Stake.ElementAtOrDefault(0), Stake.ElementAtOrDefault(1));
    public string Buyin => Use.ToChipRange(MinBuy, Stake.ElementAtOrDefault(3));
}
