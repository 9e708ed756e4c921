namespace Vell.Rules;

/// <summary>An analytics event that may be sent.</summary>
public sealed class EventModel
{
    /// <summary>The attribution service's name for it; without one that service is not told.</summary>
    [JsonPropertyName("t")] public string? Token { get; set; }

    [JsonPropertyName("n")] public string Name { get; set; } = "";

    /// <summary>Sent once for each installation.</summary>
    [JsonPropertyName("i")] public bool IsUnique { get; set; }
}
