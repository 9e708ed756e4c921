using Avalonia.Controls.Primitives;
using Avalonia.Data;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.VisualTree;

namespace Vell.Client;

/// <summary>
/// The base of every popup: a veil that keeps all input from what lies behind, and the content in a frame with its Header on a ribbon.
/// It eases in each time it is shown. Class "bare" leaves the frame out; "page" is for what fills the whole window: that is there, and gone, at once.
/// </summary>
public class PopupView : View
{
    public static readonly StyledProperty<object?> HeaderProperty = HeaderedContentControl.HeaderProperty.AddOwner<PopupView>();
    public static readonly StyledProperty<double> FrameWidthProperty = AvaloniaProperty.Register<PopupView, double>(nameof(FrameWidth), 760);
    public static readonly StyledProperty<bool> CanDismissProperty = PopupFrame.CanDismissProperty.AddOwner<PopupView>();

    const double InSeconds = 0.28, OutSeconds = 0.15, SmallScale = 0.86;

    static readonly List<PopupView> Shown = [];

    Control? _veil, _body;
    PopupView? _question;
    Tween? _easing;
    IDisposable?[] _covered = [];
    bool _closing;

    public PopupView()
    {
        (Focusable, IsTabStop) = (true, false);
        KeyboardNavigation.SetTabNavigation(this, KeyboardNavigationMode.Cycle);
        AddHandler(KeyDownEvent, (_, press) => press.Handled |= _closing && press.Key != Key.Escape, RoutingStrategies.Tunnel);
        AddHandler(LostFocusEvent, (_, loss) => KeepFocus(loss.Source as Control));
        this.WhileShown(Enter, Leave);
    }

    /// <summary>Once it has eased out after <see cref="Close"/>.</summary>
    public event Action? Closed;

    /// <summary>Some popup has begun to open or to close.</summary>
    public static event Action? TopChanged;

    /// <summary>All that are open, from the lowest up.</summary>
    public static PopupView[] Opened => [.. Shown.Where(popup => !popup._closing).OrderBy(popup => popup.ZIndex)];

    /// <summary>The one that the keys are meant for: the last opened, unless it lies under a dialog.</summary>
    public static PopupView? Top => Opened.LastOrDefault();

    /// <summary>A whole screen covers the scene, or is on its way in or out.</summary>
    public static bool HasPage => Shown.Exists(popup => popup is PageView);

    public object? Header { get => GetValue(HeaderProperty); set => SetValue(HeaderProperty, value); }
    public double FrameWidth { get => GetValue(FrameWidthProperty); set => SetValue(FrameWidthProperty, value); }

    /// <summary>False for a question that must be answered: no close button, no Escape.</summary>
    public bool CanDismiss { get => GetValue(CanDismissProperty); set => SetValue(CanDismissProperty, value); }

    /// <summary>Whether a press beside the frame dismisses it.</summary>
    public bool DismissOnVeil { get; set; }

    /// <summary>Hidden instead of destroyed when it closes, to be opened again.</summary>
    public bool KeepWhenClosed { get; set; }

    public bool IsOpen => Shown.Contains(this) && !_closing;

    bool IsPage => Classes.Contains("page");

    /// <summary>Shows it on top of its layer; one that lies nowhere yet is put into the given layer, or else onto the current scene.</summary>
    public void Open(Panel? layer = null)
    {
        if (_closing)
        {
            _closing = false;
            _easing!.Kill();
            if (this.IsShown) EaseIn();
        }
        if (Parent is null) (layer ?? GameWindow.Current!.Scene ?? GameWindow.Current.Root).Children.Add(this);
        this.BringToFront();
        IsVisible = true;
        if (Shown.Remove(this)) Shown.Add(this);
    }

    public void Close()
    {
        if (_closing || this.IsGone) return;
        _question?.Close();
        if (!IsOpen || IsPage)
        {
            Finish();
            return;
        }
        _closing = true;
        _body!.IsHitTestVisible = false;
        Animate(isIn: false).OnComplete(Finish);
    }

    /// <summary>What the close button and Escape do.</summary>
    public void Dismiss()
    {
        if (CanDismiss && IsOpen) OnDismissed();
    }

    protected virtual void OnDismissed() => Close();

    /// <summary>Opens a popup that goes when this one does.</summary>
    protected void Ask(PopupView question) => (_question = question).Open(Parent as Panel);

    /// <summary>Puts the body where it eases in from.</summary>
    protected virtual void PutAway(Control body) => (body.Opacity, body.Scale) = (0, SmallScale);

    protected virtual Sequence Move(Sequence easing, Control body, bool isIn) => easing
        .Append(isIn ? body.ScaleTo(1, InSeconds).Ease(Ease.OutBack) : body.ScaleTo(SmallScale, OutSeconds).Ease(Ease.InQuad))
        .Join(body.FadeTo(isIn ? 1 : 0, OutSeconds));

    // From the popup itself the toolkit would go on to what lies behind.
    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        if (e.Key != Key.Tab || !IsFocused) return;
        e.Handled = true;
        this.GetVisualDescendants().OfType<InputElement>()
            .FirstOrDefault(part => part is { Focusable: true, IsEffectivelyVisible: true, IsEffectivelyEnabled: true })?.Focus(NavigationMethod.Tab);
    }

    protected override void OnApplyTemplate(TemplateAppliedEventArgs e)
    {
        base.OnApplyTemplate(e);
        (_veil, _body) = (e.NameScope.Get<Control>("PART_Veil"), e.NameScope.Get<Control>("PART_Body"));
        e.NameScope.Find<PopupFrame>("PART_Frame")?.CloseAsked += Dismiss;
        e.NameScope.Find<Button>("PART_Close")?.Click += (_, _) => Dismiss();
        _veil.PointerPressed += (_, _) =>
        {
            if (DismissOnVeil) Dismiss();
        };
    }

    // From a part that is hidden or locked, the keys would go on to what lies behind.
    void KeepFocus(Control? left)
    {
        if (IsOpen && left is not { IsEffectivelyVisible: true, IsEffectivelyEnabled: true }) Clock.Post(() =>
        {
            if (Top == this && TopLevel.GetTopLevel(this)?.FocusManager?.GetFocusedElement() is null) Focus();
        });
    }

    void Enter()
    {
        Shown.Add(this);
        if (_closing) return;
        ApplyTemplate();
        if (!IsPage)
        {
            _veil!.Opacity = 0;
            PutAway(_body!);
        }
        EaseIn();
    }

    void EaseIn()
    {
        _body!.IsHitTestVisible = true;
        Presses.Announce(this);
        if (!IsKeyboardFocusWithin && Top?.ZIndex <= ZIndex) Focus();
        if (IsPage) CoverScene();
        else Animate(isIn: true);
    }

    // What a page hides need not be drawn.
    void CoverScene()
    {
        var behind = this.GetSelfAndVisualAncestors().TakeWhile(layer => layer is not Scaled)
            .SelectMany(layer =>
                (layer.GetVisualParent() as Panel)?.Children.TakeWhile(child => child != layer).Where(child => child.ZIndex <= layer.ZIndex) ?? []);
        _covered = [.. behind.Where(part => part.IsVisible).Select(part => part.SetValue(OpacityProperty, 0, BindingPriority.Animation))];
        TopChanged?.Invoke();
    }

    void Leave()
    {
        if (!_closing) _easing?.Kill();
        Array.ForEach(_covered, part => part?.Dispose());
        _covered = [];
        Shown.Remove(this);
        if (Top is { IsKeyboardFocusWithin: false } below) below.Focus();
        TopChanged?.Invoke();
    }

    // The body moves as one bitmap, so its parts do not shine through each other. To copy what lies behind as well would take longer than to draw it.
    Sequence Animate(bool isIn)
    {
        _easing?.Kill();
        var bitmap = _body!.SetValue(Scaled.AsBitmapProperty, true, BindingPriority.Animation);
        var easing = this.Sequence().RealTime().OnEnd(() => bitmap?.Dispose());
        _easing = Move(easing, _body!, isIn).Join(_veil!.FadeTo(isIn ? 1 : 0, OutSeconds));
        TopChanged?.Invoke();
        return easing;
    }

    void Finish()
    {
        _closing = false;
        if (KeepWhenClosed) IsVisible = false;
        else this.Destroy();
        Closed?.Invoke();
    }
}
