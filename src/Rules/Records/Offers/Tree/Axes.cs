namespace Vell.Rules;

/// <summary>Two, three or four numbers of an element tree; as a colour, red, green, blue and alpha.</summary>
public record struct Axes(float X, float Y, float Z = 0, float W = 0);
