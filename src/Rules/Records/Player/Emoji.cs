namespace Vell.Rules;

/// <summary>An entry of the catalogue of emojis and table gifts.</summary>
public sealed class Emoji
{
    [JsonPropertyName("i")] public int Id { get; set; }
    [JsonPropertyName("n")] public string Name { get; set; } = "";
    [JsonPropertyName("d")] public int Index { get; set; }
    [JsonPropertyName("c")] public long Cost { get; set; }
    [JsonPropertyName("f")] public string File { get; set; } = "";
    [JsonPropertyName("e")] public bool IsEnable { get; set; }
    [JsonPropertyName("a")] public bool IsAnimate { get; set; }
    [JsonPropertyName("t")] public RoomGiftType Type { get; set; }
    [JsonPropertyName("s")] public EmojiShowType ShowType { get; set; }
}
