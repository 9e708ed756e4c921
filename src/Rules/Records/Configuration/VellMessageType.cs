namespace Vell.Rules;

/// <summary>Where a server message's text is: in the message, under a translation key, or in its table of languages.</summary>
public enum VellMessageType { Text, Code, Lang }
