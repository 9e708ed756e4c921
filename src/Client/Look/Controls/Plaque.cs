namespace Vell.Client;

/// <summary>A border whose look belongs to a few screens. Every <see cref="Border"/> pays for each class that borders can have, so these have their own.</summary>
public sealed class Plaque : Border;
