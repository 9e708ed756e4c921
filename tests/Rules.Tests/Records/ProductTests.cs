/*
 * Checks what a purchase is worth and which products a player is offered. Prices become chips and
 * VIP points, extras are added on top, and side products are picked by rules that depend on
 * purchase count, offer and spending. The expected values sit on rounding edges and range limits,
 * where a small change of operator or order would show.
 */
namespace Vell.Rules.Tests;

public class ProductTests
{
    /// <summary>
    /// 1.5 and 2.5 both become 2, and 3.5 becomes 4. The chips shown fit n × 1000 × (1 + 0.1 × (n +
    /// 1)), so 2 gives 2600.
    /// </summary>
    [Theory]
    [InlineData(0.49, 0, 0)]
    [InlineData(1.5, 2600, 200)]
    [InlineData(2.5, 2600, 200)]
    [InlineData(3.5, 6000, 400)]
    [InlineData(4.99, 8000, 500)]
    public void A_price_is_rounded_half_to_even(double price, long chips, int vipPoints)
    {
        var product = new Product { Price = price };
        Assert.Equal((chips, vipPoints), (product.GetValue(new() { BaseValue = 1000, Ratio = 0.1 }), product.VipPoint));
    }

    [Fact]
    public void Each_extra_is_cut_to_whole_chips_on_its_own()
    {
        var (product, config) = (new Product { Price = 1 }, new ProductConfig { BaseValue = 1001, Ratio = 0 });
        var values = product.GetValues(config, (new() { Purchase = 0.5 }, new() { Purchase = 0.75 }), 1.5);

        // 500.5, 750.75 and 1501.5 are cut before they are added to 1001, which gives 3752;
        // cutting only the sum would give 3753.
        Assert.Equal((500, 750, 1501, 3752), (values.VipValue, values.LeagueValue, values.MultiplierValue, values.FinalValue));
        // Without extras the multiplier still comes on top of the base: 1001 + 500.
        Assert.Equal(1501, product.GetValues(config, null, 0.5).FinalValue);
    }

    /// <summary>
    /// The percentage includes the base: 1.505 gives 250.5 and goes down to 250, 1.515 gives 251.5
    /// and goes up to 252.
    /// </summary>
    [Theory]
    [InlineData(1.5, 250)]
    [InlineData(1.505, 250)]
    [InlineData(1.515, 252)]
    public void The_worth_of_an_offer_is_told_in_whole_per_cent_half_to_even(double multiplier, long percent) =>
        Assert.Equal(percent, new ProductValues(1000, 0, 0, multiplier).FinalPercent);

    /// <summary>
    /// A count of -1 matches any rule, other counts must be equal. A null offer matches any rule,
    /// but "" matches only those without an offer. Null spending passes any range; otherwise
    /// MinSpend is included and MaxSpend is not.
    /// </summary>
    [Theory]
    [InlineData(-1, null, null, 4)]
    [InlineData(0, "", null, 3)]
    [InlineData(0, "summer", null, 2)]
    [InlineData(0, null, 9.9, 2)]
    [InlineData(0, null, 10.0, 3)]
    [InlineData(0, null, 99.9, 3)]
    [InlineData(0, null, 100.0, 2)]
    [InlineData(7, null, null, 0)]
    public void The_last_matching_rule_gives_the_gold(int purchaseCount, string? offerId, double? spending, int gold)
    {
        SideProduct[] rules =
        [
            new() { ProductId = "p", Type = SideProductType.Gold, Model = 1 },
            new() { ProductId = "p", Type = SideProductType.Gold, Model = 2, OfferId = "summer" },
            new() { ProductId = "p", Type = SideProductType.Gold, Model = 3, MinSpend = 10, MaxSpend = 100 },
            new() { ProductId = "p", Type = SideProductType.Gold, Model = 4, PurchaseCount = 1 },
            new() { ProductId = "other", Type = SideProductType.Gold, Model = 5 },
        ];
        Assert.Equal(gold, Use.GetSideProducts(rules, "p", true, purchaseCount, offerId, spending).Gold);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Boosters_add_up_and_packs_need_a_running_album(bool isAlbumActive)
    {
        // The models come from JSON without a type, so each has to be converted by its rule's
        // type; 5000000000 does not fit an int and proves that chips are read as long.
        var rules = Json.Read<List<SideProduct>>("""
            [{"productId":"p","type":0,"model":{"id":"pack"}}, {"productId":"p","type":2,"model":0.5}, {"productId":"p","type":3,"model":30},
             {"productId":"p","type":4,"model":4}, {"productId":"p","type":5,"model":{"second":60}}, {"productId":"p","type":5,"model":{"second":90}},
             {"productId":"p","type":6,"model":6}, {"productId":"p","type":7,"model":5000000000}, {"productId":"p","type":8,"model":8}]
            """)!;
        var extras = Use.GetSideProducts(rules, "p", isAlbumActive);

        Assert.Equal((0.5, 30, 4, 6, 5_000_000_000), (extras.Multiplier, extras.VipPoint, extras.FreeSpin, extras.ChipBox, extras.Chip));
        // Event points are left out of the extras and have to be asked for separately.
        Assert.Equal((0, 8), (extras.EventPoint, Use.EventPointsOf(rules)));
        Assert.Equal([60, 90], extras.Boost.Select(booster => booster.Second));
        Assert.Equal(isAlbumActive ? "pack" : null, extras.AlbumPack?.Id);
    }

    [Theory]
    [InlineData(ProductType.Slot, 0, null, "1 2 5")]
    [InlineData(ProductType.Slot, 3, null, "2 5 10")]
    [InlineData(ProductType.Slot, 100, null, "2 5 10")]
    [InlineData(ProductType.TrioWheel, 3, null, "1 2 5")]
    [InlineData(ProductType.Chip, 6, "5", "2")]
    [InlineData(ProductType.Chip, 500, null, "10")]
    [InlineData(ProductType.Multi, 0, "5", "5")]
    [InlineData(ProductType.Multi, 0, "3", "1")]
    public void A_player_is_shown_the_products_that_suit_their_spending(ProductType type, double spending, string? lastMulti, string shown)
    {
        // Out of order and with 3 disabled, so the results show both sorting and filtering; a last
        // purchase of "3" therefore falls back to "1".
        var products = new[] { 10, 1, 3, 5, 2 }.Select(price => new Product { Id = $"{price}", Price = price, Type = type, Enable = price != 3 });

        Assert.Equal(shown, string.Join(' ', Use.SegmentProduct(products, type, spending, lastMulti).Select(product => product.Id)));
        Assert.Empty(Use.SegmentProduct(products, ProductType.Gold, spending, lastMulti));
    }

    /// <summary>
    /// The id decides more than the type, since gold_5 has a picture under Chip too; a capital
    /// letter or the type Free ends at "0".
    /// </summary>
    [Theory]
    [InlineData(ProductType.Chip, "chip_d50_15", "1")]
    [InlineData(ProductType.Chip, "chip_250", "9")]
    [InlineData(ProductType.Chip, "gold_5", "3")]
    [InlineData(ProductType.Gold, "gold_150", "6")]
    [InlineData(ProductType.Gold, "Gold_5", "0")]
    [InlineData(ProductType.Free, "chip_250", "0")]
    public void A_product_has_a_picture(ProductType type, string id, string picture) => Assert.Equal(picture, Use.StoreProductImg(type, id));

    /// <summary>
    /// The comma is read as a decimal sign but written back as a point, and the currency stays on
    /// its side of the number.
    /// </summary>
    [Theory]
    [InlineData("$4.99", 3, "*", "$14.97")]
    [InlineData("9,98 €", 2, "/", "4.99 €")]
    public void A_price_text_keeps_its_currency_when_converted(string price, int rate, string op, string converted) =>
        Assert.Equal(converted, Use.ToLocalizePriceText(price, rate, op));
}
