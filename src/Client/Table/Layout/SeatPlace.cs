namespace Vell.Client;

/// <summary>The places that belong to one seat: the middle of its picture, of its bet, and of the dealer button when the seat has it.</summary>
public readonly record struct SeatPlace(Point Sit, Point Pot, Point Dealer)
{
    public SeatPlace Mirrored => new(Mirror(Sit), Mirror(Pot), Mirror(Dealer));

    static Point Mirror(Point point) => point.WithX(-point.X);
}
