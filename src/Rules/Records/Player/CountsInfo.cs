/*
 * Holds the online counts and derives the lobby's from them.
 */
namespace Vell.Rules;

/// <summary>Who is online, and where.</summary>
public sealed class CountsInfo
{
    [JsonPropertyName("c")] public Dictionary<int, int[]> Counts { get; set; } = [];
    [JsonPropertyName("a")] public Dictionary<int, int> ActiveScreen { get; set; } = [];
    [JsonPropertyName("s")] public int Connections { get; set; }
    [JsonPropertyName("p")] public int Players { get; set; }

    /// <summary>
    /// With 50 players and counts of [10, 5] and [3], 32 are left for the lobby.
    /// </summary>
    public int LobbyCount => Players - Counts.Values.Sum(seated => seated.Sum());
}
