/*
 * Pairs the status with a nullable result; an unset status reads as Failed.
 */
namespace Vell.Rules;

public sealed class PurchaseResponse
{
    [JsonPropertyName("s")] public PurchaseStatus Status { get; set; }
    [JsonPropertyName("r")] public PurchaseSuccess? Result { get; set; }
}
