namespace Vell.Rules;

/// <summary>The reply to a bonus claim.</summary>
public sealed class BonusResponse
{
    /// <summary>1 when granted. A refused code answers with a <see cref="PurchaseStatus"/>.</summary>
    [JsonPropertyName("s")] public int Success { get; set; }

    [JsonPropertyName("t")] public string? Type { get; set; }

    /// <summary>Seconds until the same bonus can be claimed again.</summary>
    [JsonPropertyName("n")] public long NextEligibleTime { get; set; }

    [JsonPropertyName("vc")] public int VideoCount { get; set; }
    [JsonPropertyName("e")] public Earnings? Earnings { get; set; }
    [JsonPropertyName("d")] public int EndOfDay { get; set; }

    /// <summary>Seconds until the next video. The daily bonus puts its new day here or, when refused, the seconds to wait.</summary>
    [JsonPropertyName("v")] public int NextVideoTime { get; set; }

    [JsonPropertyName("tc")] public int Ticket { get; set; }
    [JsonPropertyName("g")] public int Gold { get; set; }
    [JsonPropertyName("c")] public long Chip { get; set; }
    [JsonPropertyName("f")] public int FreeSpin { get; set; }
    [JsonPropertyName("vp")] public int VipPoint { get; set; }

    /// <summary>The slice where the wheel stops, or the level whose reward was collected.</summary>
    [JsonPropertyName("i")] public int Index { get; set; }

    [JsonPropertyName("vi")] public VipInfo? VipInfo { get; set; }
    [JsonPropertyName("o")] public AlbumUser? Album { get; set; }
    [JsonPropertyName("ap")] public AlbumPackItem? AlbumPack { get; set; }
    [JsonPropertyName("apl")] public List<AlbumPackItem> AlbumPacks { get; set; } = [];
}
