namespace Vell.Rules;

/// <summary>The signed-in player.</summary>
public sealed class CurrentUserInfo
{
    /// <summary>Chips or gold were set to another amount.</summary>
    public event Action? AmountChanged;

    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("n")] public string Username { get; set; } = "";
    [JsonPropertyName("c")] public long Chip { get; set => SetAmount(ref field, value); }
    [JsonPropertyName("g")] public long Gold { get; set => SetAmount(ref field, value); }
    [JsonPropertyName("fc")] public int FriendsCount { get; set; }
    [JsonPropertyName("l")] public LevelInfo LevelInfo { get; set; } = new();
    [JsonPropertyName("p")] public string PictureUrl { get; set; } = "";
    [JsonPropertyName("fp")] public string? FacebookPicture { get; set; }
    [JsonPropertyName("up")] public string? UploadPicture { get; set; }
    [JsonPropertyName("v")] public VipInfo VipInfo { get; set; } = new();
    [JsonPropertyName("lg")] public League League { get; set; } = new();
    [JsonPropertyName("f")] public string Flag { get; set; } = "";
    [JsonPropertyName("cbtl")] public long ChatBannedTimeLeft { get; set; }
    [JsonPropertyName("cbrg")] public int ChatBanendReActiveGold { get; set; }
    [JsonPropertyName("vk")] public bool IsVoteKickBanend { get; set; }
    [JsonPropertyName("r")] public List<RingPoint> Rings { get; set; } = [];
    [JsonPropertyName("it")] public int Item { get; set; }

    /// <summary>The client seeds of fair dealing: this hand's and the next one's.</summary>
    [JsonPropertyName("s")] public string[] Seed { get; set; } = [];

    /// <summary>What the client has asked for as its next seed: the last that the server confirmed, and any sent since.</summary>
    [JsonIgnore] public string[] SentSeeds { get => field ?? [.. Seed.Skip(1)]; set; }

    [JsonPropertyName("bs")] public Boost Boost { get; set; } = new();
    [JsonPropertyName("cb")] public ChipBox ChipBox { get; set; } = new();

    /// <summary>Seconds played, hands played, profit, biggest pot, biggest jackpot, referral bonus.</summary>
    [JsonPropertyName("b")] public long[] TimePlayedProfitBigPotBigJackRefBonus { get; set; } = new long[6];

    [JsonPropertyName("z")] public List<UserEmoji> EmojiList { get; set; } = [];
    [JsonPropertyName("iv")] public bool IsBlueTick { get; set; }

    public double Spending => VipInfo.CurrentPoint / 100;

    /// <summary>The progress in a ring group, begun now if there was none.</summary>
    public RingPoint GetRing(RingPointType group)
    {
        if (Rings.Find(ring => ring.GroupId == group) is { } known) return known;
        Rings.Add(new() { GroupId = group });
        return Rings[^1];
    }

    /// <summary>The extra shares of the player's VIP level and league: the nearest entries, or none where the settings hold none.</summary>
    public (VipConfig Vip, LeagueInfo League) Benefit(GameSettings settings) =>
        (Nearest(settings.Vip, VipInfo.VipLevel), Nearest(settings.League.Leagues, League.Id));

    static T Nearest<T>(List<T> entries, int index) where T : new() => entries.Count == 0 ? new() : entries[Math.Clamp(index, 0, entries.Count - 1)];

    void SetAmount(ref long balance, long value)
    {
        var changed = value != balance;
        balance = Math.Max(value, 0);
        if (changed) AmountChanged?.Invoke();
    }
}
