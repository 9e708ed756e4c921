using Avalonia.Controls.Documents;

namespace Vell.Stage;

/// <summary>Tweens of opacity, colour, size, amounts and any other property.</summary>
public static class PropertyTweens
{
    const string Showing = "showing";

    extension(Control element)
    {
        /// <summary><c>bar.To(RangeBase.ValueProperty, 1, 0.5)</c></summary>
        public Tween<double> To(AvaloniaProperty<double> property, double end, double seconds) =>
            element.To(() => element.Read(property), value => element.Write(property, value), end, seconds);

        public Tween<Color> To(AvaloniaProperty<Color> property, Color end, double seconds) =>
            new(element, seconds, () => element.Read(property), value => element.Write(property, value), _ => end, Blend.Colours);

        public Tween<Color> To(StyledProperty<IBrush?> property, Color end, double seconds)
        {
            var brush = new SolidColorBrush();
            return new(element, seconds, () => (element.GetValue(property) as ISolidColorBrush)?.Color ?? end, value =>
            {
                brush.Color = value;
                if (element.GetValue(property) != brush) element.SetValue(property, brush);
            }, _ => end, Blend.Colours);
        }

        /// <summary>The colour of its text.</summary>
        public Tween<Color> ColorTo(Color colour, double seconds) => element.To(TextElement.ForegroundProperty, colour, seconds);

        /// <summary>Its anchored size where it has one, else width and height. This lays it out anew in every frame: scale where that will do.</summary>
        public Tween<Vector> SizeTo(double width, double height, double seconds) => new(element, seconds,
            () => Anchored.GetSize(element) ?? new Vector(Known(element.Width, element.Bounds.Width), Known(element.Height, element.Bounds.Height)), size =>
            {
                if (Anchored.GetSize(element) is not null) Anchored.SetSize(element, size);
                else (element.Width, element.Height) = Vector.Max(size, default);
            }, _ => new Vector(width, height), Blend.Vectors);

        public Tween<double> FadeTo(double opacity, double seconds) => element.To(Visual.OpacityProperty, opacity, seconds);

        /// <summary>Shows a group now, lets it take input and fades it in as one picture. It takes over from a <c>FadeOut</c> under way.</summary>
        public Tween<double> FadeIn(double seconds = 0.2)
        {
            if (!element.IsVisible) element.Opacity = 0;
            element.IsVisible = true;
            return element.FadeGroup(true, seconds);
        }

        /// <summary>Shuts a group to input now, fades it out as one picture and hides it; <c>FadeIn</c> brings it back.</summary>
        public Tween<double> FadeOut(double seconds = 0.2) => element.FadeGroup(false, seconds).OnComplete(() => element.IsVisible = false);

        Tween<double> FadeGroup(bool shown, double seconds)
        {
            Tween.KillAll((element, Showing));
            element.IsHitTestVisible = shown;
            var fade = element.FadeTo(shown ? 1 : 0, seconds).Tag((element, Showing));
            if (element.CacheMode is not null) return fade;
            Scaled.SetAsBitmap(element, true);
            return fade.OnEnd(() => Scaled.SetAsBitmap(element, false));
        }

        T Read<T>(AvaloniaProperty<T> property) => (T)element.GetValue((AvaloniaProperty)property)!;

        void Write<T>(AvaloniaProperty<T> property, T value)
        {
            if (property is StyledProperty<T> styled) element.SetValue(styled, value);
            else element.SetValue((DirectPropertyBase<T>)property, value);
        }
    }

    extension(TextBlock text)
    {
        /// <summary>Counts an amount into the text.</summary>
        public Tween<long> Count(long from, long to, double seconds, Func<long, string> format) =>
            Tween.Count(from, to, seconds, value => text.Text = format(value)).On(text);
    }

    static double Known(double length, double otherwise) => double.IsNaN(length) ? otherwise : length;
}
