namespace Vell.Client;

/// <summary>A purchase that the stand-in shop has been paid for, and for a subscription the Unix second at which it ends.</summary>
public sealed record PendingPurchase(string Buyer, string ProductId, string TransactionId, long Ends = 0);
