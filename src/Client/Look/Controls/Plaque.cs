namespace Vell.Client;

/// <summary>
/// A surface whose look belongs to a few screens. Every <see cref="Surface"/> pays for each class that surfaces can have, so
/// these have their own.
/// </summary>
public sealed class Plaque : Surface;
