namespace Vell.Client;

/// <summary>The art that all screens share. An atlas is none while it is neither in memory nor in the cache.</summary>
public static partial class General
{
    static readonly Dictionary<PackAnimType, ContentHandle> PackSheets = [];

    public enum PackAnimType { Standart, Shaked, Book }

    public static Atlas? ModeMini => SpriteAtlasListener.Find(nameof(ModeMini));
    public static Atlas? Store => SpriteAtlasListener.Find(nameof(Store));
    public static Atlas? Flag_Circle => SpriteAtlasListener.Find(nameof(Flag_Circle));
    public static Atlas? Flag_Shield => SpriteAtlasListener.Find(nameof(Flag_Shield));
    public static Atlas? LeagueItems => SpriteAtlasListener.Find(nameof(LeagueItems));
    public static Atlas? Achievement => SpriteAtlasListener.Find(nameof(Achievement));
    public static Atlas? RoomGift => SpriteAtlasListener.Find(nameof(RoomGift));
    public static Atlas? Common => SpriteAtlasListener.Find(nameof(Common));
    public static Atlas? albumAtlas { get; set; }

    public static IImage EmptyAlpha => field ??= Raster.Paint(1, 1, _ => { });
    public static IImage? noProfileTextureOld => Sprites.Find("No_Profile") ?? noProfileTexture;
    public static IImage? noProfileTexture => Sprites.Find("👤");

    /// <summary>The picture of messages from the game itself.</summary>
    public static IImage? Quonvale => Sprites.Find("Vell_Logo");

    public static SoundClip Audio_ChatBuble => Audio.Clip("pop_up");

    public static bool IsAlbumReady() => albumAtlas is not null;

    public static Atlas? GetAlbumCardCollection() => albumAtlas;

    /// <summary>Fills the list with the frames of a pack's animation, the atlas "AlbumPack_{kind}_{index}". After a failure the list stays as it was.</summary>
    public static async Task DownloadPackSpriteSheets(int index, PackAnimType type, List<Sprite> frames, Action? completed = null)
    {
        var sheet = AManager.LoadAssetAsync<Atlas>($"AlbumPack_{type}_{index}");
        await sheet;
        if (sheet.Result is not { } atlas) return;
        frames.Clear();
        frames.AddRange(atlas.Sprites.OrderBy(frame => frame.Name, StringComparer.Ordinal));
        completed?.Invoke();
        PackSheets.GetValueOrDefault(type)?.Release();
        PackSheets[type] = sheet;
    }

    public static async Task DownloadSpriteList(int index, List<Sprite> opening, List<Sprite> shaking)
    {
        await DownloadPackSpriteSheets(index, PackAnimType.Standart, opening);
        await DownloadPackSpriteSheets(index, PackAnimType.Shaked, shaking);
    }

    /// <summary>The book goes alone, the two animations of a pack together.</summary>
    public static void DeleteAlbumPackAsyncHandle(PackAnimType type)
    {
        foreach (var (kind, sheet) in PackSheets)
        {
            if (kind == PackAnimType.Book == (type == PackAnimType.Book)) sheet.Release();
        }
    }
}
