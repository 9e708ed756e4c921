/*
 * Adds a small readout at the bottom left of the window and rewrites its text ten times a second
 * with the rates from FPSDisplay. The readout itself is the state: IsOn is true while there is one
 * that is not gone.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The last frame's rate and the average, in a corner of the screen.</summary>
public static class ShowFPS
{
    static Border? _readout;

    public static bool IsOn => _readout is { IsGone: false };

    public static void Show(bool show)
    {
        // Removed even when showing again, so two calls do not leave two readouts.
        _readout?.Destroy();
        if (!show || GameWindow.Current is not { } window) return;
        var figures = new TextBlock { Classes = { "number", "centred" }, FontSize = 20 };
        _readout = window.Root.Add(new Border
        {
            Name = "FpsReadout",
            Classes = { "pill" },
            Height = 34,
            Margin = new(8),
            HorizontalAlignment = HorizontalAlignment.Left,
            VerticalAlignment = VerticalAlignment.Bottom,
            IsHitTestVisible = false,
            ZIndex = Depth.Quit,
            Child = figures,
        });
        _readout.Every(0.1, () => figures.Text = $"{FPSDisplay.lastFps} fps  ·  Ø {FPSDisplay.fpsAverage}", realTime: true);
    }
}
