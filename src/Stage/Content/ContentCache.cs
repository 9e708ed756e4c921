using System.Collections.Concurrent;
using System.Security.Cryptography;

namespace Vell.Stage;

/// <summary>A folder of files named by their digests. A file gets its name only once it is whole and verified. Safe on any thread.</summary>
sealed class ContentCache(string folder, ContentHost? host)
{
    const string Unfinished = ".part";

    readonly SemaphoreSlim _lanes = new(6);
    readonly ConcurrentDictionary<string, Lazy<Task>> _downloads = [];
    readonly ConcurrentDictionary<string, long> _received = [];

    public bool Has(ContentItem item) => new FileInfo(PathOf(item)) is { Exists: true } file && file.Length == item.Size;

    /// <summary>How much of the item its latest download has brought.</summary>
    public long Received(ContentItem item) => _received.GetValueOrDefault(item.Digest);

    /// <summary>The file's bytes; null when it is missing or damaged. A damaged one makes way for a new download.</summary>
    public byte[]? Read(ContentItem item)
    {
        if (!Has(item))
            return null;
        var bytes = File.ReadAllBytes(PathOf(item));
        if (Convert.ToHexStringLower(SHA256.HashData(bytes)) == item.Digest)
            return bytes;
        if (host is not null)
            File.Delete(PathOf(item));
        return null;
    }

    /// <summary>All who want the same file at once share one download.</summary>
    public async Task FetchAsync(ContentItem item)
    {
        var download = _downloads.GetOrAdd(item.Digest, _ => new Lazy<Task>(() => DownloadAsync(item)));
        try
        {
            await download.Value;
        }
        finally
        {
            _downloads.TryRemove(KeyValuePair.Create(item.Digest, download));
        }
    }

    /// <summary>Deletes what an older catalogue left behind.</summary>
    public void KeepOnly(IEnumerable<ContentItem> items)
    {
        var wanted = items.Select(item => item.Digest).ToHashSet();
        foreach (var file in Directory.GetFiles(folder))
        {
            if (Path.GetExtension(file) is ContentItem.Extension or Unfinished && !wanted.Contains(Path.GetFileNameWithoutExtension(file)))
                File.Delete(file);
        }
    }

    string PathOf(ContentItem item, string extension = ContentItem.Extension) => Path.Combine(folder, item.Digest + extension);

    async Task DownloadAsync(ContentItem item)
    {
        await _lanes.WaitAsync();
        try
        {
            if (!Has(item) && !await TryDownloadAsync(item) && !await TryDownloadAsync(item))
                throw new InvalidDataException($"\"{item.Key}\" arrived damaged.");
            _received[item.Digest] = item.Size;
        }
        finally
        {
            _lanes.Release();
        }
    }

    /// <summary>Goes on from what an earlier try left. False when the whole is not the wanted file; the next try then starts from nothing.</summary>
    async Task<bool> TryDownloadAsync(ContentItem item)
    {
        if (host is null)
            throw new FileNotFoundException($"\"{item.Key}\" is missing.");

        var path = PathOf(item, Unfinished);
        bool intact;
        await using (var part = new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite))
        {
            _received[item.Digest] = Math.Min(part.Length, item.Size);
            if (part.Length < item.Size)
                await host.FetchAsync(item.Digest + ContentItem.Extension, part, item.Size, length => _received[item.Digest] = length);
            part.Position = 0;
            intact = Convert.ToHexStringLower(await SHA256.HashDataAsync(part)) == item.Digest;
        }
        if (intact)
            File.Move(path, PathOf(item), overwrite: true);
        else
            File.Delete(path);
        return intact;
    }
}
