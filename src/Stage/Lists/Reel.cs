using Avalonia.Layout;

namespace Vell.Stage;

/// <summary>Items on an endless band, as in a slot machine; only those in sight have cells.</summary>
public class Reel : Panel
{
    /// <summary>For each cell, the place on the unrolled band that it shows.</summary>
    readonly List<long?> _shown = [];
    Func<Control>? _make;
    Action<Control, int>? _fill;
    int _count;
    double _speed;
    Tween? _motion;

    public Reel() => ClipToBounds = true;

    /// <summary>Another item has come into the middle: time for a tick.</summary>
    public event Action<int>? Passed;

    public Orientation Orientation { get; set; } = Orientation.Vertical;
    /// <summary>The length of a cell.</summary>
    public double Pitch { get; set; } = 100;
    /// <summary>The item nearest to the middle.</summary>
    public int Index => Wrap((long)Math.Round(Place));
    public bool IsTurning => _motion is { IsActive: true };

    /// <summary>What is in the middle, counted in items and on past the last one.</summary>
    public double Place
    {
        get;
        set
        {
            var before = Math.Round(field);
            field = value;
            PlaceCells();
            if (Math.Round(value) != before) Passed?.Invoke(Index);
        }
    }

    /// <summary>Puts items on the band; it stays where it is and goes on turning.</summary>
    public void Show<TItem, TCell>(IEnumerable<TItem> items, Func<TCell> make, Action<TCell, TItem> fill) where TCell : Control
    {
        TItem[] band = [.. items];
        (_count, _make, _fill) = (band.Length, make, (cell, index) => fill((TCell)cell, band[index]));
        this.DestroyChildren();
        _shown.Clear();
        InvalidateMeasure();
    }

    /// <summary>Turns evenly until it is stopped. A positive speed, in items a second, moves the cells up or to the left.</summary>
    public void Spin(double speed)
    {
        _speed = speed;
        Run(Tween.Value(Place, Place + speed, 1, place => Place = place).Ease(Ease.Linear).Forever(Loop.Incremental));
    }

    /// <summary>Runs out, from its speed and in its direction, with the item in the middle after just this time and at least these whole rounds.</summary>
    public Tween StopAt(int index, double seconds, int rounds = 0)
    {
        var (direction, unbraked, count) = (_speed < 0 ? -1 : 1, IsTurning ? Math.Abs(_speed) * seconds : 0, Math.Max(1, _count));
        // With less than a third of the unbraked way it would run past the item and come back.
        var least = Math.Max(unbraked / 3, rounds * count);
        var end = index + direction * count * Math.Ceiling((direction * (Place - index) + least) / count);
        var slope = unbraked > 0 ? unbraked / Math.Abs(end - Place) : 3;
        return Run(Tween.Value(Place, end, seconds, place => Place = place).Ease(new Ease(time => Route.Hermite(0, slope, 1, 0, time))));
    }

    /// <summary>Halts where it is.</summary>
    public void Stop() => _motion?.Kill();

    protected override Size MeasureOverride(Size available)
    {
        var length = Math.Min(Orientation.Along(available), Orientation.Along(Scaled.CanvasSize));
        while (_count > 0 && Children.Count < length / Pitch + 1)
        {
            Children.Add(_make!());
            _shown.Add(null);
        }
        PlaceCells();
        return base.MeasureOverride(Orientation.SizeOf(Pitch, Orientation.Across(available)));
    }

    protected override Size ArrangeOverride(Size size)
    {
        foreach (var cell in Children) cell.Arrange(new Rect(size).CenterRect(new Rect(Orientation.SizeOf(Pitch, Orientation.Across(size)))));
        return size;
    }

    Tween Run(Tween motion)
    {
        Stop();
        return _motion = motion.On(this);
    }

    void PlaceCells()
    {
        var first = (long)Math.Ceiling(Place - _shown.Count / 2.0);
        for (var at = first; at < first + _shown.Count; at++)
        {
            var cell = Wrap(at, _shown.Count);
            if (_shown[cell] != at) _fill!(Children[cell], Wrap(at));
            _shown[cell] = at;
            Children[cell].Position = Orientation.PositionOf((at - Place) * Pitch);
        }
    }

    int Wrap(long place) => Wrap(place, Math.Max(1, _count));

    static int Wrap(long place, int count) => (int)((place % count + count) % count);
}
