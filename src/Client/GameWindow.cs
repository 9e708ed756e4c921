using Avalonia.Input;
using Avalonia.Interactivity;

namespace Vell.Client;

/// <summary>
/// The one window: a canvas of 1920 x 1080 units, shown as large as fits. F11 toggles the full screen, Escape dismisses the topmost popup,
/// and Enter presses its main key.
/// </summary>
public sealed class GameWindow : Window
{
    const string SizeKey = "WindowSize";

    WindowState _beforeFullScreen;

    public GameWindow(Size? size = null)
    {
        (Width, Height) = size ?? SizeOfLastTime() ?? LargestThatFits();
        Title = "Vell";
        WindowStartupLocation = WindowStartupLocation.CenterScreen;
        Content = new Proscenium(Root);
        Presses = new(this);
        Current = this;
        Clock.Attach(this);
    }

    /// <summary>Escape, when there was nothing to dismiss.</summary>
    public event Action? QuitAsked;

    public static GameWindow? Current { get; private set; }

    /// <summary>The canvas: screens first, what lies over them after.</summary>
    public Panel Root { get; } = new() { Width = 1920, Height = 1080, ClipToBounds = true };

    public Presses Presses { get; }

    /// <summary>The current scene and its popups, which go together. It lies under everything else.</summary>
    public Panel? Scene { get; set; }

    /// <summary>How many pixels a unit has; known before the window is shown.</summary>
    public double Pixels => Scaled.PixelsFor(IsVisible ? ClientSize : new Size(Width, Height), RenderScaling);

    protected override Type StyleKeyOverride => typeof(Window);

    /// <summary>The room on the screen on which the window opens: not always the primary one, which many desktops lack.</summary>
    Size Desktop => (Screens.ScreenFromPoint(Position) ?? Screens.Primary) is { } screen
        ? screen.WorkingArea.Size.ToSize(screen.Scaling) : new Size(1440, 810);

    protected override void OnLoaded(RoutedEventArgs e)
    {
        base.OnLoaded(e);
        using var icon = Artwork.Encoded("🪙");
        Icon = new WindowIcon(icon.AsStream());
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        if (e.Key == Key.Escape && PopupView.Top is { } popup)
        {
            e.Handled = true;
            if (popup is { CanDismiss: true } and not SidePanel) Audio.PlayOneShot(Audio._audio.ButtonBack);
            popup.Dismiss();
        }
        else if (e.Key == Key.Enter && e.Source is not TextBox) e.Handled = PopupView.Top is { } top && MainKey.Press(top);
        else if (e.Key == Key.Escape && Values.Scripts.Room?.ProfileAction is { Sit: not null } seatMenu) seatMenu.Hide();
        else if (e.Key == Key.Escape)
        {
            Audio.PlayOneShot(Audio._audio.ButtonClick);
            QuitAsked?.Invoke();
        }
        else if (e.Key == Key.F11 && WindowState == WindowState.FullScreen) WindowState = _beforeFullScreen;
        else if (e.Key == Key.F11)
        {
            _beforeFullScreen = WindowState;
            // GNOME would make a maximised window smaller instead of full. Elsewhere the step is needless, and would be seen.
            if (Environment.GetEnvironmentVariable("XDG_CURRENT_DESKTOP")?.Contains("GNOME") == true) WindowState = WindowState.Normal;
            WindowState = WindowState.FullScreen;
        }
    }

    protected override void OnClosed(EventArgs e)
    {
        base.OnClosed(e);
        if (Current == this) Current = null;
    }

    protected override void OnResized(WindowResizedEventArgs e)
    {
        base.OnResized(e);
        // Not at once: on its way between maximised and the full screen, a window is called normal for a moment.
        if (IsLoaded) CoroutineDictionary.PlayNewCoroutine(SizeKey, RememberSize, 0.5);
    }

    void RememberSize()
    {
        if (WindowState == WindowState.Normal) LocalSettings.Set(SizeKey, $"{ClientSize.Width:0}x{ClientSize.Height:0}");
    }

    /// <summary>None when it no longer fits on the screen.</summary>
    Size? SizeOfLastTime()
    {
        if (LocalSettings.GetString(SizeKey).Split('x') is not [var across, var down]) return null;
        if (!int.TryParse(across, out var width) || !int.TryParse(down, out var height) || width < 320 || height < 180) return null;
        return width <= Desktop.Width && height <= Desktop.Height ? new(width, height) : null;
    }

    Size LargestThatFits()
    {
        var room = Desktop * 0.9;
        return new Size(16, 9) * Math.Min(120, Math.Floor(Math.Min(room.Width / 16, room.Height / 9)));
    }
}
