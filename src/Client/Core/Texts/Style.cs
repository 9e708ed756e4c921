namespace Vell.Client;

/// <summary>The casing of a translation.</summary>
public enum Style { Default, ToUpper, ToLower }
