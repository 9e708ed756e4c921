namespace Vell.Stage;

/// <summary>Parsed markup: the characters to show, the runs that cover them in order, and the space between letters if a tag gave one.</summary>
public sealed record MarkupText(string Text, IReadOnlyList<MarkupRun> Runs, MarkupSize? Spacing);
