namespace Vell.Rules;

/// <summary>A blackjack table as the player who joins finds it.</summary>
public sealed class BlackJackInfo
{
    [JsonPropertyName("d")] public string DealerHand { get; set; } = "";
    [JsonPropertyName("i")] public BlackJackDeckInfo DeckInfo { get; set; } = new();
    [JsonPropertyName("t")] public BlackJackMarkTurn? Turn { get; set; }
    [JsonPropertyName("s")] public List<BlackJackSitCard> Sits { get; set; } = [];
}
