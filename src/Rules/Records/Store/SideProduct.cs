namespace Vell.Rules;

/// <summary>A rule that grants something extra with a product.</summary>
public sealed class SideProduct
{
    public string Id { get; set; } = "";
    public SideProductType Type { get; set; }
    public SideProductProcessType ProcessType { get; set; }
    public string ProductId { get; set; } = "";
    public string? OfferId { get; set; }

    /// <summary>The least spending of the players it is meant for; 0 for no bound.</summary>
    public int MinSpend { get; set; }

    /// <summary>The spending from which it no longer applies; 0 for no bound.</summary>
    public int MaxSpend { get; set; }

    /// <summary>By <see cref="Type"/> an <see cref="AlbumPackItem"/>, a <see cref="Booster"/> or a number.</summary>
    public object? Model { get; set; }

    public int PurchaseCount { get; set; }

    public bool IsSuitableSegment(int spend) => (MinSpend == 0 || spend >= MinSpend) && (MaxSpend == 0 || spend < MaxSpend);
}
