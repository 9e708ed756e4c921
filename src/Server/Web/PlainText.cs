namespace Vell.Server;

/// <summary>A reply that is sent as it stands, without the quotes of JSON.</summary>
sealed record PlainText(string Text);
