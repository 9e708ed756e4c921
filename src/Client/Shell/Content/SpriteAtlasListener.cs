namespace Vell.Client;

/// <summary>Brings the catalogue's atlases into memory when they are first needed, and keeps them for the run.</summary>
public static class SpriteAtlasListener
{
    static readonly Dictionary<string, Atlas> Atlases = [];
    static readonly Dictionary<string, ContentHandle<Atlas>> Requests = [];

    /// <summary>From now on a sprite view finds the catalogue's sprites too, as "name" or "Atlas/name", and shows a late one when it arrives.</summary>
    public static void Install()
    {
        var builtIn = Sprites.Fallback;
        Sprites.Fallback = name => builtIn(name) ?? FindSprite(name);
    }

    /// <summary>The atlas if it is in memory or in the cache; nothing is downloaded.</summary>
    public static Atlas? Find(string name)
    {
        if (Atlases.TryGetValue(name, out var atlas)) return atlas;
        atlas = AManager.Content.LoadNow<Atlas>(name);
        return atlas is null ? null : Atlases[name] = atlas;
    }

    /// <summary>Loads in the background, however many ask. The callback gets none when that fails; the next request then tries again.</summary>
    public static void RequestAtlas(string name, Action<Atlas?>? callback = null)
    {
        if (Atlases.TryGetValue(name, out var atlas) && !Requests.ContainsKey(name))
        {
            AManager.EndWaiting(name);
            callback?.Invoke(atlas);
            return;
        }
        if (!Requests.TryGetValue(name, out var request))
        {
            Requests[name] = request = AManager.LoadAssetAsync<Atlas>(name);
            request.OnCompleted(() => Arrive(name, request));
        }
        request.OnCompleted(() => callback?.Invoke(Atlases.GetValueOrDefault(name)));
    }

    internal static void ForgetRequests() => Requests.Clear();

    internal static void ForgetAll()
    {
        Atlases.Clear();
        ForgetRequests();
    }

    static IImage? FindSprite(string name)
    {
        var (key, sprite) = name.Split('/', 2) is [var atlas, var inner] ? (atlas, inner) : (AManager.Content.Catalogue?.AtlasOf(name)?.Key, name);
        if (key is null || !AManager.Content.Find(key).Any(item => item.Key == key)) return null;
        if (Requests.GetValueOrDefault(key) is { IsCompleted: false }) return null; // on its way, decoded beside the window
        if (Find(key) is { } found) return found[sprite];
        RequestAtlas(key);
        return null;
    }

    static void Arrive(string name, ContentHandle<Atlas> request)
    {
        Requests.Remove(name);
        if (request.Result is { } atlas) Atlases.TryAdd(name, atlas);
        request.Release();
        if (!request.Succeeded) return;
        AManager.EndWaiting(name);
        Sprites.Refresh();
    }
}
