/*
 * Pairs a seat number with that seat's seed, as one entry of SeedInfo.ClientSeed.
 */
namespace Vell.Rules;

public sealed class SeedClient
{
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("c")] public string Seed { get; set; } = "";
}
