namespace Vell.Client;

/// <summary>Loads everything that comes from the content catalogue. Main thread only.</summary>
public static partial class AManager
{
    /// <summary>Where the catalogue's files are said to be; <see cref="AddRandomParameters"/> sends the requests to the configured host.</summary>
    const string BuiltAddress = "https://content.invalid" + BuiltFolder + "/", BuiltFolder = "/StreamingAssets/aa";

    /// <summary>What runs when a load of that key has completed.</summary>
    public static Dictionary<string, Action?> CompletedBundleDictionary { get; private set; } = NewCompletionTable();

    /// <summary>The content that lies beside the program, until start-up turns to the content host and the cache.</summary>
    public static ContentDelivery Content { get => field ??= new(Path.Combine(AppContext.BaseDirectory, "content")); private set; }

    public static string DownloadUrl => Values.EndPoints?.Addressables ?? "";

    /// <summary>The address to ask. The catalogue's is a new one each time, so that no cache on the way can answer with an old catalogue.</summary>
    public static string AddRandomParameters(string location)
    {
        if (!location.StartsWith("http", StringComparison.Ordinal)) return location;
        if (location.Contains(BuiltFolder)) location = $"{DownloadUrl}/{Use.GetOS()}/{location[(location.LastIndexOf('/') + 1)..]}";
        return location.Contains("/catalog") || location.Contains("/settings.json") ? $"{location}?r={Use.RndmStr(10)}" : location;
    }

    /// <summary>Loads an <see cref="Atlas"/>, a <see cref="SoundClip"/>, a <see cref="ContentText"/> or a <see cref="ContentFile"/>.</summary>
    public static ContentHandle<T> LoadAssetAsync<T>(string key) where T : class => Watch(Content.Load<T>(key), key);

    /// <summary>Loads everything of a key or label; the callback gets each asset.</summary>
    public static ContentHandle<IReadOnlyList<T>> LoadAssetsAsync<T>(string key, Action<T>? callback = null) where T : class
    {
        var handle = Content.LoadAll<T>(key);
        return Watch(handle, key, () =>
        {
            foreach (var asset in handle.Result!) callback?.Invoke(asset);
        });
    }

    public static void LogWrite(Exception fault) =>
        Logger.Log("Addressable", Environment.StackTrace, string.Join('\n', Causes(fault).Take(3).Select(cause => cause.Message)), "Error");

    /// <summary>Null unless the handle failed: then the record of the failed request, or else the failure's message.</summary>
    public static string? GetError(ContentHandle handle) =>
        Causes(handle.Error).OfType<ContentHostException>().FirstOrDefault() is { } refused
            ? Use.ToJson(refused.Result, indented: true)
            : handle.Error?.Message;

    /// <summary>For any thread. A sound that cannot be had is simply not heard: start-up has told of it.</summary>
    internal static async Task<byte[]?> ReadSound(string name)
    {
        try
        {
            return Content.Find(name) is [var item] ? await Content.ReadAsync(item) : null;
        }
        catch (Exception fault) when (fault is ContentHostException or IOException or InvalidDataException)
        {
            return null;
        }
    }

    internal static void Reset()
    {
        if (_chain is not null) TurnTo(null);
        CacheFolder = null!;
        CompletedBundleDictionary = NewCompletionTable();
        _chain = null;
        _panel = null;
        Concept = ConceptType.Default;
        BundleList.Clear();
        SpriteAtlasListener.ForgetRequests();
    }

    /// <summary>None turns back to the content beside the program.</summary>
    static void TurnTo(ContentDelivery? other)
    {
        Content.Close();
        Content = other!;
        SpriteAtlasListener.ForgetAll();
    }

    static Dictionary<string, Action?> NewCompletionTable() =>
        new() { [AvatarKey] = null, [ProfileItemsKey] = null, [AddressableAtlasKey] = null };

    static IEnumerable<Exception> Causes(Exception? fault)
    {
        for (; fault is not null; fault = fault.InnerException) yield return fault;
    }

    static ContentHandle<T> Watch<T>(ContentHandle<T> handle, string key, Action? succeeded = null, bool announcesFailure = true)
    {
        handle.OnCompleted(() =>
        {
            if (handle.Error is { } fault) LogWrite(fault);
            else if (handle.IsValid) succeeded?.Invoke();
            if (handle.Succeeded || announcesFailure) Announce(key);
        });
        return handle;
    }

    /// <summary>A callback that fails costs the others nothing.</summary>
    static void Announce(string key)
    {
        foreach (var callback in Delegate.EnumerateInvocationList(CompletedBundleDictionary.GetValueOrDefault(key))) Logger.Guard("Addressable", callback);
    }
}
