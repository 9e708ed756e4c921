namespace Vell.Rules;

/// <summary>What a <see cref="TweenAnimData"/> moves. The numbers from 15 to 20 are for cameras, which an offer does not have.</summary>
public enum TweenKind
{
    None,
    Move,
    LocalMove,
    Rotate,
    LocalRotate,
    Scale,
    Color,
    Fade,
    Text,
    PunchPosition,
    PunchRotation,
    PunchScale,
    ShakePosition,
    ShakeRotation,
    ShakeScale,
    WidthAndHeight = 21,
}
