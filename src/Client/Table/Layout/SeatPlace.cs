namespace Vell.Client;

/// <summary>The places that belong to one seat: the middle of its picture, of its bet, and of the dealer button when the seat has it.</summary>
public readonly record struct SeatPlace(Point Sit, Point Pot = default, Point Dealer = default)
{
    /// <summary>Where a win rests on its way to the seat, if the winner's banner would cover it at the place of the bet.</summary>
    public Point? Win { get; init; }
}
