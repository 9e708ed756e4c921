namespace Vell.Client;

sealed class AlbumFeature : Feature
{
    public override IEnumerable<Badge> Badges =>
    [
        new(CircleType.Album, () => Values.AlbumUser?.News?.Count ?? 0),
        new(CircleType.AlbumPack, () => Values.AlbumUser?.Packs?.Count ?? 0),
    ];
}
