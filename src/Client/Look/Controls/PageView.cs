using Avalonia.LogicalTree;

namespace Vell.Client;

/// <summary>
/// The base of every screen that fills the window: a backdrop, and a top bar with its Header, the way back and the live balances, which lead
/// to the store. The content has all 1920 x 1080 units and leaves the upper 120 to the bar. It is there at once, and what lies behind it rests.
/// </summary>
public class PageView : PopupView
{
    public static readonly StyledProperty<Control?> BackdropProperty = AvaloniaProperty.Register<PageView, Control?>(nameof(Backdrop));
    public static readonly DirectProperty<PageView, TopBar> BarProperty = AvaloniaProperty.RegisterDirect<PageView, TopBar>(nameof(Bar), page => page.Bar);

    IReadOnlyList<Action> _parts = [];

    public PageView()
    {
        Classes.AddRange(["bare", "page"]);
        Bar.BackAsked += Dismiss;
        Bar.ChipsAsked += () => OpenStore(StoreType.Chip);
        Bar.GoldAsked += () => OpenStore(StoreType.Gold);
        Purse.Follow(this, ShowBalances);
        this.WhenShown(Enter);
        this.WhenHidden(() => Bar.Chips = Bar.Gold = null); // so that it does not count from the old amounts when it opens again
    }

    /// <summary>What stands still behind the content; the stage unless it is set.</summary>
    public Control? Backdrop { get => GetValue(BackdropProperty); set => SetValue(BackdropProperty, value); }

    public TopBar Bar { get; } = new();

    /// <summary>What lies in the middle of the bar, such as tabs.</summary>
    public Controls Middle => Bar.Children;

    /// <summary>Round buttons and further balances, at the right end of the bar.</summary>
    public Controls Keys => Bar.Keys;

    public bool ShowsChips { get; set; } = true;
    public bool ShowsGold { get; set; } = true;

    /// <summary>For a page of many parts: its ground is there at once, and they come in over the next frames, in their order.</summary>
    public bool ComesInPortions { get; set; }

    protected virtual void OpenStore(StoreType tab) => Viewers.ChipStore.Show(tab, "ShopClickLobby");

    // The parts get their styles as soon as the page has a parent.
    protected override void OnAttachedToLogicalTree(LogicalTreeAttachmentEventArgs e)
    {
        if (ComesInPortions && Content is Panel whole) _parts = Portions.TakeApart(whole);
        ComesInPortions = false;
        base.OnAttachedToLogicalTree(e);
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        this.InPortions(_parts);
        _parts = [];
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == HeaderProperty) Bar.Title = Header as string;
    }

    void ShowBalances()
    {
        Bar.Chips = ShowsChips ? Purse.Chips : null;
        Bar.Gold = ShowsGold ? Purse.Gold : null;
    }

    void Enter()
    {
        Backdrop ??= new StageBackdrop();
        Audio.PlayOneShot(Audio._audio.panelOpen);
    }
}
