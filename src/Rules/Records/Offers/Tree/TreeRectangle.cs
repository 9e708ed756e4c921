/*
 * Serves as a tween's rectangular end value, all zeros until set.
 */
namespace Vell.Rules;

public record struct TreeRectangle(float X, float Y, float Width, float Height);
