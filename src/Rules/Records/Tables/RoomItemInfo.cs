namespace Vell.Rules;

/// <summary>One row of the table list.</summary>
public sealed class RoomItemInfo
{
    [JsonPropertyName("m")] public PokerMode Mode { get; set; }
    [JsonPropertyName("a")] public RoomAccessType AccessType { get; set; }
    [JsonPropertyName("i")] public int RoomId { get; set; }
    [JsonPropertyName("n")] public string Name { get; set; } = "";

    /// <summary>Small blind, big blind, minimum buy-in, maximum buy-in.</summary>
    [JsonPropertyName("s")] public long[] Stake { get; set; } = new long[4];

    [JsonPropertyName("f")] public string? Speed { get; set; }
    [JsonPropertyName("j")] public long JackpotAmount { get; set; }

    /// <summary>The share of each pot that goes into the jackpot; 0 or less when the table has none.</summary>
    [JsonPropertyName("r")] public double JackpotRatio { get; set; }

    [JsonPropertyName("o")] public OwnerInfo? OwnerInfo { get; set; }

    /// <summary>Seats filled, seat count, player count.</summary>
    [JsonPropertyName("p")] public int[] Players { get; set; } = new int[3];

    /// <summary>Automatic top-off, automatic re-buy, spectators off, private.</summary>
    [JsonPropertyName("t")] public bool[] IsTrue { get; set; } = new bool[4];

    /// <summary>The row is a mode's header, put in by the list itself.</summary>
    public bool isRoomListMarker { get; set; }

    public long SmallBlind => Stake[0];
    public long BigBlind => Stake[1];
    public long MinBuy => Stake[2];
    public long MaxBuy => Stake[3];
    public int SitsFilled => Players[0];
    public int MaxPlayers => Players[1];
    public int PlayerCount => Players[2];
    public bool IsAutoTopOff => IsTrue[0];
    public bool IsAutoReBuy => IsTrue[1];
    public bool IsSpectorOff => IsTrue[2];
    public bool IsPrivate => IsTrue[3];
    public string Stakes => Use.ToChipRange(SmallBlind, BigBlind);
    public string Buyin => Use.ToChipRange(MinBuy, MaxBuy);
}
