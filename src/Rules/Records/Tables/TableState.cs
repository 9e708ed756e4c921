namespace Vell.Rules;

/// <summary>A table as the player who joins finds it.</summary>
public sealed class TableState
{
    [JsonPropertyName("i")] public RoomInfo RoomInfo { get; set; } = new();

    /// <summary>The seat to act; below 0 for nobody.</summary>
    [JsonPropertyName("t")] public int Turn { get; set; }

    [JsonPropertyName("st")] public int Step { get; set; }
    [JsonPropertyName("d")] public int Dealer { get; set; }
    [JsonPropertyName("p")] public List<long> Pots { get; set; } = [];

    /// <summary>Chips bet in the current street.</summary>
    [JsonPropertyName("ps")] public long Pot { get; set; }

    /// <summary>The open table cards, comma-separated.</summary>
    [JsonPropertyName("c")] public string Cards { get; set; } = "";

    [JsonPropertyName("s")] public List<SitInfo> Sits { get; set; } = [];

    /// <summary>The spectators.</summary>
    [JsonPropertyName("sp")] public List<PlayerInfo> Specs { get; set; } = [];

    [JsonPropertyName("r")] public RaiseOptionInfo? CurrentPlayerRaiseOption { get; set; }

    /// <summary>The length of a turn, in milliseconds.</summary>
    [JsonPropertyName("tt")] public int TurnTimeOut { get; set; }

    /// <summary>Above 0 while a dealer game takes bets.</summary>
    [JsonPropertyName("tl")] public int TurnTimeLeft { get; set; }

    /// <summary>Seconds of the current turn that have passed.</summary>
    [JsonPropertyName("f")] public double TurnFillAmount { get; set; }

    [JsonPropertyName("b")] public PlayerMinBuyIn? PlayerBuyIn { get; set; }
    [JsonPropertyName("bp")] public BlindProgression? BlindProgression { get; set; }
    [JsonPropertyName("j")] public RoomJackpot? RoomJackpot { get; set; }

    /// <summary>Milliseconds until the player may start another vote.</summary>
    [JsonPropertyName("nv")] public long NextVote { get; set; }

    /// <summary>The tournament has begun.</summary>
    [JsonPropertyName("sg")] public bool IsStartGame { get; set; }

    [JsonPropertyName("pi")] public PrivateInfo? PrivateInfo { get; set; }
    [JsonPropertyName("o")] public OwnerInfo? OwnerInfo { get; set; }
    [JsonPropertyName("l")] public GameLogDto? Log { get; set; }

    /// <summary>The king's seat (-1 for none), beats, level, jackpot, and 1 when that jackpot has just been won.</summary>
    [JsonPropertyName("k")] public long[]? KingOfTable { get; set; }

    [JsonPropertyName("m")] public PayMultipliers? Multipliers { get; set; }
    [JsonPropertyName("sc")] public List<SpecialCards> SpecialCards { get; set; } = [];

    /// <summary>[1] is the hash of the table's next seed; in blackjack [0] and [1] belong to the previous and the current shoe.</summary>
    [JsonPropertyName("sh")] public string[] SeedHash { get; set; } = [];

    [JsonPropertyName("bj")] public BlackJackInfo? BlackJackInfo { get; set; }
    [JsonPropertyName("bi")] public BaccaratInfo? BaccaratInfo { get; set; }
    [JsonPropertyName("dt")] public DragonTigerInfo? DragonTigerInfo { get; set; }
    [JsonPropertyName("bc")] public BingoCard? BingoCard { get; set; }

    public bool IsTutorialTable { get; set; }
}
