namespace Vell.Client;

/// <summary>The art that all screens share. An atlas is none while it is neither in memory nor in the cache.</summary>
public static partial class General
{
    public static Atlas? ModeMini => SpriteAtlasListener.Find(nameof(ModeMini));
    public static Atlas? Store => SpriteAtlasListener.Find(nameof(Store));
    public static Atlas? Flag_Circle => SpriteAtlasListener.Find(nameof(Flag_Circle));
    public static Atlas? Flag_Shield => SpriteAtlasListener.Find(nameof(Flag_Shield));
    public static Atlas? LeagueItems => SpriteAtlasListener.Find(nameof(LeagueItems));
    public static Atlas? Achievement => SpriteAtlasListener.Find(nameof(Achievement));
    public static Atlas? RoomGift => SpriteAtlasListener.Find(nameof(RoomGift));
    public static Atlas? Common => SpriteAtlasListener.Find(nameof(Common));

    public static IImage EmptyAlpha => field ??= Raster.Paint(1, 1, _ => { });
    public static IImage? noProfileTextureOld => Sprites.Find("No_Profile") ?? noProfileTexture;
    public static IImage? noProfileTexture => Sprites.Find("👤");

    /// <summary>The picture of messages from the game itself.</summary>
    public static IImage? Quonvale => Sprites.Find("Vell_Logo");

    public static SoundClip Audio_ChatBuble => Audio.Clip("pop_up");
}
