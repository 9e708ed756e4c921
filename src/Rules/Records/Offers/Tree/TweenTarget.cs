namespace Vell.Rules;

/// <summary>Which part of an element a tween drives. An element has no other parts than these; without one the tween takes what fits it.</summary>
public enum TweenTarget
{
    Unset,
    CanvasGroup = 2,
    Image = 3,
    Rectangle = 5,
    PlainText = 10,
    Transform = 11,
    Text3D = 14,
    RichText = 15,
}
