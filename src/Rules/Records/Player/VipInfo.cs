namespace Vell.Rules;

public sealed class VipInfo
{
    [JsonPropertyName("l")] public int VipLevel { get; set; }

    /// <summary>A hundred for each unit of money spent.</summary>
    [JsonPropertyName("p")] public int CurrentPoint { get; set; }
}
