namespace Vell.Rules;

/// <summary>The player may fold, check or call, or raise.</summary>
public sealed class RaiseOptionInfo
{
    /// <summary>Below 1 the player checks instead.</summary>
    [JsonPropertyName("c")] public long Call { get; set; }

    /// <summary>In a table state, below 0 when only a call is offered.</summary>
    [JsonPropertyName("m")] public long Min { get; set; }

    [JsonPropertyName("x")] public long Max { get; set; }
}
