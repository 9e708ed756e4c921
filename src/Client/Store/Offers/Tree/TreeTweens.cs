/*
 * Turns tween data from an offer's tree into running tweens. Play lets Create choose the tween by
 * its kind, then sets delay and loops; Create takes its target control from PartOf, and Led adds
 * direction and ease. Loop, delay and ease numbers out of range are replaced by usable ones, and a
 * kind that fits nothing plays nothing.
 */
using static Vell.Stage.Ease;

namespace Vell.Client;

/// <summary>Plays the tweens that an element tree describes.</summary>
static class TreeTweens
{
    const int MostLoops = 1000;

    /// <summary>By their numbers in the format.</summary>
    static readonly Ease[] Eases =
    [
        OutQuad, Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InQuart, OutQuart, InOutQuart,
        InQuint, OutQuint, InOutQuint, InExpo, OutExpo, InOutExpo, InCirc, OutCirc, InOutCirc, InElastic, OutElastic, InOutElastic,
        InBack, OutBack, InOutBack, InBounce, OutBounce, InOutBounce, Flash, InFlash, OutFlash, InOutFlash, new(_ => 1),
    ];

    /// <param name="goal">The element that the tween names as its end, if there is one.</param>
    public static void Play(OfferElement element, TweenAnimData data, OfferElement? goal)
    {
        if (Create(element, data, data.useTargetAsV3 ? goal : null) is not { } tween) return;
        var loop = Enum.IsDefined((Loop)data.loopType) ? (Loop)data.loopType : Loop.Restart;
        tween.Delay(Math.Max(0, data.delay));
        // Any negative count means forever; otherwise 0 becomes 1 and 5000 becomes 1000.
        if (data.loops < 0) tween.Forever(loop);
        else tween.Loops(Math.Clamp(data.loops, 1, MostLoops), loop);
    }

    static Tween? Create(OfferElement element, TweenAnimData data, OfferElement? goal)
    {
        var (x, y, z, _) = data.endValueV3;
        // A duration of zero or less is raised to one frame.
        var seconds = Math.Max(Clock.FrameLength, data.duration);
        var part = PartOf(element, data.targetType);
        // The order of cases matters: a Scale with an all-zero vector takes the single float for
        // both axes, before the general Scale case. A Color whose part is neither label nor
        // picture matches none and gives null. Text, punch and shake bypass Led, so isFrom and the
        // ease do not touch them.
        return data.AnimationType switch
        {
            TweenKind.Move => Led(element.MoveTo(element.PositionAt(goal?.WorldPosition ?? new(x, y)), seconds)),
            TweenKind.LocalMove => Led(element.MoveTo(x, y, seconds)),
            TweenKind.Rotate or TweenKind.LocalRotate => Led(element.TurnTo(z, seconds)),
            TweenKind.Scale when data.endValueV3 == default => Led(element.ScaleTo(data.endValueFloat, data.endValueFloat, seconds)),
            TweenKind.Scale => Led(element.ScaleTo(x, y, seconds)),
            TweenKind.Color when part is RichText label => Led(label.ColorTo(ColourOf(data.endValueColor), seconds)),
            TweenKind.Color when part is SpriteView image => Led(image.To(SpriteView.TintProperty, ColourOf(data.endValueColor), seconds)),
            TweenKind.Fade => Led((data.targetType == TweenTarget.Unset ? element : part).FadeTo(data.endValueFloat, seconds)),
            TweenKind.Text => Tween.Count(0, data.endValueString.Length, seconds,
                letters => element.Write(Markup.Literal(data.endValueString[..(int)letters]))).On(element),
            TweenKind.PunchPosition => element.PunchPosition(x, y, seconds),
            TweenKind.PunchRotation => element.PunchAngle(z, seconds),
            TweenKind.PunchScale => element.PunchScale(x, seconds),
            TweenKind.ShakePosition => element.ShakePosition(x, y, seconds),
            TweenKind.ShakeRotation => element.ShakeAngle(z, seconds),
            TweenKind.ShakeScale => element.ShakeScale(x, seconds),
            TweenKind.WidthAndHeight => Led(element.SizeTo(data.endValueV2.X, data.endValueV2.Y, seconds)),
            _ => null,
        };

        Tween Led<T>(Tween<T> tween) => (data.isFrom ? tween.From() : tween).Ease(EaseOf(data));
    }

    /// <summary>
    /// Falls back to the element itself when it lacks the wanted part; an unset target prefers the
    /// label to the image.
    /// </summary>
    static Control PartOf(OfferElement element, TweenTarget target) => target switch
    {
        TweenTarget.Image => element.Image,
        TweenTarget.PlainText or TweenTarget.Text3D or TweenTarget.RichText => element.Label,
        TweenTarget.Unset => (Control?)element.Label ?? element.Image,
        _ => null,
    } ?? element;

    static Color ColourOf(Channels colour) => OfferElement.ColourOf(new(colour.R, colour.G, colour.B, colour.A));

    /// <summary>
    /// A custom curve needs two keys or more; of keys with equal X the first stays, and then they
    /// are sorted. Otherwise the number is an index into Eases, so 1 is Linear, and one outside the
    /// table gives OutQuad.
    /// </summary>
    static Ease EaseOf(TweenAnimData data) =>
        data.easeType == TweenAnimData.CustomEase && Use.Cast<Axes[]>(data.easeCurve) is { Length: > 1 } keys
            ? Through([.. keys.DistinctBy(key => key.X).OrderBy(key => key.X).Select(key => ((double)key.X, (double)key.Y))])
            : Eases.ElementAtOrDefault(data.easeType) ?? OutQuad;
}
