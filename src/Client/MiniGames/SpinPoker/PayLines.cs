/*
 * Draws the pay lines over the card grid and marks the ones that matter at the moment. The
 * constructor builds a hidden line and a number for each entry of SpinPokerRules.LineCards, so an
 * index into either list is the line's own number. Show then picks the visible lines, Label and
 * ClearLabels manage the win pills, and Shine sends a spark. Grid places turn into points through
 * PlaceOf.
 */
namespace Vell.Client;

/// <summary>What lies over the reels: the nine lines, their numbers at the left edge, and what each has won.</summary>
public sealed class PayLines : Anchored
{
    const double ColumnPitch = 190.4, RowPitch = 208;

    /// <summary>For each line a card of its own that carries its label.</summary>
    static readonly int[] LabelPlaces = [8, 1, 11, 12, 2, 14, 4, 13, 3];

    readonly List<WinLine> _lines = [];
    readonly List<ContentControl> _numbers = [];
    readonly Dictionary<int, Control> _labels = [];

    public PayLines()
    {
        Width = 1000;
        Height = 624;
        IsHitTestVisible = false;
        foreach (var places in SpinPokerRules.LineCards)
        {
            var line = new WinLine
            {
                Rows = [.. RowsOf(places)], Width = Width, Height = Height, MayLag = true, IsVisible = false,
                Opacity = 0.8,
            };
            _lines.Add(this.Add(line));
        }
        foreach (var (line, places) in SpinPokerRules.LineCards.Index())
        {
            // Lines that begin on the same card would have their numbers on one spot: the first
            // stays level with the card, the second goes 56 up, later ones 56 down.
            var among = SpinPokerRules.LineCards.Take(line).Count(other => other[0] == places[0]);
            var place = new Point(-Width / 2 - 4, PlaceOf(places[0]).Y + 56 * among switch { 0 => 0, 1 => 1, _ => -1 });
            _numbers.Add(this.Add(new ContentControl { Classes = { "total" }, Content = $"{line + 1}", Scale = 0.85 }, place));
        }
    }

    /// <summary>How many lines are played.</summary>
    public int Played
    {
        set
        {
            foreach (var (line, number) in _numbers.Index()) number.Opacity = line < value ? 1 : 0.25;
        }
    }

    protected override bool BypassFlowDirectionPolicies => true;

    public static IEnumerable<int> RowsOf(int[] places) => places.Select(place => place / SpinPokerRules.Columns);

    public void Show(IEnumerable<int> lines)
    {
        var shown = lines.ToHashSet();
        foreach (var (index, line) in _lines.Index())
        {
            line.IsVisible = shown.Contains(index);
            _numbers[index].Classes.Set("best", line.IsVisible);
            // A line without a label is skipped.
            _labels.GetValueOrDefault(index)?.IsVisible = line.IsVisible;
        }
    }

    public void Label(int line, string markup)
    {
        var text = new RichText { Classes = { "number", "centred" }, FontSize = 24, MinFontSize = 18, Text = markup };
        var pill = new Border
        {
            Classes = { "pill" }, Background = Palette.Brush("Night"), MaxWidth = 186, Padding = new(12, 0),
            Child = text,
        };
        // Call ClearLabels before labelling a line again, since the dictionary would lose the old
        // pill and leave it on screen.
        _labels[line] = this.Add(pill, PlaceOf(LabelPlaces[line]) - new Point(0, 76));
    }

    public void ClearLabels()
    {
        foreach (var label in _labels.Values) label.Destroy();
        _labels.Clear();
    }

    /// <summary>A spark runs along a line.</summary>
    public void Shine(int line)
    {
        Point[] way = [.. SpinPokerRules.LineCards[line].Select(PlaceOf)];
        var spark = this.Add(new Picture { Of = "✨", Width = 80, Height = 80 }, way[0]);
        spark.MoveAlong(way[1..], 1.2, curved: false).Ease(Ease.Linear).OnComplete(spark.Destroy);
    }

    /// <summary>
    /// Measured from the middle card with y pointing up: place 7 gives (0, 0), place 14, the last
    /// of the bottom row, gives (380.8, -208).
    /// </summary>
    static Point PlaceOf(int place) =>
        new((place % SpinPokerRules.Columns - 2) * ColumnPitch, (1 - place / SpinPokerRules.Columns) * RowPitch);
}
