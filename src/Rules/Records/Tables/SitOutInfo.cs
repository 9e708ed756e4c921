/*
 * Names a seat and gives the filled-seat count with it.
 */
namespace Vell.Rules;

public sealed class SitOutInfo
{
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("f")] public int SitsFilled { get; set; }
}
