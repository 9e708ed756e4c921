namespace Vell.Rules;

/// <summary>A colour of an element tree, each channel from 0 to 1.</summary>
public record struct Channels(float R, float G, float B, float A);
