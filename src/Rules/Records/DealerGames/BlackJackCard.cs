namespace Vell.Rules;

/// <summary>A card dealt from the shoe. Seat -1 is the dealer, and "?" lies face down.</summary>
public sealed class BlackJackCard
{
    [JsonPropertyName("s")] public int SitNo { get; set; }

    /// <summary>1 for the second hand after a split.</summary>
    [JsonPropertyName("h")] public int Hand { get; set; }

    [JsonPropertyName("c")] public string Card { get; set; } = "";

    /// <summary>No new card: the hand's last one is turned up.</summary>
    [JsonPropertyName("l")] public bool IsLastOpen { get; set; }

    [JsonPropertyName("d")] public BlackJackDeckInfo? Deck { get; set; }
}
