namespace Vell.Rules;

public sealed class BlackJackSitCard
{
    [JsonPropertyName("s")] public int SitNo { get; set; }

    /// <summary>The cards of the seat's two hands, each comma-separated.</summary>
    [JsonPropertyName("h")] public string?[] Hand { get; set; } = new string?[2];
}
