namespace Vell.Rules;

/// <summary>A product as the purchase service knows it, with the receipt once it is paid.</summary>
public sealed class StoreProduct
{
    public StoreProductDefinition Definition { get; set; } = new();
    public StoreProductMetadata Metadata { get; set; } = new();
    public bool AvailableToPurchase { get; set; }
    public string? TransactionID { get; set; }
    public bool AppleProductIsRestored { get; set; }
    public bool HasReceipt { get; set; }
    public string? Receipt { get; set; }
}
