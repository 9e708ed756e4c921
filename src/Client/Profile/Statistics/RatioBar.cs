/*
 * Lays out a progress bar with its percentage at the right, both set through Show; text and fill
 * are passed separately, so the caller has to keep them in agreement.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A share as a bar with its percentage.</summary>
sealed class RatioBar : DockPanel
{
    /// <summary>
    /// A Maximum of 1 means that the fill is a fraction: 0.25 fills a quarter of the bar.
    /// </summary>
    readonly ProgressBar _bar = new() { Maximum = 1, Height = 24, VerticalAlignment = VerticalAlignment.Center };
    readonly TextBlock _percent = new() { Classes = { "number" }, FontSize = 26, Width = 88, TextAlignment = TextAlignment.Right };

    public RatioBar()
    {
        SetDock(_percent, Dock.Right);
        // A DockPanel gives its last child the space that is left, so the bar must come after the
        // percentage to stretch.
        Children.AddRange([_percent, _bar]);
        VerticalAlignment = VerticalAlignment.Center;
    }

    public void Show(string percent, double fill, IBrush brush)
    {
        _percent.Text = percent;
        _bar.Value = fill;
        _bar.Foreground = brush;
    }
}
