namespace Vell.Rules;

/// <summary>What both sides reckon about the album.</summary>
public static class AlbumRules
{
    public const int Sets = 20, SetSize = 10, Cards = Sets * SetSize;

    /// <summary>Stands for the whole album where a set's number is asked for.</summary>
    public const int Whole = Sets;

    /// <summary>The profile item for a full album.</summary>
    public const int Badge = 1302;

    public static readonly string[] ExchangeProducts = ["exchange_60", "exchange_120", "exchange_360"];

    public static readonly int[] HeatCardStars = [1, 1, 2, 2, 2, 3, 3, 3, 3, 4, 4, 4, 4, 4, 5, 5, 5, 5, 5, 5];

    public static IEnumerable<AlbumItem> AllCards(this Album album) => album.Sets.SelectMany(set => set.Items);

    /// <summary>None for an index that the album lacks.</summary>
    public static AlbumItem? Card(this Album album, int index) =>
        album.Sets.ElementAtOrDefault(index / SetSize)?.Items.ElementAtOrDefault(index % SetSize);

    public static int CountOf(this AlbumUser mine, int card) => mine.Items.ElementAtOrDefault(card);

    public static int Owned(this AlbumUser mine, IEnumerable<AlbumItem> cards) => cards.Count(card => mine.CountOf(card.Index) > 0);

    public static AlbumState StateOf(this AlbumUser mine, int set) => (AlbumState)mine.Completed.ElementAtOrDefault(set);

    public static int SpareStars(this AlbumUser mine, Album album) =>
        album.AllCards().Sum(card => card.Star * Math.Max(0, mine.CountOf(card.Index) - 1));

    /// <summary>An amount with the shares that the VIP level and the league add to it.</summary>
    public static long Raised(long amount, double vip, double league) => amount + (long)((vip + league) * amount);

    public static long SetReward(long chips, (VipConfig Vip, LeagueInfo League) benefit) =>
        Raised(chips, benefit.Vip.Album, benefit.League.Album);

    public static long ExchangeReward(long chips, (VipConfig Vip, LeagueInfo League) benefit) =>
        Raised(chips, benefit.Vip.AlbumDupi, benefit.League.AlbumDupi);

    public static long HeatReward(long chips, (VipConfig Vip, LeagueInfo League) benefit) =>
        (long)((benefit.Vip.Album + 1 + benefit.League.Album) * chips);
}
