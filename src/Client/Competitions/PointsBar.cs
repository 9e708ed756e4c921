using Avalonia.Controls.Primitives;
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A bar with its figures beside it.</summary>
public sealed class PointsBar : DockPanel
{
    public PointsBar()
    {
        SetDock(Figures, Dock.Right);
        Children.AddRange([Figures, Bar]);
    }

    public ProgressBar Bar { get; } = new() { Maximum = 1, Height = 24, VerticalAlignment = VerticalAlignment.Center };

    public RichText Figures { get; } =
        new() { Classes = { "number" }, FontSize = 22, Margin = new(12, -2, 0, 0), VerticalAlignment = VerticalAlignment.Center };

    /// <summary>The figures change at once; the bar takes its time, if it is given any.</summary>
    public void Show(double share, string figures, double seconds = 0)
    {
        Figures.Text = figures;
        Bar.KillTweens();
        if (seconds > 0 && share != Bar.Value) Bar.To(RangeBase.ValueProperty, share, seconds);
        else Bar.Value = share;
    }

    public void Show(long current, long target, double seconds = 0) => Show(Use.ToShare(current, target), $"{current} / {target}", seconds);
}
