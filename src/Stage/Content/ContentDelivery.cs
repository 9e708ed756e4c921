using System.Text;

namespace Vell.Stage;

/// <summary>
/// Content by key or label: from a cache folder, and from the host when it is not there yet. Work is done in the background;
/// items load as <see cref="ContentText"/>, <see cref="Atlas"/>, <see cref="SoundClip"/> or <see cref="ContentFile"/>.
/// </summary>
public sealed class ContentDelivery
{
    const int LargestCatalogue = 16 << 20;

    readonly string _cataloguePath;
    readonly ContentHost? _host;
    readonly ContentCache _cache;
    readonly Dictionary<(ContentItem Item, Type Type), Loaded> _loaded = [];
    bool _closed;

    /// <param name="host">None for a folder that is complete and is only read.</param>
    public ContentDelivery(string folder, ContentHost? host = null)
    {
        (_cataloguePath, _host, _cache) = (Path.Combine(folder, ContentItem.CatalogueFile), host, new ContentCache(folder, host));
        Faults.Guard("Reading the catalogue", () => Catalogue = File.Exists(_cataloguePath) ? Catalogue.Parse(File.ReadAllBytes(_cataloguePath)) : null);
    }

    /// <summary>Null until one has been fetched.</summary>
    public Catalogue? Catalogue { get; private set; }

    /// <summary>Handles that are still running never complete.</summary>
    public void Close() => _closed = true;

    public ContentItem[] Find(params IEnumerable<string> keys) => Catalogue?.Find(keys) ?? [];

    /// <summary>The bytes that these keys and labels still need from the host.</summary>
    public long DownloadSize(params IEnumerable<string> keys) => Missing(Find(keys)).Sum(item => item.Size);

    /// <summary>Gives the host's catalogue when it differs from ours, else null.</summary>
    public ContentHandle<Catalogue?> CheckForUpdate() => Track<Catalogue?>([]).Run(async () =>
    {
        if (_host is null)
            return null;
        using var body = new MemoryStream();
        await _host.FetchAsync(ContentItem.CatalogueFile, body, LargestCatalogue);
        var source = body.ToArray();
        return source.SequenceEqual(Catalogue?.Source) ? null : Catalogue.Parse(source);
    });

    /// <summary>The newer catalogue holds from now on, even if it cannot be stored.</summary>
    public ContentHandle Update(Catalogue newer)
    {
        Catalogue = newer;
        return Track<bool>([]).Run(() =>
        {
            new PrivateFile(_cataloguePath).Write(Encoding.UTF8.GetString(newer.Source));
            _cache.KeepOnly(newer.Items);
            return Task.FromResult(true);
        });
    }

    /// <summary>Brings everything of a key or label into the cache, and nothing into memory.</summary>
    public ContentHandle Download(string key)
    {
        var missing = Missing(Find(key));
        return Track<bool>(missing).Run(async () =>
        {
            await Task.WhenAll(missing.Select(_cache.FetchAsync));
            return true;
        });
    }

    /// <summary>Loads the item of a key, or the first one of a label; a <see cref="Sprite"/> is loaded by its name, with its atlas.</summary>
    public ContentHandle<T> Load<T>(string key) where T : class => typeof(T) == typeof(Sprite)
        ? Load<Atlas, T>(key, Catalogue?.AtlasOf(key) is { } atlas ? [atlas] : [], atlases => (T)(object)atlases[0][key]!)
        : Load<T, T>(key, [.. Find(key).Take(1)], assets => assets[0]);

    public ContentHandle<IReadOnlyList<T>> LoadAll<T>(string key) where T : class => Load<T, IReadOnlyList<T>>(key, Find(key), assets => assets);

    /// <summary>Decodes on the calling thread, unless another one is already at it; null when the item is not in the cache.</summary>
    public T? LoadNow<T>(string key) where T : class
    {
        if (Find(key) is not [var item, ..])
            return null;
        if (_loaded.TryGetValue((item, typeof(T)), out var share) && share.Bytes.IsCompletedSuccessfully)
            return (T)share.Asset.GetAwaiter().GetResult();
        return _cache.Read(item) is { } bytes ? (T)Decode<T>(item, bytes) : null;
    }

    /// <summary>An item's bytes, fetched first if need be; for any thread.</summary>
    public async Task<byte[]> ReadAsync(ContentItem item)
    {
        if (_cache.Read(item) is { } cached)
            return cached;
        await _cache.FetchAsync(item);
        return _cache.Read(item) ?? throw new InvalidDataException($"\"{item.Key}\" is damaged.");
    }

    ContentItem[] Missing(ContentItem[] items) => [.. items.DistinctBy(item => item.Digest).Where(item => !_cache.Has(item))];

    ContentHandle<T> Track<T>(ContentItem[] missing, Action? released = null) =>
        new() { TotalBytes = missing.Sum(item => item.Size), Received = () => missing.Sum(_cache.Received), Released = released, IsAbandoned = () => _closed };

    ContentHandle<TResult> Load<T, TResult>(string key, ContentItem[] items, Func<T[], TResult> pick)
    {
        var missing = Missing(items);
        var shares = Array.ConvertAll(items, Hold<T>);
        var assets = Task.WhenAll(shares.Select(share => share.Asset));
        return Track<TResult>(missing, () => Array.ForEach(items, item => LetGo((item, typeof(T))))).Run(async () =>
            items.Length > 0 ? pick([.. (await assets).Cast<T>()]) : throw new KeyNotFoundException($"The catalogue has no \"{key}\"."));
    }

    Loaded Hold<T>(ContentItem item)
    {
        if (!_loaded.TryGetValue((item, typeof(T)), out var share))
            _loaded[(item, typeof(T))] = share = new Loaded();
        if (share.Holders++ == 0 || share.Asset.IsFaulted)
        {
            share.Bytes = Task.Run(() => ReadAsync(item));
            share.Asset = share.Bytes.ContinueWith(read => Decode<T>(item, read.GetAwaiter().GetResult()), TaskScheduler.Default);
        }
        return share;
    }

    void LetGo((ContentItem, Type) what)
    {
        if (--_loaded[what].Holders == 0)
            _loaded.Remove(what);
    }

    static object Decode<T>(ContentItem item, byte[] bytes) =>
        typeof(T) == typeof(ContentText) ? new ContentText(item.Key, Encoding.UTF8.GetString(bytes))
        : typeof(T) == typeof(SoundClip) ? SoundClip.Decode(item.Key, bytes)
        : typeof(T) == typeof(Atlas) ? DecodeAtlas(bytes)
        : new ContentFile(item.Key, bytes);

    /// <summary>An atlas file is one line that places the sprites, followed by the sheet.</summary>
    static Atlas DecodeAtlas(byte[] bytes)
    {
        var sheet = Array.IndexOf(bytes, (byte)'\n') + 1;
        return Atlas.Read(new MemoryStream(bytes, sheet, bytes.Length - sheet), new MemoryStream(bytes, 0, sheet));
    }

    sealed class Loaded
    {
        public Task<byte[]> Bytes = null!;
        public Task<object> Asset = null!;
        public int Holders;
    }
}
