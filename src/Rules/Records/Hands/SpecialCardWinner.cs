/*
 * Names a seat that won by special cards: one grade, but possibly several card values.
 */
namespace Vell.Rules;

public sealed class SpecialCardWinner
{
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("t")] public SpecialCard Type { get; set; }
    [JsonPropertyName("v")] public string[] Values { get; set; } = [];
}
