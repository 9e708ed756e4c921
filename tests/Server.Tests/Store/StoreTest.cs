/*
 * Supplies the store tests with receipts, purchases, offers and balances. A test usually makes a
 * product with Paid, hands it to Send, and compares the reply with BooksOf, which reads the
 * account itself.
 */
namespace Vell.Server.Tests;

/// <summary>A player at the till.</summary>
public abstract class StoreTest : ServerTest
{
    /// <summary>
    /// Every call makes a new transaction unless one is given, so a test that wants a repeat must
    /// send the same object again. Just null is replaced: an empty transaction stays empty.
    /// </summary>
    private protected static StoreProduct Paid(string productId, string? transaction = null)
    {
        transaction ??= Guid.NewGuid().ToString("N");
        return new() { Definition = { Id = productId }, TransactionID = transaction, Receipt = StandInReceipt.For(productId, transaction) };
    }

    /// <summary>
    /// Without an offer both ids go out empty, which is how tests play a purchase that lost them.
    /// </summary>
    private protected static Task<PurchaseResponse> Send(TestClient buyer, StoreProduct paid, OfferScheduleResult? offer = null, string to = "") =>
        buyer.Ask<PurchaseResponse>($"/product/Purchases?offerId={offer?.OfferId}&offerScheduleId={offer?.ScheduleId}&toUserId={to}", paid);

    private protected static async Task<List<OfferScheduleResult>> OffersOf(TestClient player) =>
        (await player.Ask<BonusStateResponse>("/bonus/State")).Offers;

    private protected async Task<OfferScheduleResult> Start(TestClient player, string offerId)
    {
        Server.Command($"offer {offerId}");
        // Throws unless the offer is listed exactly once, so a failed start shows here.
        return (await OffersOf(player)).Single(offer => offer.OfferId == offerId);
    }

    private protected (long Chips, long Gold) BooksOf(TestClient player) => World.Run(() =>
    {
        var info = World.Accounts.Find(player.Me.UserId)!.Info;
        return (info.Chip, info.Gold);
    });

    /// <summary>The player's token does not last that long, so they sign in anew.</summary>
    private protected async Task<TestClient> Tomorrow(int days = 1)
    {
        Server.Command($"days {days}");
        return await Player();
    }
}
