/*
 * Lays out the board and keeps its pieces in the order of their cells. Fill builds everything for
 * a level, and PassTo then sets which pieces are passed, so it has an effect only after Fill.
 * PlaceOf gives places whose y grows upwards, for the pieces and the marker, while the lines and
 * arrows are drawn with y growing downwards and go through Drawn first.
 */
using Avalonia.Controls.Shapes;
using Path = Avalonia.Controls.Shapes.Path;

namespace Vell.Client;

/// <summary>The board of the step event: a path that winds through three rows, and the arrows between its cells.</summary>
public sealed class StepEventMap : Anchored
{
    const int InARow = 10;
    const double Pitch = 160, RowPitch = 204, Left = -810, TopRow = 268;

    readonly List<EventStepHeartPiece> _pieces = [];
    /// <summary>
    /// The level that the pieces were built for; null until the first Fill, so that one always
    /// builds.
    /// </summary>
    int? _level;

    /// <summary>Where the marker goes when it walks past the last cell.</summary>
    public static Point Finish => PlaceOf(StepBoard.Last) + new Point(186, 0);

    public static Point PlaceOf(int cell)
    {
        // Odd rows run from right to left, so the path turns without a leap. Cell 9 is at x = -810
        // + 160 * 9 = 630, and cell 10, in row 1 with column 0, is at 630 too, 204 lower. Cell 13
        // lies at (150, 64).
        var (row, column) = Math.DivRem(Math.Clamp(cell, 0, StepBoard.Last), InARow);
        return new(Left + Pitch * (row % 2 == 0 ? column : InARow - 1 - column), TopRow - RowPitch * row);
    }

    /// <summary>Each cell holds its entry of the level's pay table.</summary>
    public void Fill(EventLevel level)
    {
        if (_level == level.Level) return;
        _level = level.Level;
        _pieces.Clear();
        this.DestroyChildren();

        var theme = EventTheme.Of(PokerEventType.Step);
        var path = Enumerable.Range(0, StepBoard.Cells.Count).Select(PlaceOf).Append(Finish).Select(Drawn).ToList();
        // The order of adding is the order of drawing: lines below, pieces over them, arrows on
        // top.
        var lines = this.Add(new Canvas());
        lines.Add(new Polyline { Points = path, Stroke = Palette.Brush("VeilThin"), StrokeThickness = 64, StrokeJoin = PenLineJoin.Round });
        lines.Add(new Polyline { Points = path, Stroke = Palette.Brush("InkRose"), StrokeThickness = 8, StrokeDashArray = [1, 1] });
        var prizes = level.PayTables.Select(prize => new StepCell(prize.Type, prize.Amount())).ToList();
        // Entry n of the pay table belongs to cell n + 1. For the start the index is -1, for which
        // ElementAtOrDefault gives no prize instead of throwing.
        for (var id = 0; id <= StepBoard.Last; id++)
            _pieces.Add(this.Add(new EventStepHeartPiece(id, prizes.ElementAtOrDefault(id - 1), theme), PlaceOf(id)));

        var arrows = this.Add(new Canvas());
        foreach (var (id, cell) in StepBoard.Cells.Index().Where(entry => entry.Item.IsForward || entry.Item.IsBackward))
        {
            // An arrow is drawn only where the level's entry equals the board's own cell, as its
            // target comes from the board.
            if (cell != prizes.ElementAtOrDefault(id - 1)) continue;
            _pieces[id].Arrow = arrows.Add(Arrow(Drawn(PlaceOf(id)), Drawn(PlaceOf((int)cell.Value)), cell.IsForward ? "InkGain" : "InkLoss"));
        }
    }

    /// <summary>Empties the cells up to the marker's, and fills those ahead of it.</summary>
    public void PassTo(int cell, bool animate = true)
    {
        foreach (var (id, piece) in _pieces.Index()) piece.SetPassed(id <= cell, animate);
    }

    static Point Drawn(Point place) => new(place.X, -place.Y);

    /// <summary>Within a row it arches over the cells; between two rows it runs straight.</summary>
    static Path Arrow(Point from, Point to, string colour)
    {
        var isInRow = from.Y == to.Y;
        // Start and end keep clear of the cells' middles. In a row, from (-810, -268) to (-490,
        // -268), both move up 68 to y = -336, and the bend is at (-650, -404). Between rows, 66 is
        // cut off each end and the bend stays halfway, which makes the curve straight.
        var way = isInRow ? new Vector(0, -68) : ((Vector)(to - from)).Normalize() * 66;
        var (start, end) = (from + way, isInRow ? to + way : to - way);
        var bend = (start + end) / 2 + (isInRow ? way : default);
        // The head's two strokes go back 22 from the tip towards the bend and 22 * 0.7 = 15.4 to
        // either side, so it follows the curve's direction at its end.
        var back = ((Vector)(bend - end)).Normalize() * 22;
        var across = new Vector(-back.Y, back.X) * 0.7;
        var figure = new StreamGeometry();
        using (var pen = figure.Open())
        {
            pen.BeginFigure(start, isFilled: false);
            pen.QuadraticBezierTo(bend, end);
            pen.EndFigure(false);
            pen.BeginFigure(end + back + across, isFilled: false);
            pen.LineTo(end);
            pen.LineTo(end + back - across);
            pen.EndFigure(false);
        }
        return new()
        {
            Data = figure,
            Stroke = Palette.Brush(colour),
            StrokeThickness = 8,
            StrokeLineCap = PenLineCap.Round,
            StrokeJoin = PenLineJoin.Round,
        };
    }
}
