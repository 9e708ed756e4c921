/*
 * Carries the opening deal, one entry for each hand, with the shoe, which may be null.
 */
namespace Vell.Rules;

public sealed class BlackJackDealHoles
{
    [JsonPropertyName("s")] public List<BlackJackDealHolesInfo> Sits { get; set; } = [];
    [JsonPropertyName("d")] public BlackJackDeckInfo? Deck { get; set; }
}
