/*
 * Shows the spin event's levels as platforms on a dotted zigzag path and leads into the slot.
 * Begin lays out the ways and items once; ResetMap then plays the reveal on them, at the start and
 * again when a slot that has finished its level closes. The reveal is one sequence: the items grow
 * one after another, SetMapItems colours what has been reached, and the current level gets its
 * spin panel.
 */
using Avalonia.Controls.Shapes;

namespace Vell.Client;

/// <summary>The spin event's map: its levels along a path.</summary>
[ScreenAddress("SpinEvent")]
public sealed class EventSpinDefault : EventPage
{
    const double PathWidth = 1440;

    readonly Anchored _map = new();
    readonly List<Line> _ways = [];
    Sequence? _openScreeSequence;

    public EventSpinDefault() : base(PokerEventType.Spin)
    {
        Content = _map;
        _map.Add(new RichText { Classes = { "body", "lead" }, Text = EventTheme.Hint, Width = 1200 }, new Point(0, -470));
    }

    public List<EventLevelItem> LevelItemList { get; } = [];

    /// <summary>Draws the map anew for the player's level.</summary>
    public void ResetMap()
    {
        var current = Schedule.Level;
        // A reveal still under way is killed first, or its late steps would colour the map for the
        // level it had captured.
        _openScreeSequence?.Kill();
        _openScreeSequence = this.Sequence().Wait(0.2);
        Audio.PlayOneShot(Audio.Clip("swoosh"));
        _ways.ForEach(way => way.Stroke = Palette.Brush("InkFaint"));
        foreach (var (index, item) in LevelItemList.Index())
        {
            item.SetItem(index, Schedule.Event.Levels[index]);
            _openScreeSequence.Append(item.ScaleTo(1, 0.2).Ease(Ease.OutCirc));
        }
        // With a level past the last item ElementAtOrDefault finds nothing, and no spin panel
        // appears.
        _openScreeSequence.Wait(0.2).Call(() => SetMapItems(current)).Wait(0.2).Call(() => LevelItemList.ElementAtOrDefault(current)?.ShowSpinPanel());
    }

    public void ShowMachine()
    {
        if (Top == this) new EventSpinGame(this).Show(Schedule);
    }

    public static void AddPages(EventInfo info)
    {
        info.AddPage("SpinEvent/Info/Spin", () => EventInfo.Group("🎰", "💰", "Side_Product_1"));
        info.AddPage("SpinEvent/Info/Brew", () => EventInfo.Group("🧙‍♀️", "🧪", "🍄"));
    }

    protected override void AddInfoPages(EventInfo info)
    {
        AddEarningPage(info);
        AddPages(info);
    }

    protected override void Begin()
    {
        var count = Schedule.Event.Levels.Count;
        var places = Enumerable.Range(0, count).Select(level => PlaceOf(level, count)).ToList();
        var ways = _map.Add(new Canvas());
        foreach (var (from, to) in places.Zip(places.Skip(1)))
        {
            // The canvas counts y downwards and the places count it upwards, hence the minus; the
            // 20 sets the line a little below them.
            var way = new Line { StartPoint = new(from.X, 20 - from.Y), EndPoint = new(to.X, 20 - to.Y), StrokeThickness = 14 };
            way.StrokeLineCap = PenLineCap.Round;
            // A dash of length 0 with round caps is a dot. Gaps count in stroke widths, so the
            // dots lie 2 × 14 = 28 apart.
            way.StrokeDashArray = [0, 2];
            _ways.Add(ways.Add(way));
        }
        LevelItemList.AddRange(places.Select(place => _map.Add(new EventLevelItem(), place)));
        LevelItemList.ForEach(item => item.SpinButton.Click += (_, _) => ShowMachine());
        ResetMap();
    }

    protected override void OnGone() => Audio.SfxStop();

    [Opens(ViewerType.SpinEvent)]
    static void OpenEvent() => RunningEvents.Open(PokerEventType.Spin);

    /// <summary>The path climbs in a zigzag from the left to the right.</summary>
    static Point PlaceOf(int level, int count)
    {
        var way = Use.ToShare(level, count - 1);
        // Even levels start 240 below odd ones. Of five levels the first lands at (-720, -290) and
        // the last at (720, -180).
        return new((way - 0.5) * PathWidth, (level % 2 == 0 ? -290 : -50) + way * 110);
    }

    void SetMapItems(int current)
    {
        // At level 2, items 0 and 1 are passed, item 2 is reached but not passed, and the first
        // two ways turn gold.
        foreach (var (index, item) in LevelItemList.Index()) item.SetState(isReached: index <= current, isPassed: index < current);
        foreach (var way in _ways.Take(current)) way.Stroke = Palette.Brush("InkGold");
        Audio.PlayOneShot(Audio._audio.HandmeterPos.Ratio(current));
    }
}
