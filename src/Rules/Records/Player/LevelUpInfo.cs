namespace Vell.Rules;

public sealed class LevelUpInfo
{
    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("u")] public int LevelUp { get; set; }
    [JsonPropertyName("l")] public int Level { get; set; }
    [JsonPropertyName("x")] public long Xp { get; set; }
    [JsonPropertyName("e")] public long EndXp { get; set; }
    [JsonPropertyName("c")] public long Chip { get; set; }
    [JsonPropertyName("g")] public int Gold { get; set; }
    [JsonPropertyName("t")] public int Ticket { get; set; }
}
