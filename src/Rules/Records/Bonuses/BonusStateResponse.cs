namespace Vell.Rules;

/// <summary>All that the player may claim or waits for. Times are seconds still to wait.</summary>
public sealed class BonusStateResponse
{
    [JsonPropertyName("b")] public long LuckyTime { get; set; }
    [JsonPropertyName("lvc")] public long LuckyVideoCount { get; set; }

    /// <summary>Chips that a video would add to the last daily bonus; the next three likewise.</summary>
    [JsonPropertyName("dv")] public long DailyVideo { get; set; }

    [JsonPropertyName("tv")] public long TicketVideo { get; set; }
    [JsonPropertyName("ev")] public long ExchangeVideo { get; set; }
    [JsonPropertyName("lv")] public long LevelUpVideo { get; set; }
    [JsonPropertyName("s")] public int Streak { get; set; }
    [JsonPropertyName("vr")] public int VideoRemaining { get; set; }

    /// <summary>Videos watched in the current series of ten.</summary>
    [JsonPropertyName("vs")] public int VideoStreak { get; set; }

    [JsonPropertyName("nv")] public int NextVideoTime { get; set; }

    /// <summary>Until the seasonal bonus.</summary>
    [JsonPropertyName("ns")] public long NextSpecialTime { get; set; }

    [JsonPropertyName("ca")] public int CollectableAchievement { get; set; }
    [JsonPropertyName("gl")] public int GiftLimit { get; set; }
    [JsonPropertyName("gcl")] public int GiftCollected { get; set; }
    [JsonPropertyName("gc")] public int GiftsCount { get; set; }
    [JsonPropertyName("bc")] public int BonusCount { get; set; }
    [JsonPropertyName("ic")] public int InvitesCount { get; set; }

    /// <summary>The referrer's id; "-" for none.</summary>
    [JsonPropertyName("ri")] public string RefId { get; set; } = "";

    [JsonPropertyName("c")] public BonusResponse ComeBackBonus { get; set; } = new();
    [JsonPropertyName("d")] public long Daily { get; set; }
    [JsonPropertyName("dc")] public int DailyCurrent { get; set; }

    /// <summary>The season that ended. A state without one must say null: a missing key leaves this empty result to be shown.</summary>
    [JsonPropertyName("lr")] public LeagueResult? LeagueResult { get; set; } = new();

    [JsonPropertyName("e")] public int EndOfDay { get; set; }
    [JsonPropertyName("rw")] public bool ShowReview { get; set; }
    [JsonPropertyName("t")] public int Ticket { get; set; }
    [JsonPropertyName("cb")] public long CashBank { get; set; }
    [JsonPropertyName("rc")] public long RefAvailableChip { get; set; }

    /// <summary>Multi-pack purchases so far.</summary>
    [JsonPropertyName("p")] public int PurchaseMultiSpecial { get; set; }

    /// <summary>The product id of the last of them.</summary>
    [JsonPropertyName("lms")] public string? LastPurchaseMultiSpecial { get; set; }

    /// <summary>Cards owned, by <see cref="SpecialCard"/>.</summary>
    [JsonPropertyName("sci")] public long[] SpecialCardInfo { get; set; } = new long[3];

    [JsonPropertyName("msi")] public LastMiniSpinDto LastMiniSpin { get; set; } = new();
    [JsonPropertyName("tw")] public TrioWheel TrioWheel { get; set; } = new();
    [JsonPropertyName("gs")] public GoldenWheel GoldenSpin { get; set; } = new();
    [JsonPropertyName("lsp")] public LastSpinPoker LastSpinPoker { get; set; } = new();
    [JsonPropertyName("lvr")] public int LuckyVideoRemaining { get; set; }
    [JsonPropertyName("gb")] public int GoldBingo { get; set; }

    /// <summary>Until the next free bingo card.</summary>
    [JsonPropertyName("fb")] public int FreeBingo { get; set; }

    [JsonPropertyName("se")] public List<SpecialEventItem> SpecialEvents { get; set; } = [];
    [JsonPropertyName("a")] public AlbumUser? Album { get; set; } = new();

    /// <summary>Mega spins of the wheel that were won, an entry a prize.</summary>
    [JsonPropertyName("f")] public List<int> FreeSpin { get; set; } = [];

    /// <summary>Until table bingo ends.</summary>
    [JsonPropertyName("bi")] public long Bingo { get; set; }

    [JsonPropertyName("ts")] public List<UserTutorial> UserTutorials { get; set; } = [];
    [JsonPropertyName("o")] public List<OfferScheduleResult> Offers { get; set; } = [];
    [JsonPropertyName("l")] public SpecialLotteryPacket? LotteryPacket { get; set; }
    [JsonPropertyName("es")] public List<PokerEventScheduleResponse> Events { get; set; } = [];
    [JsonPropertyName("snp")] public NotificationPopupStatus ShowNotificationPopup { get; set; }

    /// <summary>The lobby has queued this state's start-up popups.</summary>
    public bool BonusesDealt { get; set; }

    /// <summary>The state came from the server.</summary>
    public bool IsReady { get; set; }

    public SpecialLotteryPacket SpecialLotteryPacket => LotteryPacket ?? new();

    public bool IsLuckyNotification() => LuckyTime < 1;

    /// <summary>Bingo is on, or it is over and the player has yet to finish this card.</summary>
    public bool IsBingoActive(BingoCard? card) => Bingo >= 1 || card?.State is BingoCardState.InProgress or BingoCardState.Complete;
}
