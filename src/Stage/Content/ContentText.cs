namespace Vell.Stage;

/// <summary>A text of the catalogue, under its key.</summary>
public sealed record ContentText(string Name, string Text);
