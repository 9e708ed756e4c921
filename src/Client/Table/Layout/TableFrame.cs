namespace Vell.Client;

/// <summary>Where a container of the table's points lies on the canvas, and how far it is stretched.</summary>
public readonly record struct TableFrame(double X, double Y, double Wide = 1, double High = 1)
{
    public Point this[TablePoint point] => new(X + Wide * point.X, Y + High * point.Y);
}
