/*
 * Keeps a row of ten places, with a fixed empty disc in each and the results laid over them. Add
 * puts a new mark in the first place and slides the older ones along; _wins holds the marks in the
 * same order, newest at index 0.
 */
namespace Vell.Client;

/// <summary>Which hand won the last rounds of hold'em bet, the newest first.</summary>
public sealed class LastWins : Pane
{
    const int Kept = 10;
    const double Cell = 52, Seconds = 0.5;

    /// <summary>By spot: the tie, the left and the right hand.</summary>
    public static readonly string[] Tints = ["ActionWin", "ActionCall", "ActionAllIn"];

    /// <summary>
    /// Indexed by spot like Tints, so both arrays must keep the same order.
    /// </summary>
    static readonly string[] WinSprite = ["handshake", "caret-left-bold", "caret-right-bold"];

    readonly Anchored _row = new() { Width = Kept * Cell, Height = Cell };
    readonly List<(int Spot, Control Mark)> _wins = [];

    public LastWins()
    {
        var title = new LocalizedText { TranslationName = "HoldemBet/LastResults", Classes = { "caption", "centred" } };
        (Padding, IsHitTestVisible, Child) = (new(20, 8, 20, 12), false, new StackPanel { Children = { title, _row } });
        for (var place = 0; place < Kept; place++) _row.Add(Disc("Well"), new Point(XOf(place), 0));
    }

    public IEnumerable<int> Spots => _wins.Select(win => win.Spot);

    /// <summary>
    /// Without this the control would look for styles under its own type and miss those of Pane.
    /// </summary>
    protected override Type StyleKeyOverride => typeof(Pane);

    public void Add(int spot)
    {
        var mark = _row.Add(Disc(Tints[spot]), new Point(XOf(0), 0));
        mark.Child = new Icon { Of = WinSprite[spot], Width = 28, Height = 28 };
        mark.ScaleTo(1, Seconds).From(0).Ease(Ease.OutBack);
        // The tenth mark has nowhere to go, so the cap holds it in the last place, where it
        // shrinks away below.
        foreach (var (place, older) in _wins.Index()) older.Mark.MoveXTo(XOf(Math.Min(place + 1, Kept - 1)), Seconds);
        _wins.Insert(0, (spot, mark));
        if (_wins.Count <= Kept) return;
        // The method is bound to this mark now, so it still hits the right one after RemoveAt.
        _wins[Kept].Mark.ScaleTo(0, Seconds).OnComplete(_wins[Kept].Mark.Destroy);
        _wins.RemoveAt(Kept);
    }

    public void Clear()
    {
        _wins.ForEach(win => win.Mark.Destroy());
        _wins.Clear();
    }

    /// <summary>
    /// Centres the row on zero: place 0 lies at -234 and place 9 at 234.
    /// </summary>
    static double XOf(int place) => (place - (Kept - 1) / 2.0) * Cell;

    static Border Disc(string tint) => new() { Width = 44, Height = 44, CornerRadius = new(22), Background = Palette.Brush(tint) };
}
