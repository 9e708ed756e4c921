namespace Vell.Client;

// Loads that are kept by key until they are released. Nothing in the game itself uses them: they are there for callers from outside.
public static partial class AManager
{
    public static Dictionary<string, ContentHandle> BundleList { get; } = [];

    /// <summary>The callback runs only after a success.</summary>
    public static void LoadAsset<T>(string key, Action<ContentHandle<T>>? callback = null, bool releaseAfterLoad = false) where T : class =>
        LoadKept(key, LoadAssetAsync<T>, releaseAfterLoad, handle =>
        {
            if (handle.Succeeded) callback?.Invoke(handle);
        });

    public static void Release(string key)
    {
        if (BundleList.Remove(key, out var handle)) handle.Release();
    }

    static void LoadKept<T>(string key, Func<string, ContentHandle<T>> load, bool releaseAfterLoad, Action<ContentHandle<T>>? callback)
    {
        if (BundleList.GetValueOrDefault(key) is ContentHandle<T> kept)
        {
            callback?.Invoke(kept);
            Logger.CrashlyticsSendLog(key + " IS ALREADY LOADED IN BUNDLE CAHCE");
            return;
        }

        CompletedBundleDictionary.TryAdd(key, null);
        var handle = load(key);
        handle.OnCompleted(() =>
        {
            callback?.Invoke(handle);
            if (handle.Succeeded && !releaseAfterLoad && BundleList.TryAdd(key, handle)) Announce(key);
            else handle.Release();
        });
    }
}
