using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.VisualTree;

namespace Vell.Client;

/// <summary>
/// A press is for what the player saw when making it: a screen takes none in the moment of its coming, and the second press of a double click
/// is for the screen and the key that got the first, or for none. A key that suddenly costs more than what lay there takes none in that
/// moment either. So it is with Enter and Escape, which strike once while they are held; but in a text field Enter is for the field.
/// What goes nowhere neither clicks nor lights up.
/// </summary>
public sealed class Presses
{
    public const double ComingSeconds = 0.3;
    const double DoubleSeconds = 0.3, DoubleReach = 24;

    /// <summary>Longer between keys than between screens, through which one may step back quickly.</summary>
    const double KeySeconds = 0.5, CatchUpSeconds = 0.1;

    /// <summary>Who hammers away at one place has seen by now what lies there.</summary>
    const double SeriesSeconds = 0.8;

    static readonly AttachedProperty<double> SeenSinceProperty =
        AvaloniaProperty.RegisterAttached<Presses, Control, double>("SeenSince", double.NegativeInfinity);

    readonly GameWindow _window;
    Press? _first, _heard;
    Job? _forget;
    Key _held;

    public Presses(GameWindow window)
    {
        _window = window;
        window.AddHandler(InputElement.PointerPressedEvent, (_, press) => Click(press), RoutingStrategies.Tunnel);
        window.AddHandler(InputElement.KeyDownEvent, (_, press) => Strike(press), RoutingStrategies.Tunnel);
        window.AddHandler(InputElement.KeyUpEvent, (_, _) => _held = Key.None, RoutingStrategies.Tunnel);
        window.Deactivated += (_, _) => _held = Key.None;
    }

    /// <summary>A screen opens, or a key does something new. That is seen from the next frame on, which may be slow to come.</summary>
    /// <param name="until">It takes no press before then in any case.</param>
    public static void Announce(Control part, double until = 0)
    {
        part.SetValue(SeenSinceProperty, double.PositiveInfinity);
        Clock.NextFrame(() => part.SetValue(SeenSinceProperty, Math.Max(Clock.RealNow, until - ComingSeconds)));
    }

    public static bool HasCome(Control part, double seconds = ComingSeconds) => Clock.RealNow - part.GetValue(SeenSinceProperty) >= seconds;

    /// <summary>Whether a click at this point of the window would reach what lies there.</summary>
    public bool Reach(Visual hit, Point point) =>
        new Press(ScreenOf(hit), Key.None, _window.TranslatePoint(point, _window.Root) ?? point, hit) is var press
        && IsForScreen(press) && IsForKey(press);

    void Click(PointerPressedEventArgs click)
    {
        var hit = click.Source as Visual;
        if (Take(new(ScreenOf(hit), Key.None, click.GetPosition(_window.Root), hit))) return;
        click.Handled = true;
        click.Pointer.Capture(_window); // what was hit does not hear of the release either
    }

    void Strike(KeyEventArgs strike)
    {
        if (strike.Key is not (Key.Enter or Key.Escape)) return;
        var isHeld = strike.Key == _held;
        _held = strike.Key;
        var screen = PopupView.Top ?? _window.Scene?.Children.FirstOrDefault();
        if (strike is { Key: Key.Enter, Source: TextBox field })
        {
            strike.Handled = isHeld && !field.AcceptsReturn;
            Remember(new(screen, strike.Key, default));
        }
        else strike.Handled = isHeld || !Take(new(screen, strike.Key, default, PressedBy(strike)));
    }

    static Button? PressedBy(KeyEventArgs strike) => strike.Key != Key.Enter ? null : strike.Source as Button ?? MainKey.Of(PopupView.Top);

    bool Take(Press press)
    {
        var isForScreen = IsForScreen(press);
        if (!isForScreen) Remember(_first is { } first && press.Repeats(first) ? first : press with { Screen = null });
        else if (press.Screen is not null) Remember(press);
        if (!isForScreen || !IsForKey(press)) return false;
        if (press.Button is null) return true;
        _heard = press;
        // In two steps: after a stall the clock comes first, and then what was pressed meanwhile.
        Clock.After(KeySeconds - CatchUpSeconds, () => Clock.After(CatchUpSeconds, Forget, realTime: true), realTime: true);
        return true;

        void Forget() => _heard = _heard == press ? null : _heard;
    }

    /// <summary>Not before the next frame has gone by: a screen that is slow to open or close holds up the second press.</summary>
    void Remember(Press press)
    {
        var end = Clock.RealNow + DoubleSeconds;
        _first = press;
        _forget?.Cancel();
        _forget = Clock.NextFrame(() => _forget = Clock.After(end - Clock.RealNow, () => _first = null, realTime: true));
    }

    static bool HasComeWhole(Visual? hit) => hit?.GetSelfAndVisualAncestors().OfType<Control>().All(part => HasCome(part)) != false;

    /// <summary>
    /// Not if another key was pressed there a moment ago. One that has only been made anew has kept its name, and one that has the focus
    /// was chosen by the player.
    /// </summary>
    bool IsForKey(Press press)
    {
        var isForAnother = press.Button is { IsFocused: false } key && _heard is { Button: { } first } && key.Name != first.Name
            && press.Screen == _heard.Screen && press.Repeats(_heard);
        return !isForAnother && HasComeWhole(press.Hit);
    }

    bool IsForScreen(Press press)
    {
        if (press.Screen is Lobby { Popups.IsBetween: true }) return false;
        var isForAnother = _first is { } first && press.Screen != first.Screen && press.Repeats(first);
        var moment = isForAnother ? SeriesSeconds : ComingSeconds;
        return (!isForAnother || press.Time - _first!.Time >= moment) && (press.Screen is null || HasCome(press.Screen, moment));
    }

    Control? ScreenOf(Visual? part) => part?.GetSelfAndVisualAncestors().OfType<Control>()
        .FirstOrDefault(holder => holder is PopupView || holder.GetVisualParent() is { } layer && (layer is Wings || layer == _window.Root));

    sealed record Press(Control? Screen, Key Key, Point Place, Visual? Hit = null)
    {
        public double Time { get; } = Clock.RealNow;
        public Button? Button { get; } = Hit?.FindAncestorOfType<Button>(includeSelf: true);

        /// <summary>Escape may be struck quickly to step back through what lies open, but not to quit.</summary>
        public bool Repeats(Press first) =>
            Key == first.Key && Point.Distance(Place, first.Place) < DoubleReach && !(Key == Key.Escape && Screen is PopupView);
    }
}
