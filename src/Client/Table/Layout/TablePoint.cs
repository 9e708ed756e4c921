namespace Vell.Client;

/// <summary>A place, offset or size in canvas units: x to the right, y up.</summary>
public readonly record struct TablePoint(double X, double Y)
{
    public static implicit operator TablePoint((double X, double Y) point) => new(point.X, point.Y);
}
