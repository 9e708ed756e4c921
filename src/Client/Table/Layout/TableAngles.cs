namespace Vell.Client;

/// <summary>Degrees about an object's own axes; a positive <see cref="Z"/> turns counter-clockwise.</summary>
public readonly record struct TableAngles(double X, double Y, double Z);
