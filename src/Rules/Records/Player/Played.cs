namespace Vell.Rules;

/// <summary>A player's statistics.</summary>
public sealed class Played
{
    [JsonPropertyName("b")] public long[] TimePlayedProfitBigPotBigJackRefBonus { get; set; } = new long[6];
    [JsonPropertyName("s")] public long[] FavoriteStake { get; set; } = new long[12];
    [JsonPropertyName("w")] public long[] WinLoseFoldRaised { get; set; } = new long[4];
    [JsonPropertyName("cl")] public long ChipLevel { get; set; }
    [JsonPropertyName("pa")] public long PlayArena { get; set; }
    [JsonPropertyName("wa")] public long WinArena { get; set; }
    [JsonPropertyName("ps")] public long PlaySpin { get; set; }
    [JsonPropertyName("ws")] public long WinSpin { get; set; }
    [JsonPropertyName("h")] public PlayedInfo Holdem { get; set; } = new();
    [JsonPropertyName("o")] public PlayedInfo Omaha { get; set; } = new();
    [JsonPropertyName("t")] public PlayedInfo Trio { get; set; } = new();
    [JsonPropertyName("u")] public PlayedInfo Ultimate { get; set; } = new();
    [JsonPropertyName("c")] public PlayedInfo CasinoHoldem { get; set; } = new();
    [JsonPropertyName("cs")] public PlayedInfo CaribbeanStud { get; set; } = new();
    [JsonPropertyName("ch")] public PlayedInfo CaribbeanHoldem { get; set; } = new();
    [JsonPropertyName("wc")] public PlayedInfo WildCardStud { get; set; } = new();
    [JsonPropertyName("h3")] public PlayedInfo Holdem357 { get; set; } = new();
    [JsonPropertyName("dt")] public PlayedInfo DragonTiger { get; set; } = new();
    [JsonPropertyName("br")] public PlayedInfo Baccarat { get; set; } = new();
    [JsonPropertyName("hb")] public PlayedInfo HoldemBonus { get; set; } = new();
    [JsonPropertyName("r")] public PlayedInfo Ridem { get; set; } = new();
    [JsonPropertyName("f")] public PlayedInfo HighCardFlush { get; set; } = new();
    [JsonPropertyName("bj")] public PlayedInfo BlackJack { get; set; } = new();
    [JsonPropertyName("p")] public List<Profit> Profit { get; set; } = [];
}
