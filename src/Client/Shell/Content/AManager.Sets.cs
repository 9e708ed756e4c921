/*
 * Hands out sprites from atlases that may still be on their way. Await returns the atlas if it is
 * there; otherwise it stores the caller's callback under the atlas key and, unless told not to,
 * starts the download. EndWaiting later runs the stored callbacks, and the screens ask again.
 */
namespace Vell.Client;

// Sets of sprites that screens may ask for before they have arrived: the answer is a stand-in, and a callback tells when to ask again.
public static partial class AManager
{
    const string AvatarKey = "Avatar", ProfileItemsKey = "ProfileItems", AddressableAtlasKey = "AddressabbleAtlas";
    const string EventGiftsKey = "EventGiftIcon";

    public static IReadOnlyCollection<Sprite> Avatar => SpriteAtlasListener.Find(AvatarKey)?.Sprites ?? [];

    /// <summary>
    /// The default serves both while the atlas is missing and when it has no sprite of that name.
    /// </summary>
    public static IImage? GetAvatar(string name, IImage? dfault = null, Action? completedCallback = null) =>
        Await(AvatarKey, completedCallback)?[name] ?? dfault;

    /// <inheritdoc cref="GetProfilItem" />
    public static IImage? GetAddressableSprite(string spriteName, IImage? defaultIco = null, bool useEmpty = false, Action? completedCallback = null) =>
        Await(AddressableAtlasKey, completedCallback, download: false) is { } atlas ? atlas[spriteName] : StandIn(defaultIco, useEmpty);

    public static Task Download_Avatar() => DownloadSet(AvatarKey);

    public static Task Download_ProfileItems() => DownloadSet(ProfileItemsKey);

    public static Task Download_EventGiftIIcons() => DownloadSet(EventGiftsKey);

    public static Task Download_AddressableAtlas() => DownloadSet(AddressableAtlasKey);

    /// <summary>An atlas has arrived: those who waited for it are told, once.</summary>
    internal static void EndWaiting(string key)
    {
        // Other atlases, such as the event gifts, are not announced here.
        if (key is not (AvatarKey or ProfileItemsKey or AddressableAtlasKey)) return;
        Announce(key);
        // Emptied after the announcement, or the callbacks would run again if the atlas were
        // delivered twice.
        CompletedBundleDictionary[key] = null;
    }

    /// <summary>
    /// The caller's own image comes first, then the empty one if asked for, otherwise null.
    /// </summary>
    static IImage? StandIn(IImage? given, bool useEmpty) => given ?? (useEmpty ? General.EmptyAlpha : null);

    static Atlas? Await(string key, Action? arrived, bool download = true)
    {
        if (SpriteAtlasListener.Find(key) is { } atlas) return atlas;
        CompletedBundleDictionary[key] += arrived;
        // The task is not awaited; the caller learns of the arrival through its callback.
        if (download) _ = DownloadSet(key);
        return null;
    }

    static Task<Atlas?> DownloadSet(string key)
    {
        var done = new TaskCompletionSource<Atlas?>();
        // A key that the catalogue lacks completes at once with null, so start-up does not wait
        // for an atlas that cannot come.
        if (IsOffered(key)) SpriteAtlasListener.RequestAtlas(key, done.SetResult);
        else done.SetResult(null);
        return done.Task;
    }
}
