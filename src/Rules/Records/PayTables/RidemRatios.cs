/*
 * Holds the ridem ratios with presets for the tables and the specials.
 */
namespace Vell.Rules;

public sealed class RidemRatios
{
    [JsonPropertyName("b1")] public int[] Ante { get; set; } = [0, 1, 2, 3, 5, 8, 11, 50, 200, 1000];
    /// <summary>
    /// Seven entries, while Ante and Lucy6 have ten, so an index of 7 or more fits those but
    /// overruns this one.
    /// </summary>
    [JsonPropertyName("l3")] public int[] Lucy3 { get; set; } = [0, 1, 3, 6, 30, 40, 50];
    [JsonPropertyName("l6")] public int[] Lucy6 { get; set; } = [0, 0, 0, 7, 10, 15, 20, 100, 200, 1000];
    [JsonPropertyName("s1")] public int Special1 { get; set; } = 7;
    [JsonPropertyName("s2")] public int Special2 { get; set; } = 4;
    [JsonPropertyName("s3")] public int Special3 { get; set; } = 6;
}
