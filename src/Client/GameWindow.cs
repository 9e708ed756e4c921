using Avalonia.Input;
using Avalonia.Interactivity;

namespace Vell.Client;

/// <summary>The one window: a canvas of 1920 x 1080 units, shown as large as fits. F11 toggles the full screen, Escape dismisses a popup.</summary>
public sealed class GameWindow : Window
{
    WindowState _beforeFullScreen;

    public GameWindow(Size? size = null)
    {
        (Width, Height) = size ?? LargestThatFits();
        Title = "Vell";
        WindowStartupLocation = WindowStartupLocation.CenterScreen;
        Content = new Scaled { Child = Root };
        Current = this;
        Clock.Attach(this);
    }

    /// <summary>Escape, when there was nothing to dismiss.</summary>
    public event Action? QuitAsked;

    public static GameWindow? Current { get; private set; }

    /// <summary>The canvas: screens first, what lies over them after.</summary>
    public Panel Root { get; } = new() { Width = 1920, Height = 1080, ClipToBounds = true };

    /// <summary>The current scene and its popups, which go together. It lies under everything else.</summary>
    public Panel? Scene { get; set; }

    /// <summary>How many pixels a unit has; known before the window is shown.</summary>
    public double Pixels => Scaled.PixelsFor(IsVisible ? ClientSize : new Size(Width, Height), RenderScaling);

    protected override Type StyleKeyOverride => typeof(Window);

    protected override void OnLoaded(RoutedEventArgs e)
    {
        base.OnLoaded(e);
        using var icon = Artwork.SkiaPicture("🪙").Encode();
        Icon = new WindowIcon(icon.AsStream());
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        if (e.Key == Key.Escape && PopupView.Top is { } popup)
        {
            e.Handled = true;
            popup.Dismiss();
        }
        else if (e.Key == Key.Escape) QuitAsked?.Invoke();
        else if (e.Key == Key.F11 && WindowState == WindowState.FullScreen) WindowState = _beforeFullScreen;
        else if (e.Key == Key.F11) (_beforeFullScreen, WindowState) = (WindowState, WindowState.FullScreen);
    }

    protected override void OnClosed(EventArgs e)
    {
        base.OnClosed(e);
        if (Current == this) Current = null;
    }

    Size LargestThatFits()
    {
        var room = Screens.Primary is { } screen ? screen.WorkingArea.Size.ToSize(screen.Scaling) * 0.9 : new Size(1280, 720);
        return new Size(16, 9) * Math.Min(120, Math.Floor(Math.Min(room.Width / 16, room.Height / 9)));
    }
}
