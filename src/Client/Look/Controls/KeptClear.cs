namespace Vell.Client;

/// <summary>An empty place where something will lie soon, so that a banner has to look for another.</summary>
public sealed class KeptClear : Control;
