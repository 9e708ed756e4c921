namespace Vell.Rules;

public sealed class SpinPokerRequest
{
    [JsonPropertyName("t")] public MiniGamePayType PayType { get; set; }
    [JsonPropertyName("a")] public long PayAmount { get; set; }

    /// <summary>The last line played, 0 to 8.</summary>
    [JsonPropertyName("l")] public int Line { get; set; }
}
