/*
 * Lays a moving light over a key that it is given. While the control is shown, Shine advances the
 * glow, the gleam and the arrows every 0.1 seconds, and Hover fades the arrows when the pointer
 * comes or goes. Both ask CanSpin, which reads the key's own flags, so the page steers the light
 * just by setting the key.
 */
using Avalonia.Controls.Shapes;

namespace Vell.Client;

/// <summary>The light on the trio's spin key: it glows and gleams while there is a spin, and under the pointer arrows run around the key.</summary>
public sealed class SpinButtonWheel : Anchored
{
    const double Diameter = 164, StepSeconds = 0.1, GlowSeconds = 3.1415, GleamSeconds = 6.28;
    const int ArrowCount = 3;

    readonly Button _key;
    readonly Ellipse _topGlow = new() { Width = 0.8 * Diameter, Height = 0.4 * Diameter, Fill = new SolidColorBrush(Colors.White), Opacity = 0 };
    readonly Border _glowLine = new() { Width = 26, Height = 2 * Diameter, Background = new SolidColorBrush(Colors.White), Opacity = 0.25 };
    readonly Anchored _arrows = new() { Opacity = 0 };
    double _time;

    public SpinButtonWheel(Button key)
    {
        _key = key;
        // It lies over the key and would otherwise catch the presses meant for it.
        IsHitTestVisible = false;
        _topGlow.Y = 0.32 * Diameter;
        _glowLine.Angle = 24;
        this.Add(new Border
        {
            Width = Diameter,
            Height = Diameter,
            CornerRadius = new(Diameter / 2),
            ClipToBounds = true,
            Child = new Anchored { Children = { _topGlow, _glowLine } },
        });
        for (var arrow = 0; arrow < ArrowCount; arrow++)
        {
            var spoke = _arrows.Add(new Anchored());
            spoke.Add(new Icon { Of = "caret-double-right", Width = 34, Height = 34, Foreground = Palette.Brush("InkGold") }, new(0, Diameter / 2 + 26));
            // The arrow sits off the spoke's centre, so turning the spoke carries it round the
            // key: 0, 120 and 240 degrees.
            spoke.Angle = arrow * 360.0 / ArrowCount;
        }
        this.Add(_arrows);
        key.PropertyChanged += (_, change) =>
        {
            if (change.Property == IsPointerOverProperty) Hover();
        };
        this.WhileShown(() => Clock.Every(StepSeconds, Shine));
    }

    bool CanSpin => _key is { IsEnabled: true, IsHitTestVisible: true };

    void Hover()
    {
        _arrows.KillTweens();
        _arrows.FadeTo(_key.IsPointerOver && CanSpin ? 1 : 0, 0.2);
    }

    void Shine()
    {
        Opacity = CanSpin ? 1 : 0;
        // The time stands still without a spin, so the motion resumes where it stopped.
        if (!CanSpin) return;
        _time += StepSeconds;
        // Swings from 0 to 0.4 and back in GlowSeconds.
        _topGlow.Opacity = 0.2 * (1 - Math.Cos(_time / GlowSeconds * Math.Tau));
        // Runs from -164 to 492 in each cycle. It is centred after a quarter and beyond the
        // clipped circle by half, which leaves a pause between gleams.
        _glowLine.X = (_time / GleamSeconds % 1 * 4 - 1) * Diameter;
        if (_arrows.Opacity > 0) _arrows.Angle -= 10;
    }
}
