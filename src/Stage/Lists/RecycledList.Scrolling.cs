using Avalonia.Controls.Primitives;
using Avalonia.Input;
using Avalonia.Layout;

namespace Vell.Stage;

public partial class RecycledList
{
    readonly ScrollBar _bar = new() { ZIndex = 1, Visibility = ScrollBarVisibility.Auto };
    readonly Glide _glide;
    (int Index, double Align, double Seconds)? _goal;
    Tween? _journey;
    Job? _rest;
    bool _scrolledBack;
    (int Line, double Within) _toldPlace;
    int _toldCount;

    public RecycledList()
    {
        (ClipToBounds, Background) = (true, Brushes.Transparent);
        Children.Add(_bar);
        _glide = new Glide(ScrollBy);
        _ = new DragGesture(this, () => CanScroll ? Orientation : null)
        {
            Pressed = StopScrolling, Dragged = distance => ScrollBy(distance), Released = _glide.Throw,
        };
        _bar.Scroll += (_, e) => Offset = e.NewValue;
        this.WhenHidden(_glide.Stop);
    }

    /// <summary>The place has changed, by whatever means.</summary>
    public event Action? Scrolled;
    /// <summary>The last item has come into sight, for the first time since their count changed: time for the next page.</summary>
    public event Action? EndReached;

    public bool IsAtStart { get; private set; } = true;
    public bool IsAtEnd { get; private set; } = true;
    /// <summary>Whether the player can scroll.</summary>
    public bool IsScrollable { get; set; } = true;
    public bool HasBar { get; set; } = true;
    /// <summary>The first item in sight.</summary>
    public int FirstIndex => _firstItems[_line];

    /// <summary>Distance from the start; exact where rows are of one length, else a guess.</summary>
    public double Offset
    {
        get => PaddingAtStart - StartOf(0);
        set
        {
            StopScrolling();
            if (value > 0 && value >= MostOffset) ScrollToEnd();
            else
            {
                _goal = null;
                _scrolledBack = true;
                IsAtStart = value <= 0;
                IsAtEnd = false;
                for ((_line, _within) = (0, value - PaddingAtStart); _line < Lines - 1 && _within >= LengthOf(_line); _line++) _within -= LengthOf(_line);
                Move();
            }
        }
    }

    public double MostOffset => Math.Max(0, Offset + StartOf(Lines) - Spacing + PaddingAtEnd - Viewport);

    bool CanScroll => IsScrollable && !(IsAtStart && IsAtEnd);

    /// <summary>Also before the list has its size.</summary>
    /// <param name="align">Where the item comes to lie: 0 at the start, 0.5 in the middle, 1 at the end.</param>
    public void ScrollTo(int index, double align = 0, double seconds = 0)
    {
        StopScrolling();
        _goal = (index, align, seconds);
        InvalidateMeasure();
    }

    public void ScrollToEnd(double seconds = 0) => ScrollTo(int.MaxValue, 1, seconds);

    public void StopScrolling()
    {
        _glide.Stop();
        _journey?.Kill();
    }

    protected override void OnPointerWheelChanged(PointerWheelEventArgs e)
    {
        if (!CanScroll) return;
        _journey?.Kill();
        _glide.Wheel(-e.Delta.X - e.Delta.Y);
        e.Handled = true;
    }

    bool ScrollBy(double distance)
    {
        if (distance > 0 ? IsAtEnd : IsAtStart) return false;
        _within += distance;
        _scrolledBack |= distance < 0;
        Move();
        return true;
    }

    /// <summary>Moving rows are copied as bitmaps, which is ten times quicker; at rest they are drawn, which is sharper.</summary>
    void Move()
    {
        if (_rest is not { IsActive: true }) KeepRowsAsBitmaps(true);
        _rest?.Cancel();
        _rest = Clock.After(0.3, () => KeepRowsAsBitmaps(false), realTime: true);
        InvalidateMeasure();
    }

    void KeepRowsAsBitmaps(bool keep)
    {
        foreach (var (row, _) in _rows.Values) Scaled.SetAsBitmap(row, keep);
    }

    /// <summary>Goes to the goal and, if that is to take time, a stretch back from which it then travels: only so is the way known exactly.</summary>
    void Reach((int Index, double Align, double Seconds) goal)
    {
        var (from, fromWithin) = (_line, _within);
        _goal = null;
        _line = LineOf(Math.Clamp(goal.Index, 0, _items.Length - 1));
        _within = -double.Lerp(PaddingAtStart, Viewport - PaddingAtEnd - MeasureLine(_line) + Spacing, goal.Align);
        Settle();
        if (goal.Seconds <= 0) return;

        var (way, travelled) = (Math.Clamp(-StartOf(from) - fromWithin, -2 * Viewport, 2 * Viewport), 0.0);
        _within -= way;
        Settle();
        _journey = Tween.Value(0, way, goal.Seconds, at =>
        {
            ScrollBy(at - travelled);
            travelled = at;
        }).Ease(Ease.OutCubic).RealTime().On(this);
    }

    void MeasureBar()
    {
        var upright = Orientation == Orientation.Vertical;
        (_bar.HorizontalAlignment, _bar.VerticalAlignment) =
            upright ? (HorizontalAlignment.Right, VerticalAlignment.Stretch) : (HorizontalAlignment.Stretch, VerticalAlignment.Bottom);
        _bar.Orientation = Orientation;
        _bar.ViewportSize = Viewport;
        _bar.LargeChange = Viewport;
        _bar.Maximum = HasBar && CanScroll ? MostOffset : 0;
        _bar.Value = Offset;
        _bar.Measure(_room);
        _barRoom = Orientation.Across(_bar.DesiredSize);
    }

    /// <summary>The events come after the layout, so that a handler may change the list.</summary>
    void TellPlace()
    {
        if (_toldPlace != (_line, _within) && Scrolled is not null)
        {
            LayoutUpdated -= TellScrolled;
            LayoutUpdated += TellScrolled;
        }
        _toldPlace = (_line, _within);
        if (_endLine < Lines || _toldCount == _items.Length) return;
        _toldCount = _items.Length;
        if (Lines > 0 && EndReached is not null) Clock.Post(EndReached);
    }

    /// <summary>Not posted to the clock: its extra tick would scroll a gliding list again, and so on without a pause between frames.</summary>
    void TellScrolled(object? sender, EventArgs e)
    {
        LayoutUpdated -= TellScrolled;
        Scrolled?.Invoke();
    }
}
