namespace Vell.Rules;

/// <summary>Table or dealer cards are opened.</summary>
public sealed class TableCardInfo
{
    /// <summary>"flop", "first", "street", "river", "last", "dealer", "hand3", "hand5" or "hand7".</summary>
    [JsonPropertyName("t")] public string Type { get; set; } = "";

    [JsonPropertyName("c")] public string Cards { get; set; } = "";
    [JsonPropertyName("sc")] public List<SpecialCards> SpecialCards { get; set; } = [];

    /// <summary>The rank of the dealer's hand, once the client has worked it out.</summary>
    public int HandId { get; set; } = -1;
}
