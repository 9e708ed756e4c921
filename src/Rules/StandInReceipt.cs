namespace Vell.Rules;

/// <summary>The receipt of the shop that charges nothing. It proves no payment; it ties one transaction to one product.</summary>
public static class StandInReceipt
{
    public const int SubscriptionDays = 7;

    public static string For(string productId, string transactionId) =>
        $$"""{"Store":"stand-in","Payload":"{{Use.Sha256($"{productId} {transactionId}")}}"}""";

    public static bool IsOn(StoreProduct paid) =>
        paid.TransactionID is { Length: > 0 and <= 64 } transaction && paid.Receipt == For(paid.Definition.Id, transaction);
}
