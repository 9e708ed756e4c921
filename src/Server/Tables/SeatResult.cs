namespace Vell.Server;

/// <summary>What a round has brought a seat.</summary>
/// <param name="Profit">Without the jackpot.</param>
/// <param name="TownProfit">See <see cref="FinishedHand.TownProfit"/>.</param>
sealed record SeatResult(TableSeat Seat, long Profit, long TownProfit);
