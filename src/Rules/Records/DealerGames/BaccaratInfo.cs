/*
 * Carries both baccarat hands and the shoe, and works out the points from the cards at each read,
 * so they follow any change to the lists.
 */
namespace Vell.Rules;

public sealed class BaccaratInfo
{
    [JsonPropertyName("p")] public List<Card> Player { get; set; } = [];
    [JsonPropertyName("b")] public List<Card> Banker { get; set; } = [];
    [JsonPropertyName("i")] public BlackJackDeckInfo DeckInfo { get; set; } = new();

    public int PlayerValue => Value(Player);
    public int BankerValue => Value(Banker);

    /// <summary>
    /// Ranks 1 to 9 count as themselves and any other as 0, and only the last digit of the sum
    /// stays: 7 and 8 make 15, so 5. An empty hand gives 0.
    /// </summary>
    public static int Value(IEnumerable<Card> cards) => cards.Sum(card => card.Rank1 is >= 1 and <= 9 ? card.Rank1 : 0) % 10;
}
