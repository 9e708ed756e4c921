/*
 * Builds the album from fixed tables of stars and exchanges. Create calls Set once for each set
 * index, and Set picks its row of StarsByTier by tier and derives each card's index, stars and
 * type. The exchange prices and chips that the album shows are taken from Exchanges, so the two
 * cannot drift apart.
 */
namespace Vell.Server;

/// <summary>The album: twenty sets, rarer and better paid from set to set. Names and pictures are the client's, by index.</summary>
static class AlbumDefinition
{
    const long M = 1_000_000;
    /// <summary>
    /// Five rows of stars times four sets cover twenty; a set index of 20 would run past the table.
    /// </summary>
    const int SetsOfATier = 4;

    /// <summary>
    /// One row for each tier, one number for each card. A row must be AlbumRules.SetSize long, or
    /// card indexes would overlap or leave gaps between sets.
    /// </summary>
    static readonly int[][] StarsByTier =
    [
        [3, 2, 2, 2, 1, 1, 1, 1, 1, 1],
        [4, 3, 3, 2, 2, 2, 1, 1, 1, 1],
        [5, 4, 3, 3, 2, 2, 2, 1, 1, 1],
        [5, 4, 4, 3, 3, 3, 2, 2, 1, 1],
        [5, 5, 4, 4, 4, 3, 3, 3, 2, 2],
    ];

    /// <summary>What each duplicate exchange costs in spare stars, and what it gives.</summary>
    public static (int Price, Reward Reward)[] Exchanges =>
    [
        (60, new() { Chips = 30 * M, AlbumPacks = [CardPacks.Medium(AlbumPackWinType.Duplicate)] }),
        (120, new() { Chips = 75 * M, AlbumPacks = [CardPacks.Large(AlbumPackWinType.Duplicate)] }),
        (360, new() { Chips = 300 * M, Gold = 5, FreeSpins = 1, AlbumPacks = [CardPacks.Legendary(AlbumPackWinType.Duplicate)] }),
    ];

    /// <summary>
    /// The end lies at the last moment a DateTimeOffset can hold, so the album does not run out.
    /// </summary>
    public static Album Create() => new()
    {
        Id = "grand-collection",
        Name = "GrandCollection",
        Reward = Income.Album,
        EndTime = DateTimeOffset.MaxValue.ToUnixTimeSeconds(),
        ExchangePrice = [.. Exchanges.Select(exchange => exchange.Price)],
        ExchangeReward = [.. Exchanges.Select(exchange => exchange.Reward.Chips)],
        Sets = [.. Enumerable.Range(0, AlbumRules.Sets).Select(Set)],
        AlbumEvent = new()
        {
            RewardChip = Income.HeatCards,
            RewardAlbumPack = CardPacks.Legendary(AlbumPackWinType.AlbumEvent),
            Items = [.. AlbumRules.HeatCardStars.Select((stars, index) => new AlbumItem { Index = index, Star = stars })],
        },
    };

    /// <summary>
    /// Set 13 is in tier 13 / 4 = 3 and pays 14 times Income.AlbumSet. Its first card has 5 stars
    /// and is Legend, its second has 4 and is Limited, and the rest are Normal.
    /// </summary>
    static AlbumSet Set(int set) => new()
    {
        Index = set,
        Reward = (set + 1) * Income.AlbumSet,
        Items = [.. StarsByTier[set / SetsOfATier].Select((stars, position) => new AlbumItem
        {
            Index = set * AlbumRules.SetSize + position,
            Star = stars,
            Type = (set / SetsOfATier, position) switch
            {
                (1, 0) or (>= 3, 1) => AlbumItemType.Limited,
                (>= 2, 0) => AlbumItemType.Legend,
                _ => AlbumItemType.Normal,
            },
        })],
    };
}
