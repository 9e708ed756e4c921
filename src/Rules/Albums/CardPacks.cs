namespace Vell.Rules;

/// <summary>The packs that the house gives out. Each call makes a new pack with an id of its own.</summary>
public static class CardPacks
{
    /// <summary>The card type of a group that holds cards of the heat wave instead of the album.</summary>
    public const int HeatCardType = 4;

    static readonly int[][][] Sizes =
    [
        [[3, 1, 3, 0]],
        [[4, 1, 4, 1], [1, 3, 3, 1]],
        [[6, 1, 5, 2], [2, 4, 4, 2]],
        [[11, 2, 5, 3], [1, 5, 5, 3]],
    ];

    public static AlbumPackItem Small(AlbumPackWinType type) => OfSize(0, type);

    public static AlbumPackItem Medium(AlbumPackWinType type) => OfSize(1, type);

    public static AlbumPackItem Large(AlbumPackWinType type) => OfSize(2, type);

    public static AlbumPackItem Legendary(AlbumPackWinType type) => OfSize(3, type);

    /// <param name="size">From 0, small, to 3, legendary; it is the pack's card type too.</param>
    public static AlbumPackItem OfSize(int size, AlbumPackWinType type) => Of(Sizes.Ratio(size), type);

    public static AlbumPackItem Of(IEnumerable<int[]> groups, AlbumPackWinType type) =>
        new() { Id = Guid.NewGuid().ToString("N"), Type = type, Packs = [.. groups.Select(group => group.ToArray())] };
}
