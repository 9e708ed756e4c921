namespace Vell.Rules;

/// <summary>Prices in gold, and limits.</summary>
public sealed class Limits
{
    [JsonPropertyName("np")] public long StartChip { get; set; }
    [JsonPropertyName("lc")] public long LoginChip { get; set; }
    [JsonPropertyName("n")] public int NameUpdateGoldAmount { get; set; }
    [JsonPropertyName("p")] public int PictureUploadGoldAmount { get; set; }
    [JsonPropertyName("k")] public int VoteKickGoldAmount { get; set; }
    [JsonPropertyName("rm")] public int RemoveReferralGoldAmount { get; set; }
    [JsonPropertyName("ss")] public int SoundSendGoldAmount { get; set; }
    [JsonPropertyName("s")] public int SendChipLevel { get; set; }
    [JsonPropertyName("m")] public long SendChipAmountMin { get; set; }
    [JsonPropertyName("v")] public int Video { get; set; }
    [JsonPropertyName("l")] public int LuckyVideo { get; set; }
    [JsonPropertyName("od")] public int OfferDisplayLimit { get; set; } = 2;
    [JsonPropertyName("sr")] public long SitRichLimit { get; set; }
}
