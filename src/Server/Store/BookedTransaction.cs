namespace Vell.Server;

/// <summary>Kept under the id of each transaction that has been booked.</summary>
sealed class BookedTransaction;
