namespace Vell.Rules;

/// <summary>The content of a dynamic offer.</summary>
public sealed class DynamicOfferResponse
{
    [JsonPropertyName("s")] public string StoreImage { get; set; } = "";
    [JsonPropertyName("l")] public string LobbyImage { get; set; } = "";
    [JsonPropertyName("p")] public string PurchaseSuccessImage { get; set; } = "";
    [JsonPropertyName("v")] public string EventIcon { get; set; } = "";

    /// <summary>The name of a ready-made screen to show in place of <see cref="Data"/>.</summary>
    [JsonPropertyName("pf")] public string? Prefab { get; set; }

    [JsonPropertyName("ps")] public List<DynamicProduct> Products { get; set; } = [];
    [JsonPropertyName("e")] public long ExpireTime { get; set; }
    [JsonPropertyName("d")] public List<ObjectbaseData> Data { get; set; } = [];
    [JsonPropertyName("i")] public bool IsSegmented { get; set; }
    [JsonPropertyName("c")] public long ChangedDate { get; set; }
    [JsonPropertyName("o")] public int ProductCount { get; set; }
    [JsonPropertyName("t")] public OfferType OfferType { get; set; }
    [JsonPropertyName("y")] public int DayCount { get; set; }
    [JsonPropertyName("m")] public bool IsVipAndLeagueMultiplier { get; set; }

    /// <summary>The boxes that a pick offer lays out.</summary>
    [JsonPropertyName("r")] public int RewardTotalCount { get; set; }

    /// <summary>The picks that it allows.</summary>
    [JsonPropertyName("u")] public int RewardLimitCount { get; set; }

    /// <summary>For a bought pick offer its boxes, as in <see cref="OfferRandomModel.Model"/>; for the bar slot a <see cref="BarSlotUserOffer"/>.</summary>
    [JsonPropertyName("x")] public object? Model { get; set; }

    [JsonPropertyName("n")] public long Point { get; set; }
    [JsonPropertyName("b")] public bool IsPurchaseInAddBaseValue { get; set; }

    /// <summary>Seconds between the bar slot's free spins.</summary>
    [JsonPropertyName("rt")] public long RepeatTime { get; set; }
}
