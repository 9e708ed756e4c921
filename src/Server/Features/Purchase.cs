namespace Vell.Server;

/// <summary>A purchase on its way through the store: features may refuse it, its own one delivers it, and all hear of it.</summary>
sealed record Purchase(Account Buyer, Product Product)
{
    public string? OfferId { get; set; }
    public string? ScheduleId { get; set; }

    /// <summary>Whom a gift is for.</summary>
    public Account? Receiver { get; init; }

    /// <summary>What the store grants.</summary>
    public Reward Reward { get; set; } = new();

    /// <summary>The product's side products, which the store grants besides.</summary>
    public Reward Extras { get; set; } = new();

    /// <summary>The chips that went to the receiver.</summary>
    public long GiftedChips { get; set; }

    /// <summary>Its offer has nothing more for the buyer.</summary>
    public bool IsLastOfOffer { get; set; }

    /// <summary>The reply, once the purchase is booked: <see cref="Feature.Purchased"/> may add to it.</summary>
    public PurchaseSuccess Result { get; set; } = new();

    /// <summary>The record that the reply carries besides the totals, such as the wheel or the pass that was bought.</summary>
    public object? Delivered { get; set; }
}
