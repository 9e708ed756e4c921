namespace Vell.Server;

/// <summary>What there is to buy, to send and to collect. Gifts and items are named after their sprites.</summary>
sealed class Catalogues
{
    const long M = 1_000_000;

    public List<Product> Products { get; } = [
        .. Priced(ProductType.LuckySpin, "luckyspin", 3, 5, 10),
        .. Priced(ProductType.RushPass, "rushpass", 10),
    ];

    public List<SideProduct> SideProducts { get; } = [];

    public List<Emoji> Emojis { get; } = [
        .. Gifts(RoomGiftType.Emoji, 1, 10_000,
            "Smile Laugh Wink Love Kiss Cool Party Think Sleep Cry Angry Shock Devil Money Clown ThumbsUp ThumbsDown Clap Muscle Pray"),
        .. Gifts(RoomGiftType.Drink, 101, 50_000, "Tea Coffee Milk Juice Beer Wine Cocktail Martini Whisky Champagne"),
        .. Gifts(RoomGiftType.Food, 201, 50_000, "Tomato Popcorn Donut Fries HotDog IceCream Chocolate Taco Burger Pizza Cake Sushi"),
        .. Gifts(RoomGiftType.Special, 301, 500_000, "Rose Fish Chicken Donkey Clover Heart Bomb Teddy Bouquet Shark Rocket Watch Trophy Crown Diamond Car"),
    ];

    public List<ItemModel> Items { get; } = [];

    public Album Album { get; set; } = new();

    /// <summary>Lists a product with its extras; of several, each belongs to one purchase in a row.</summary>
    public void Sell(Product product, params Reward[] extras)
    {
        Products.Add(product);
        foreach (var (count, reward) in extras.Index())
        {
            var sides = reward.ToSideProducts(product.Id);
            sides.ForEach(side => side.PurchaseCount = count);
            SideProducts.AddRange(sides);
        }
    }

    /// <summary>The extras of a product, as the client looks them up.</summary>
    public Reward RewardOf(string productId, int purchaseCount = -1, string? offerId = null, double? spending = null) =>
        Reward.Of(Use.GetSideProducts(SideProducts, productId, isAlbumActive: true, purchaseCount, offerId, spending)) with
        {
            EventPoints = Use.EventPointsOf(Use.FindSideProducts(SideProducts, productId, purchaseCount, offerId, spending)),
        };

    /// <summary>Gold comes by a fixed amount, a little more for each dollar in the bigger packets; chips are computed from the price.</summary>
    public static IEnumerable<Product> Priced(ProductType type, string prefix, params int[] dollars) => dollars.Select((price, size) => new Product
    {
        Id = $"{prefix}_{price}",
        Type = type,
        Price = (price * 100 - 1) / 100.0,
        Value = type == ProductType.Gold ? price * (10 + size) : 0,
        Enable = true,
    });

    /// <summary>The price doubles with every fourth gift of a kind.</summary>
    static IEnumerable<Emoji> Gifts(RoomGiftType type, int firstId, long lowestCost, string names) => names.Split(' ').Select((name, index) =>
        new Emoji
        {
            Id = firstId + index,
            Index = index,
            Name = name,
            File = name,
            Type = type,
            Cost = lowestCost << (index / 4),
            IsEnable = true,
            IsAnimate = name is "Laugh" or "Love" or "Party" or "Cry" or "Angry" or "Clap" or "Champagne" or "Heart" or "Bomb" or "Rocket",
        });
}
