/*
 * Tests the booking of paid products: a transaction counts once, a bad one creates nothing, and
 * gifts reach their receiver. The server saves its state here, as the first test restarts it and
 * expects the old transaction to be known still.
 */
namespace Vell.Server.Tests;

public class TillTests : StoreTest
{
    protected override bool IsSaved => true;

    [Fact]
    public async Task A_transaction_is_booked_once_also_over_a_restart_and_raises_the_vip_level_for_the_next()
    {
        var player = await Player();
        var before = BooksOf(player).Chips;
        var paid = Paid("chip_3");

        // Both requests are under way at the same time, so exactly one may succeed and the other
        // must not book again.
        var replies = await Task.WhenAll(Send(player, paid), Send(player, paid));
        var first = Assert.Single(replies, reply => reply.Status == PurchaseStatus.Success).Result!;
        Assert.Equal((1_052_100_000, before + 1_052_100_000, 1, 300), (first.PurchaseInChip, first.TotalChip, first.VipLevel, first.VipPoints));

        await Restart();
        player = await Player();
        // The transaction is used up for everyone, not just for the player who sent it first.
        foreach (var buyer in (TestClient[])[player, await Player("another")])
        {
            var again = await Send(buyer, paid);
            Assert.Equal((PurchaseStatus.AlreadyPurchased, null), (again.Status, again.Result));
        }
        // VIP level 1, reached by the first purchase, adds a tenth: 1,052,100,000 becomes
        // 1,157,310,000. The first purchase itself was paid without it.
        Assert.Equal(1_157_310_000, (await Send(player, Paid("chip_3"))).Result!.PurchaseInChip);
    }

    [Fact]
    public async Task What_has_no_fit_receipt_or_product_creates_nothing()
    {
        var player = await Player();
        var before = BooksOf(player);
        var dearer = Paid("chip_3");
        // The receipt was made out for chip_3 and no longer fits the product that is claimed.
        dearer.Definition.Id = "chip_250";

        StoreProduct[] attempts = [dearer, new(), Paid("chip_7"), Paid("chip_3", ""), Paid("offer_trail_free_0")];
        foreach (var paid in attempts) Assert.Equal(PurchaseStatus.Failed, (await Send(player, paid)).Status);
        Assert.Equal(before, BooksOf(player));
    }

    [Fact]
    public async Task Only_a_gift_goes_to_the_receiver()
    {
        var (giver, friend) = (await Player(), await Player("friend"));
        var before = BooksOf(giver).Chips;

        var gift = (await Send(giver, Paid("giftchip_5"), to: friend.Me.UserId)).Result!;
        var notice = await friend.Expect<ChipSended>("ChipReceive");
        // The giver's total stays as it was, and the receiver is told the full amount and who sent
        // it.
        Assert.Equal((before, gift.PurchaseInChip, giver.Me.UserId), (gift.TotalChip, notice.Chip, notice.SenderId));

        // This product is no gift, so the receiver named with it is ignored and the buyer gets the
        // chips.
        var own = (await Send(giver, Paid("chip_5"), to: friend.Me.UserId)).Result!;
        Assert.Equal(before + own.PurchaseInChip, BooksOf(giver).Chips);

        before = BooksOf(giver).Chips;
        var undeliverable = (await Send(giver, Paid("giftchip_3"), to: "nobody")).Result!;
        // A gift for an unknown receiver is not lost: it turns into chips for the giver.
        Assert.Equal((ProductType.Chip, before + undeliverable.PurchaseInChip), (undeliverable.ProductType, BooksOf(giver).Chips));
    }
}
