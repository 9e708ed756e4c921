/*
 * Details a failed purchase; an unset Reason reads as PurchasingUnavailable, numbered 0.
 */
namespace Vell.Rules;

public sealed class PurchaseFailureDescription
{
    public string? ProductId { get; set; }
    public PurchaseFailureReason Reason { get; set; }
    public string? Message { get; set; }
}
