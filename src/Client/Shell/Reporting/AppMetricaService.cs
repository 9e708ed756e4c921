/*
 * Builds JSON for purchase and advertisement revenue and sends it straight to AppMetrics, without
 * the event list that EventSend consults.
 */
using System.Text.Json.Nodes;

namespace Vell.Client;

/// <summary>Reports what purchases and videos earn.</summary>
public static class AppMetricaService
{
    public static void SendAppMetricaPurchase(StoreProduct purchase, Product product)
    {
        // Reckoned in decimal and rounded before the cast, which would otherwise cut off a
        // fraction: 4.99 becomes 4990000.
        var revenue = new JsonObject { ["priceMicros"] = (long)Math.Round((decimal)product.Price * 1_000_000), ["currency"] = "USD" };
        // Without a Payload the revenue goes out with price and currency alone. A receipt that is
        // not JSON throws, so nothing is sent here, and the Guard in PurchaseEvent logs it.
        if (purchase.HasReceipt && (string?)JsonNode.Parse(purchase.Receipt!)?["Payload"] is { } payload)
        {
            // Under this name a log masks it.
            revenue["receipt"] = payload;
            (revenue["productId"], revenue["quantity"]) = (product.Id, 1);
        }
        AnalyticsEvents.Services?.Send(AnalyticsService.AppMetrics, "Revenue", revenue.ToJsonString());
    }

    public static void SendAddRevenue(string adUnitId, AdInfo ad) => AnalyticsEvents.Services?.Send(AnalyticsService.AppMetrics, "AdRevenue", new JsonObject
    {
        ["amount"] = ad.Revenue,
        ["currency"] = "USD",
        ["network"] = ad.NetworkName,
        ["adType"] = "Rewarded",
        ["adUnitId"] = adUnitId,
        ["placement"] = ad.Placement,
    }.ToJsonString());
}
