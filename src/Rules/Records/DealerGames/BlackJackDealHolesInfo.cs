namespace Vell.Rules;

/// <summary>One hand of the opening deal. Seat -1 is the dealer, and "?" lies face down.</summary>
public sealed class BlackJackDealHolesInfo
{
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("c")] public string[] Cards { get; set; } = [];
}
