namespace Vell.Rules;

/// <summary>An album card goes from one seat to another.</summary>
public sealed class SendedAlbumItem
{
    [JsonPropertyName("f")] public int From { get; set; }
    [JsonPropertyName("t")] public int To { get; set; }
    [JsonPropertyName("i")] public int Index { get; set; }
}
