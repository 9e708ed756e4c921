namespace Vell.Rules;

public sealed class XpEarnedObj
{
    [JsonPropertyName("l")] public int Level { get; set; }
    [JsonPropertyName("x")] public long Xp { get; set; }
    [JsonPropertyName("e")] public long EndXp { get; set; }
}
