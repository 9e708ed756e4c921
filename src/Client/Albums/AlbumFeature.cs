/*
 * Ties the album into the game's feature hooks: badge counts are read from the player's album on
 * demand, and server replies go on to AlbumPacks. A pack won in a hand is also queued for showing
 * in the current room.
 */
namespace Vell.Client;

sealed class AlbumFeature : Feature
{
    public override IEnumerable<Badge> Badges =>
    [
        new(CircleType.Album, () => Values.AlbumUser?.News?.Count ?? 0),
        new(CircleType.AlbumPack, () => Values.AlbumUser?.Packs?.Count ?? 0),
    ];

    public override void StateArrived(BonusStateResponse state) => AlbumPacks.Announce();

    public override void TakeTotals(PurchaseSuccess result) => AlbumPacks.Replace(result.Album);

    public override void Purchased(PurchaseSuccess result, bool endsOffer) => AlbumPacks.Add(result.AlbumPack);

    /// <summary>A hand has won a pack, which the table shows when it has a moment.</summary>
    public static void Won(AlbumPackItem pack)
    {
        if (!Use.CheckAlbumIsUsable()) return;
        AlbumPacks.Add(pack);
        if (Values.Scripts.Room is not { } room) return;
        // The pack has been added by now, so with no room only the showing is skipped.
        room.queue.Add(pack.Id ?? "", () => Viewers.RoomAlbumPanel.Show(pack), isUniq: true);
        room.ShowNextScreen();
    }
}
