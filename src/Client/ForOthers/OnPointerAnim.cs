using Avalonia.Interactivity;

namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>While the pointer is over it, a highlight fades in and an icon grows or shrinks; a click brings both back.</summary>
public class OnPointerAnim : Panel
{
    const double Seconds = 0.3;

    public OnPointerAnim()
    {
        Background = Brushes.Transparent;
        PointerEntered += (_, _) => Animate(true);
        PointerExited += (_, _) => Animate(false);
        AddHandler(PointerReleasedEvent, (_, _) => Animate(false), RoutingStrategies.Bubble, handledEventsToo: true);
    }

    [ResolveByName] public Control? Icon { get; set; }
    [ResolveByName] public Control? faderImage { get; set; }
    public bool playGrowAnim { get; set; } = true;
    public bool growBig { get; set; }
    public bool isActive { get; set; } = true;

    void Animate(bool over)
    {
        if (!isActive) return;
        Tween.KillAll(this);
        faderImage?.FadeTo(over ? 1 : 0, Seconds).Tag(this);
        if (playGrowAnim) Icon?.ScaleTo(!over ? 1 : growBig ? 1.1 : 0.8, Seconds).Tag(this);
    }
}
