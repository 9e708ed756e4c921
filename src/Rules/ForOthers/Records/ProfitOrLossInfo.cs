/*
 * Carries one signed amount per seat, with room for gain and loss.
 */
namespace Vell.Rules;

public sealed class ProfitOrLossInfo
{
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("p")] public long ProfitOrLoss { get; set; }
}
