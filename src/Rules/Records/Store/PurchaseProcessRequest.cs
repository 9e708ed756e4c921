/*
 * Gathers what is known at one stage of a purchase; nearly everything is nullable, because an
 * early or failed stage may lack it.
 */
namespace Vell.Rules;

/// <summary>An entry of the purchase log.</summary>
public sealed class PurchaseProcessRequest
{
    public PurchaseProcessState State { get; set; }
    public string? UserId { get; set; }
    public string? ProductId { get; set; }
    public string? Message { get; set; }
    public string? OfferId { get; set; }
    public string? OfferScheduleId { get; set; }
    public StoreProduct? Product { get; set; }
    /// <summary>
    /// Unix seconds, taken when the object is created. A value in the JSON replaces it, but JSON
    /// without one yields the time of reading.
    /// </summary>
    public long CreatedDate { get; set; } = DateTimeOffset.UtcNow.ToUnixTimeSeconds();
    public PurchaseFailureDescription? PurchaseFailureDescription { get; set; }
    /// <summary>
    /// Nullable, so that no reason at all differs from PurchasingUnavailable, which is 0.
    /// </summary>
    public PurchaseFailureReason? Reason { get; set; }
    public string? ToUserId { get; set; }
}
