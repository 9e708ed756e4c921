/*
 * Sets what a league demands and what it pays. League.Climb takes Target off the player's chips at
 * each promotion and carries the rest over; a Target of 0 ends the climb, as in the last league.
 */
namespace Vell.Rules;

/// <summary>A league's terms. Its ratios are the shares it adds to the reward they name.</summary>
public sealed class LeagueInfo
{
    /// <summary>
    /// Must equal the league's place in the list, counted from 0: League.Climb reads the current
    /// league by position but finds the next by Id + 1, and falls back to the list's last league
    /// when no such id exists.
    /// </summary>
    public int Id { get; set; }
    [JsonPropertyName("n")] public string Name { get; set; } = "";
    [JsonPropertyName("e")] public string Tier { get; set; } = "";
    [JsonPropertyName("r")] public long Reward { get; set; }

    /// <summary>Chips needed to move up.</summary>
    [JsonPropertyName("t")] public long Target { get; set; }

    /// <summary>Chips needed to stay; 0 when nobody is relegated.</summary>
    [JsonPropertyName("s")] public long SafeZone { get; set; }

    [JsonPropertyName("m")] public int MinId { get; set; }
    [JsonPropertyName("l")] public int GiftLimit { get; set; }
    [JsonPropertyName("b")] public long GiftBonus { get; set; }
    [JsonPropertyName("p")] public double Purchase { get; set; }
    [JsonPropertyName("ls")] public double LuckySpin { get; set; }
    [JsonPropertyName("vs")] public double VideoSeries { get; set; }
    [JsonPropertyName("d")] public double Daily { get; set; }
    [JsonPropertyName("lr")] public double LevelUp { get; set; }
    [JsonPropertyName("a")] public double Album { get; set; }
    [JsonPropertyName("ad")] public double AlbumDupi { get; set; }
    [JsonPropertyName("tr")] public double Ticket { get; set; }
    [JsonPropertyName("es")] public double EventSpin { get; set; }
    [JsonPropertyName("cb")] public long ChipBox { get; set; }

    public AlbumPackItem? AlbumPack { get; set; }

    /// <summary>
    /// Joins the two with a space, which stays at the end when Tier is empty.
    /// </summary>
    public string FullName() => $"{Name} {Tier}";
}
