namespace Vell.Rules;

/// <summary>The player may fold or call.</summary>
public sealed class CallOptionInfo
{
    [JsonPropertyName("c")] public long Call { get; set; }
}
