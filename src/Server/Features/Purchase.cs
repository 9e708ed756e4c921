namespace Vell.Server;

/// <summary>A purchase on its way through the store: features may refuse it, its own one delivers it, and all hear of it.</summary>
sealed record Purchase(Account Buyer, Product Product)
{
    public string? OfferId { get; init; }
    public string? ScheduleId { get; init; }

    /// <summary>Whom a gift is for.</summary>
    public Account? Receiver { get; init; }

    /// <summary>What the store grants.</summary>
    public Reward Reward { get; set; } = new();

    /// <summary>The record that the reply carries besides the totals, such as the wheel or the pass that was bought.</summary>
    public object? Delivered { get; set; }
}
