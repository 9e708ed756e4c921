namespace Vell.Client;

// Nothing in the game itself uses these: they are there for callers from outside.
public static partial class AManager
{
    public static IReadOnlyCollection<Sprite> EventEmoji => SpriteAtlasListener.Find(EventGiftsKey)?.Sprites ?? [];
    public static Atlas? ProfileItemsAtlas => SpriteAtlasListener.Find(ProfileItemsKey);
    public static Atlas? AddressableAtlas => SpriteAtlasListener.Find(AddressableAtlasKey);

    /// <summary>The default and the empty sprite only stand in for the atlas; a name that it lacks gives none.</summary>
    public static IImage? GetProfilItem(string spriteName, IImage? dfault = null, bool useEmpty = false, Action? completedCallback = null) =>
        Await(ProfileItemsKey, completedCallback) is { } atlas ? atlas[spriteName] : StandIn(dfault, useEmpty);

    public static IImage GetEventEmojicon(int id, IImage? dfault = null) => SpriteAtlasListener.Find(EventGiftsKey)?[$"{id}"] ?? dfault ?? General.EmptyAlpha;

    /// <summary>After a failure, which is reported, neither the callback nor the key's entry of the completion table runs.</summary>
    public static ContentHandle<T> LoadAssetAsync<T>(string key, Action<T>? callback) where T : class
    {
        var handle = Content.Load<T>(key);
        return Watch(handle, key, () => callback?.Invoke(handle.Result!), announcesFailure: false);
    }

    /// <summary>The callback runs whatever the outcome.</summary>
    public static void LoadAssets<T>(string key, Action<ContentHandle<IReadOnlyList<T>>>? callback = null, bool releaseAfterLoad = false) where T : class =>
        LoadKept(key, label => LoadAssetsAsync<T>(label), releaseAfterLoad, callback);
}
