using System.Globalization;

namespace Vell.Client;

/// <summary>The small moves that all screens share.</summary>
public static class UseAnimations
{
    const double FlashSeconds = 0.5;

    extension(Use)
    {
        /// <summary>Springs from one scale to another; it takes over from an earlier bump and leaves other tweens alone.</summary>
        public static Tween BumpAnim(Control element, double fromScale, double toBumpScale, double duration)
        {
            element.Scale = fromScale;
            return element.ScaleTo(toBumpScale, duration).Ease(Ease.OutElastic).Alone((element, "bump"));
        }

        /// <summary>Flashes the tint of a picture, or else the colour of the text.</summary>
        public static Tween FlashColor(Control element, Color flashColor, Color originalColor)
        {
            var flash = element is SpriteView ? element.To(SpriteView.TintProperty, originalColor, FlashSeconds) : element.ColorTo(originalColor, FlashSeconds);
            return flash.From(flashColor).Alone((element, "flash"));
        }

        public static Tween DOFillAmount(SpriteView image, double endValue, double duration) =>
            image.To(SpriteView.FillProperty, Math.Clamp(endValue, 0, 1), duration).Alone((image, "fill"));

        /// <summary>Counts into a text; it takes over from an earlier count.</summary>
        public static Tween TextIncrement(
            TextBlock text, long start, long end, double duration, string endString = "", string beginString = "", bool stringFormatN0 = true) =>
            text.Count(start, end, duration, value => beginString + value.ToString(stringFormatN0 ? "N0" : "D", CultureInfo.InvariantCulture) + endString)
                .Alone((text, "count"));
    }

    static Tween Alone(this Tween tween, object tag)
    {
        Tween.KillAll(tag);
        return tween.Tag(tag);
    }
}
