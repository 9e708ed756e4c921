/*
 * Checks which chip packs the store shows and which one a player short of chips is offered, from
 * seven enabled products priced 1 to 100.
 */
namespace Vell.Client.Tests;

public class ShelfTests : CoreTest
{
    public ShelfTests() => Values.Products =
    [
        .. new[] { 100, 50, 20, 10, 5, 2, 1 }.Select(price => new Product { Id = $"{price}", Price = price, Enable = true }),
    ];

    [AvaloniaTheory]
    [InlineData(0, "50 20 10 5 2 1")]
    [InlineData(30, "100 50 20 10 5 2")]
    [InlineData(1000, "100 50 20 10 5 2")]
    public void The_six_chip_packs_follow_what_the_player_has_spent(int spending, string packs)
    {
        // Enable is left unset here, so no expected row has "off" in it.
        Values.Products!.Add(new() { Id = "off", Price = 30 });
        Values.MyInfo.VipInfo.CurrentPoint = 100 * spending;
        Assert.Equal(packs, string.Join(' ', StoreShelves.ProductsOn(StoreType.Chip).Select(product => product.Id)));
    }

    /// <summary>
    /// No pack covers long.MaxValue, so that row falls back to the largest.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(1, "1")]
    [InlineData(2_000_000_000, "10")]
    [InlineData(long.MaxValue, "100")]
    public void Who_lacks_chips_is_offered_the_smallest_pack_that_covers_them_or_else_the_largest(long lacking, string pack) =>
        Assert.Equal(pack, NeedChips.ProductFor(lacking)!.Id);
}
