namespace Vell.Rules;

/// <summary>One hand of the hand history.</summary>
public sealed class GameLogDto
{
    [JsonPropertyName("i")] public string Id { get; set; } = "";
    [JsonPropertyName("r")] public int RoundIndex { get; set; }

    /// <summary>The rank of the dealer's hand.</summary>
    [JsonPropertyName("h")] public int HandId { get; set; }

    /// <summary>0 before the flop, 1 flop, 2 turn, 3 river, 4 finished.</summary>
    [JsonPropertyName("p")] public int Step { get; set; }

    [JsonPropertyName("t")] public PokerMode Type { get; set; }
    [JsonPropertyName("c")] public string Cards { get; set; } = "";
    [JsonPropertyName("d")] public string DealerCards { get; set; } = "";
    [JsonPropertyName("s")] public List<LogSitDto> Sits { get; set; } = [];
    [JsonPropertyName("ss")] public int[] SortedSits { get; set; } = [];

    /// <summary>The table's seed, revealed after the hand.</summary>
    [JsonPropertyName("rs")] public string? Seed { get; set; }

    /// <summary>All cards were turned up, so the shuffle can be checked.</summary>
    [JsonPropertyName("a")] public bool IsAllinWar { get; set; }

    [JsonPropertyName("x")] public int MaxPlayers { get; set; }

    /// <summary>The street that the history panel shows.</summary>
    public int SelectedStep { get; set; }

    /// <summary>The keys of the texts that stood at the bet spots of the round's table.</summary>
    [JsonIgnore] public string?[] SpotNames { get; set; } = [];

    /// <summary>The seats in dealing order, -1 for the dealer. None when the client was not there for the deal.</summary>
    [JsonIgnore] public List<int>? DealtSits { get; set; }

    /// <summary>What the client had heard before the deal: the hash of <see cref="Seed"/> must be among them.</summary>
    [JsonIgnore] public string[] SeedHashes { get; set; } = [];

    /// <summary>Who watched the round begin, and the seeds that he had sent by then: his revealed one must be among them.</summary>
    [JsonIgnore] public (string UserId, string[] Seeds)? Sent { get; set; }
}
