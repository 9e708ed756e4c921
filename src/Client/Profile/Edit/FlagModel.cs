namespace Vell.Client;

/// <summary>An avatar by its name, or a flag by its country's code.</summary>
public sealed record FlagModel(string Name, IImage Picture)
{
    /// <summary>None for an avatar, empty for a flag of no known country.</summary>
    public string? EnglishName { get; init; }
}
