namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>A carousel whose middle item is largest and highest. Content positions start at 0 and fall by <see cref="ItemSizeX"/> an item.</summary>
public class ScrollScalerSimple : SnapStrip
{
    public ScrollScalerSimple()
    {
        IndexChanged += index => OnChanged?.Invoke(index);
        this.WhenShown(() => OnEnabled?.Invoke());
    }

    public event Action? OnSetUp, OnEnabled;
    public event Action<int>? OnChanged;

    public double PositionAnimY { get => MiddleLift; set => MiddleLift = value; }
    public double ScaleAnimAmount { get => MiddleGrowth; set => MiddleGrowth = value; }

    /// <summary>From one item's middle to the next; unless set, the items are spread over <see cref="ContentWidth"/>.</summary>
    public double ItemSizeX { get; set; }

    /// <summary>From the first item's middle to the last's.</summary>
    public double ContentWidth { get; set; }

    /// <summary>Sets up with the children it was given in markup.</summary>
    public bool SetOnStart { get; set; }

    /// <summary>One item stands in the middle; none leaves all as it is.</summary>
    public void Initialize(IReadOnlyList<Control> items)
    {
        if (items.Count == 0) return;
        Control[] taken = [.. items];
        Children.Clear();
        Children.AddRange(taken);
        if (ItemSizeX != 0) ContentWidth = ItemSizeX * (taken.Length - 1);
        else if (taken.Length > 1) ItemSizeX = ContentWidth / (taken.Length - 1);
        Pitch = ItemSizeX;
        GoTo(Index, instant: true, notify: false);
        OnSetUp?.Invoke();
    }

    /// <summary>Goes to the item nearest to a content position.</summary>
    public void GoToPosition(double toGoPosition, bool instant = false, bool invokeChange = true) =>
        GoTo(ItemSizeX == 0 ? 0 : Nearest(-toGoPosition / ItemSizeX), instant, invokeChange);

    /// <summary>The next item in a direction, without moving.</summary>
    public int GoNext(bool forward) => (int)(forward ? Math.Ceiling(Place) : Math.Floor(Place));

    public double Clamp01() => Place;

    public double ClosestXPosition() => -Nearest(Place) * ItemSizeX;

    protected override void OnInitialized()
    {
        base.OnInitialized();
        if (SetOnStart) Initialize(Children);
    }

    static int Nearest(double place) => (int)Math.Floor(place + 0.5);
}
