using Avalonia.VisualTree;

namespace Vell.Stage;

/// <summary>Follows one element's way from shown to hidden to gone; made when somebody first asks.</summary>
sealed class Life
{
    /// <summary>Inherited: all inside a destroyed element is gone with it.</summary>
    public static readonly AttachedProperty<bool> IsGoneProperty = AvaloniaProperty.RegisterAttached<Life, Control, bool>("IsGone", inherits: true);
    static readonly AttachedProperty<Life?> LifeProperty = AvaloniaProperty.RegisterAttached<Life, Control, Life?>("Life");

    readonly Control _element;

    static Life()
    {
        Visual.IsVisibleProperty.Changed.AddClassHandler<Visual>((element, _) =>
        {
            if (!element.IsAttachedToVisualTree()) return;
            if (element is Wings { IsVisible: true }) Enter(element);
            else UpdateAll(element);
        });
        IsGoneProperty.Changed.AddClassHandler<Control>((element, _) => { if (element.IsGone) element.GetValue(LifeProperty)?.End(); });
    }

    Life(Control element)
    {
        _element = element;
        IsShown = element.IsShown;
        element.AttachedToVisualTree += (_, _) => Update();
        element.DetachedFromVisualTree += (_, _) => Become(false);
        element.SetValue(LifeProperty, this);
    }

    public event Action? Shown, Hidden, Gone;

    public bool IsShown { get; private set; }
    /// <summary>The element on its way to another parent: neither it nor what it holds counts as hidden meanwhile.</summary>
    public static Control? Moving { get; set; }

    public static Life Of(Control element) => element.GetValue(LifeProperty) ?? new Life(element);

    public static void UpdateAll(Visual element)
    {
        element.GetValue(LifeProperty)?.Update();
        var children = (IReadOnlyList<Visual>)element.GetVisualChildren();
        for (var i = 0; i < children.Count; i++) UpdateAll(children[i]);
    }

    /// <summary>As if it came into the window only now: the inner first, each created and then shown.</summary>
    static void Enter(Visual element)
    {
        var children = (IReadOnlyList<Visual>)element.GetVisualChildren();
        for (var i = 0; i < children.Count; i++) Enter(children[i]);
        (element as View)?.Create();
        element.GetValue(LifeProperty)?.Update();
    }

    void Update() => Become(_element.IsShown);

    void Become(bool shown)
    {
        if (shown == IsShown || Moving is not null && (Moving == _element || Moving.IsVisualAncestorOf(_element))) return;
        IsShown = shown;
        Raise(shown ? Shown : Hidden);
    }

    void End()
    {
        Become(false);
        var gone = Gone;
        Shown = Hidden = Gone = null;
        Raise(gone);
    }

    void Raise(Action? handlers)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers)) Faults.Guard(_element.GetType().Name, handler);
    }
}
