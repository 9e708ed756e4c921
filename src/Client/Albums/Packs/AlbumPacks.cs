namespace Vell.Client;

/// <summary>The one way in which packs and album states reach the player's books.</summary>
public static class AlbumPacks
{
    /// <summary>The player's cards or packs have changed.</summary>
    public static event Action? Changed;

    /// <summary>A pack that a push has brought already is not added again.</summary>
    public static void Add(AlbumPackItem? pack)
    {
        if (pack is not null && Values.AlbumUser?.AddPack(pack) == true) Announce();
    }

    /// <summary>Takes the server's state in place of ours; none changes nothing.</summary>
    public static void Replace(AlbumUser? album)
    {
        if (album is null) return;
        Values.BonusState.Album = album;
        Announce();
    }

    /// <summary>For a claim whose reply brings the album: stores that, and says what is granted.</summary>
    public static Reward? Take(BonusResponse reply)
    {
        if (reply.Success == 1) Replace(reply.Album);
        return Reward.Of(reply);
    }

    /// <summary>
    /// Shows a pack to be opened, unless it has been or the player is opening packs just now. <paramref name="closed"/> always follows,
    /// at once when nothing is shown.
    /// </summary>
    /// <param name="isNext">Go on with the player's other packs.</param>
    public static void Open(AlbumPackItem? pack, bool isNext = false, bool isPurchase = false, Action? closed = null)
    {
        if (PopupView.Opened.Any(popup => popup is OpenAlbumPackAnimation)) closed?.Invoke();
        else new OpenAlbumPackAnimation().Show(pack?.Id, isNext, isPurchase, closed);
    }

    /// <summary>The foil of a card type; the heat wave's is the copper one.</summary>
    public static int FoilOf(PackModel pack) => pack.MaxCardType == CardPacks.HeatCardType ? 1 : pack.MaxCardType + 2;

    /// <summary>The stars that it is sure to hold, else the most that may turn up.</summary>
    public static int StarCountOf(PackModel pack) => Math.Clamp(pack.MaxCardStar > 0 ? pack.MaxCardStar : pack.MaxAvailableStar, 0, 5);

    public static string StarsOf(PackModel pack) => string.Concat(Enumerable.Repeat("⭐", StarCountOf(pack)));

    public static string TitleOf(PackModel pack) =>
        Localization.Text($"Album/WinType/{(int)pack.WinType}", ("purchaseCardResult", pack.Total));

    public static void Announce()
    {
        CircleNotifications.Check(CircleType.Album);
        CircleNotifications.Check(CircleType.AlbumPack);
        Changed?.Invoke();
    }
}
