namespace Vell.Rules;

/// <summary>The economy and the rules, as the sign-in reply brings them.</summary>
public sealed class GameSettings
{
    public string Id { get; set; } = "settings";
    [JsonPropertyName("c")] public GameConfig Config { get; set; } = new();

    /// <summary>Entry N describes VIP level N.</summary>
    [JsonPropertyName("v")] public List<VipConfig> Vip { get; set; } = [];

    [JsonPropertyName("l")] public LeagueConfig League { get; set; } = new();
    [JsonPropertyName("g")] public MiniGameConfig Mini { get; set; } = new();
    [JsonPropertyName("j")] public JackpotConfig Jackpot { get; set; } = new();
    [JsonPropertyName("m")] public ModeConfig Mode { get; set; } = new();
    [JsonPropertyName("p")] public ProductConfig Product { get; set; } = new();
    [JsonPropertyName("ap")] public List<AlbumItemPack> AlbumPack { get; set; } = [];

    /// <summary>The points of the next level; at the top the last level's own, so that a full bar stays full.</summary>
    public int NextVipTarget(int level) => (Vip.Find(vip => vip.Id > level) ?? Vip.LastOrDefault())?.Target ?? 0;

    public int VipLevel(int points) => Vip.FindLast(vip => vip.Target <= points)?.Id ?? 0;
}
