namespace Vell.Rules;

/// <summary>A seat's cards, turned up because no more betting is possible.</summary>
public sealed class AllInWarInfo
{
    /// <summary>-1 for the dealer.</summary>
    [JsonPropertyName("s")] public int SitNo { get; set; }

    [JsonPropertyName("c")] public string[] Cards { get; set; } = [];

    /// <summary>The rank of the hand, once the client has worked it out.</summary>
    public int HandId { get; set; } = -1;
}
