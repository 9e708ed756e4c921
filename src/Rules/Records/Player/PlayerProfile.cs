namespace Vell.Rules;

/// <summary>A player, as seen by the one who asked.</summary>
public sealed class PlayerProfile
{
    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("st")] public UserStatus Status { get; set; }
    [JsonPropertyName("n")] public string Username { get; set; } = "";
    [JsonPropertyName("p")] public string Picture { get; set; } = "";
    [JsonPropertyName("f")] public string Flag { get; set; } = "";
    [JsonPropertyName("c")] public long Chip { get; set; }
    [JsonPropertyName("s")] public long Since { get; set; }
    [JsonPropertyName("k")] public long Likes { get; set; }
    [JsonPropertyName("e")] public long Friends { get; set; }
    [JsonPropertyName("g")] public int Gender { get; set; }
    [JsonPropertyName("l")] public int Level { get; set; }
    [JsonPropertyName("li")] public int LeagueId { get; set; }
    [JsonPropertyName("lc")] public long LeagueChip { get; set; }
    [JsonPropertyName("v")] public VipInfo VipInfo { get; set; } = new();
    [JsonPropertyName("pi")] public Played Played { get; set; } = new();

    /// <summary>For bronze, silver and gold: [how many there are, how many are achieved].</summary>
    [JsonPropertyName("a")] public List<int[]> Achievements { get; set; } = [];

    /// <summary>The <see cref="BlockType"/> numbers that the viewer has set against this player.</summary>
    [JsonPropertyName("bs")] public List<int> Blocks { get; set; } = [];

    [JsonPropertyName("iv")] public bool IsBlueTick { get; set; }
    [JsonPropertyName("it")] public int Item { get; set; }
    [JsonPropertyName("o")] public PlayerOnline? OnlineState { get; set; }
    [JsonPropertyName("ic")] public bool IsChatBanned { get; set; }
    [JsonPropertyName("bt")] public Boost Boost { get; set; } = new();
    [JsonPropertyName("b")] public bool[] IsFriendInviteLikedChipSendInvitable { get; set; } = new bool[5];

    public bool IsFriend => Relation(0);
    public bool IsInvite => Relation(1);
    public bool IsLiked => Relation(2);
    public bool IsChipSendAllow => Relation(3);
    public bool IsFriendInvitable => Relation(4);

    bool Relation(int position) => IsFriendInviteLikedChipSendInvitable.ElementAtOrDefault(position);
}
