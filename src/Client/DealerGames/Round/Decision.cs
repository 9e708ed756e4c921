namespace Vell.Client;

/// <summary>A key of a decision step.</summary>
/// <param name="Value">What it sends as "Choice".</param>
/// <param name="Look">The class of its button.</param>
public sealed record Decision(string Label, int Value, string Look = "go", long? Amount = null)
{
    public static Decision Fold => new(Localization.Text("Actions/Fold"), Choices.Pass, "danger");
    public static Decision Check => new(Localization.Text("Actions/Check"), Choices.Pass, "");

    public bool IsAllowed { get; init; } = true;

    /// <summary>A word on its corner.</summary>
    public string? Badge { get; init; }
}
