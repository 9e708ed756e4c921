/*
 * Draws one rounded bar for each level, side by side over the full width and centred on the middle
 * line, in one of two brushes by whether playback has reached it.
 */
using Avalonia.Collections;

namespace Vell.Client;

/// <summary>How loud a recording is over its length, Levels from 0 to 1; Value is the share already played.</summary>
public class SoundBars : Control
{
    /// <summary>
    /// Set a new list to change the bars: the redraw follows the property, not the list's items,
    /// and this default list is shared by the instances that have none of their own.
    /// </summary>
    public static readonly StyledProperty<AvaloniaList<double>> LevelsProperty = AvaloniaProperty.Register<SoundBars, AvaloniaList<double>>(nameof(Levels), []);
    public static readonly StyledProperty<double> ValueProperty = AvaloniaProperty.Register<SoundBars, double>(nameof(Value));
    public static readonly StyledProperty<IBrush?> PlayedProperty = AvaloniaProperty.Register<SoundBars, IBrush?>(nameof(Played));
    public static readonly StyledProperty<IBrush?> RestProperty = AvaloniaProperty.Register<SoundBars, IBrush?>(nameof(Rest));

    static SoundBars() => AffectsRender<SoundBars>(LevelsProperty, ValueProperty, PlayedProperty, RestProperty);

    public AvaloniaList<double> Levels { get => GetValue(LevelsProperty); set => SetValue(LevelsProperty, value); }
    public double Value { get => GetValue(ValueProperty); set => SetValue(ValueProperty, value); }
    public IBrush? Played { get => GetValue(PlayedProperty); set => SetValue(PlayedProperty, value); }
    public IBrush? Rest { get => GetValue(RestProperty); set => SetValue(RestProperty, value); }

    public override void Render(DrawingContext context)
    {
        var step = Bounds.Width / Levels.Count;
        for (var i = 0; i < Levels.Count; i++)
        {
            // A bar fills 0.6 of its step and is at least as high as it is wide, so silence shows
            // as a dot.
            var height = Math.Max(step * 0.6, Levels[i] * Bounds.Height);
            // With 10 levels and a Value of 0.25 the limit is 2.5, so bars 0 to 2 count as played.
            context.DrawRectangle(i < Value * Levels.Count ? Played : Rest, null, new Rect(i * step, (Bounds.Height - height) / 2, step * 0.6, height),
                step * 0.3, step * 0.3);
        }
    }
}
