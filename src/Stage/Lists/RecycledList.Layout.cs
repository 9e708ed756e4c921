/*
 * Lays out just the lines in sight, starting from _line, with _within as the distance from that
 * line's start to the near edge of the view. Measuring goes to a goal or settles around the
 * present place, which also sets _endLine, the line after the last one filled in; arranging then
 * only reads these and _lengths. BreakIntoLines has to run first when items or columns change,
 * since the rest relies on its line table.
 */
namespace Vell.Stage;

// The place in the list is a line and a distance into it, not a distance from the start: lines whose length is only guessed cannot shift what is in sight.
public partial class RecycledList
{
    /// <summary>The first item of each line, and the count of items at the end.</summary>
    readonly List<int> _firstItems = [0];
    /// <summary>With the spacing; 0 where the line was not measured yet.</summary>
    double[] _lengths = [];
    double _guessedLength = 100, _within, _barRoom;
    int _line, _endLine, _measuredLines;
    Size _room;

    int Lines => _lengths.Length;
    double Viewport => Orientation.Along(_room);
    double PaddingAtStart => Orientation.Along(new Vector(Padding.Left, Padding.Top));
    double PaddingAtEnd => Orientation.Along(new Vector(Padding.Right, Padding.Bottom));

    protected override Size MeasureOverride(Size available)
    {
        // An unbounded offer is cut to the canvas; with an endless viewport every line would be
        // filled in.
        _room = new Size(Math.Min(available.Width, Scaled.CanvasSize.Width), Math.Min(available.Height, Scaled.CanvasSize.Height));
        var sticks = SticksToEnd && !_scrolledBack;
        _scrolledBack = false;
        var barRoom = _barRoom;
        Place(_goal);
        // Another _barRoom changes the breadth of the rows, so they are placed again, now from the
        // place just reached.
        if (barRoom != _barRoom) Place(null);
        TellPlace();
        return _room;

        void Place((int, double, double)? goal)
        {
            if (Lines == 0) (IsAtStart, IsAtEnd) = (true, true);
            else if (goal is not null) Reach(goal.Value);
            else if (sticks && IsAtEnd) Reach((_items.Length, 1, 0));
            else Settle();
            MeasureBar();
        }
    }

    protected override Size ArrangeOverride(Size size)
    {
        var (start, side) = (-_within, Orientation.Across(new Vector(Padding.Left, Padding.Top)));
        for (var line = _line; line < _endLine; start += _lengths[line++])
        {
            var cell = Orientation.SizeOf(_lengths[line] - Spacing, BreadthIn(line));
            for (var index = _firstItems[line]; index < _firstItems[line + 1]; index++)
            {
                RowOf(index)?.Arrange(new Rect(Orientation.PointOf(start, side + (index - _firstItems[line]) * (BreadthIn(line) + Spacing)), cell));
            }
        }
        _bar.Arrange(new Rect(size));
        return size;
    }

    void BreakIntoLines()
    {
        _firstItems.Clear();
        for (int index = 0, free = 0; index < _items.Length; index++)
        {
            // With 3 columns, item 0 opens a line and leaves 2 free, items 1 and 2 use them up,
            // and item 3 opens the next. A header leaves none, so it stands alone.
            var header = KindOf(index).IsHeader;
            if (header || free == 0) _firstItems.Add(index);
            free = header ? 0 : (free == 0 ? Columns : free) - 1;
        }
        _lengths = new double[_firstItems.Count];
        _firstItems.Add(_items.Length);
        _line = _endLine = Math.Clamp(_line, 0, Math.Max(0, Lines - 1));
    }

    /// <summary>Brings the place within the list, and leaves rows for just the lines in sight.</summary>
    void Settle()
    {
        while (_line < Lines - 1 && _within >= MeasureLine(_line))
        {
            _within -= _lengths[_line++];
            // Done at each step, so that a long way does not pile up rows for the lines passed.
            KeepOnly(_firstItems[_line], _items.Length);
        }
        FindFirstLine();
        var gap = FillToEnd();
        if (gap > 0)
        {
            // Content ending 60 short of the far edge moves back by 60, which may bring earlier
            // lines in. A list shorter than the view is stopped at its start and keeps a gap.
            _within -= gap;
            FindFirstLine();
            gap = FillToEnd();
        }
        (IsAtStart, IsAtEnd) = (_line == 0 && _within < 0.5 - PaddingAtStart, gap > -0.5);
        KeepOnly(_firstItems[_line], _firstItems[_endLine]);
    }

    void FindFirstLine()
    {
        while (_line > 0 && _within < 0) _within += MeasureLine(--_line);
        _within = Math.Max(_within, -PaddingAtStart);
    }

    /// <summary>Gives the room left empty after the last line; negative while there is more to come. To make many new rows takes several frames.</summary>
    double FillToEnd()
    {
        var end = -_within;
        for (_endLine = _line; _endLine < Lines && end < Viewport; _endLine++)
        {
            var isNew = RowOf(_firstItems[_endLine]) is null;
            // The first line is measured even in a full frame, so there is always something to
            // show.
            if (isNew && _endLine > _line && Portions.IsFrameFull)
            {
                Clock.NextFrame(InvalidateMeasure);
                break;
            }
            if (isNew) Portions.Take(() => end += MeasureLine(_endLine));
            else end += MeasureLine(_endLine);
        }
        // The last line's spacing is not content: with end 610, spacing 10, padding 20 and a
        // viewport of 600, 20 units are still to come.
        return _endLine < Lines ? double.NegativeInfinity : Viewport - (end - Spacing + PaddingAtEnd);
    }

    double MeasureLine(int line)
    {
        // Not zero even for empty rows, since 0 in _lengths means not measured.
        var length = 1.0;
        for (var index = _firstItems[line]; index < _firstItems[line + 1]; index++)
        {
            var row = Realize(index);
            row.Measure(Orientation.SizeOf(double.PositiveInfinity, BreadthIn(line)));
            length = Math.Max(length, Orientation.Along(row.DesiredSize));
        }
        // A running mean over first measurements: 60 replaces the initial guess, then 80 makes it
        // 70.
        if (_lengths[line] == 0) _guessedLength = double.Lerp(_guessedLength, length + Spacing, 1.0 / ++_measuredLines);
        return _lengths[line] = length + Spacing;
    }

    double BreadthIn(int line)
    {
        var whole = Orientation.Across(_room.Deflate(Padding)) - _barRoom;
        // A breadth of 620 with spacing 10 and 3 columns gives 630 / 3 - 10 = 200 each.
        return Columns == 1 || KindOf(_firstItems[line]).IsHeader ? Math.Max(0, whole) : Math.Max(0, (whole + Spacing) / Columns - Spacing);
    }

    int LineOf(int index)
    {
        var found = _firstItems.BinarySearch(index);
        // An item inside a line is not found, and the complement is the next line: with first
        // items 0, 3, 6, item 4 gives 2 - 1 = 1.
        return found >= 0 ? found : ~found - 1;
    }

    double LengthOf(int line) => _lengths[line] > 0 ? _lengths[line] : _guessedLength;

    /// <summary>From the near edge of the list.</summary>
    double StartOf(int line)
    {
        var start = -_within;
        for (var at = _line; at < line; at++) start += LengthOf(at);
        for (var at = line; at < _line; at++) start -= LengthOf(at);
        return start;
    }
}
