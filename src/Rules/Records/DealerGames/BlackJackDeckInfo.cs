namespace Vell.Rules;

/// <summary>The shoe of blackjack, baccarat and dragon tiger.</summary>
public sealed class BlackJackDeckInfo
{
    [JsonPropertyName("c")] public int Count { get; set; }

    /// <summary>The position of the cut card.</summary>
    [JsonPropertyName("t")] public int Cut { get; set; }

    /// <summary>Cards dealt so far.</summary>
    [JsonPropertyName("n")] public int Current { get; set; }
}
