namespace Vell.Rules;

/// <summary>The description of one table.</summary>
public sealed class RoomInfo
{
    /// <summary>A tournament of this size spins for its prize, and the winner takes all.</summary>
    public const int SpinSeats = 3;

    /// <summary>The stake group within the mode; higher groups play for more.</summary>
    [JsonPropertyName("g")] public int GroupId { get; set; }

    [JsonPropertyName("i")] public int RoomId { get; set; }
    [JsonPropertyName("n")] public string Name { get; set; } = "";

    /// <summary>Small blind, big blind, minimum buy-in, maximum buy-in.</summary>
    [JsonPropertyName("s")] public long[] Stake { get; set; } = new long[4];

    [JsonPropertyName("p")] public int MaxPlayers { get; set; }

    /// <summary>Seated players needed before a hand starts.</summary>
    [JsonPropertyName("sp")] public int StartPlayers { get; set; }

    [JsonPropertyName("c")] public string? Speed { get; set; }
    [JsonPropertyName("t")] public PokerMode Mode { get; set; }
    [JsonPropertyName("a")] public RoomAccessType AccessType { get; set; }

    /// <summary>A player created the table.</summary>
    [JsonPropertyName("ip")] public bool IsPrivate { get; set; }

    [JsonPropertyName("to")] public bool IsAutoTopOff { get; set; }
    [JsonPropertyName("rb")] public bool IsAutoReBuy { get; set; }
    [JsonPropertyName("so")] public bool IsSpectorOff { get; set; }

    /// <summary>The betting time of a dealer game, in seconds.</summary>
    [JsonPropertyName("tto")] public int TurnTimeOut { get; set; }

    [JsonPropertyName("o")] public string? OwnerUserId { get; set; }

    public long SmallBlind => Stake.ElementAtOrDefault(0);
    public long BigBlind => Stake.ElementAtOrDefault(1);
    public long MinBuy => Stake.ElementAtOrDefault(2);
    public long MaxBuy => Stake.ElementAtOrDefault(3);
    public bool IsSecure => IsPrivate && AccessType == RoomAccessType.Private;
    public bool IsInvite => IsPrivate && AccessType == RoomAccessType.Invite;
    public bool IsVip => IsPrivate && AccessType == RoomAccessType.Vip;
    public bool IsArenaOrJump => IsTournament;
    public bool IsTournament => Mode == PokerMode.SitNGo;
}
