/*
 * Serves pictures by address through Load, which answers from memory or starts one background
 * fetch per address. Get runs on a worker thread, tries the cache folder, then the host, and turns
 * a failure into null; Deliver goes back through Clock.Post and answers everyone waiting. Shown
 * and Waiting have no lock, so only Load, Deliver and Reset touch them, and the worker code must
 * stay away from them.
 */
using Avalonia.Media.Imaging;
using SkiaSharp;

namespace Vell.Client;

/// <summary>Pictures by address: from memory while something shows them, else from the cache folder, else from their host.</summary>
public static class RemotePictures
{
    // Addresses come from other players.
    const int MostBytes = 8 << 20, MostPixels = 4096 * 4096, LongestSide = 2048;
    /// <summary>
    /// 300 MB in bytes (314,572,800); with no more than this free, a picture is shown but not
    /// written to disk.
    /// </summary>
    const long SpareDiskSpace = 300L << 20;
    /// <summary>
    /// Weak, so a picture lives only while something else holds it; a dead entry stays until
    /// Deliver replaces it or Reset clears it.
    /// </summary>
    static readonly Dictionary<string, WeakReference<Bitmap>> Shown = [];
    /// <summary>
    /// A key here means that a fetch for that address is under way; its value joins the answers of
    /// all who asked meanwhile.
    /// </summary>
    static readonly Dictionary<string, Action<Bitmap?>> Waiting = [];

    public static string Folder => DataFolder.PathOf(Path.Combine("files", "picture"));

    /// <summary>Answers on the main thread, at once for a picture in memory, and with nothing when it cannot be had.</summary>
    public static void Load(string url, Action<Bitmap?> answer)
    {
        // With the cache switched off the path is null, which also skips the memory lookup below,
        // so only requests that overlap share a fetch.
        var cachePath = Values.Config.PictureCache ? Path.Combine(Folder, Use.ToMd5(url)) : null;
        if (cachePath is not null && Shown.TryGetValue(url, out var known) && known.TryGetTarget(out var shown)) answer(shown);
        else if (!Waiting.TryAdd(url, answer)) Waiting[url] += answer;
        else Task.Run(() => Get(url, cachePath)).ContinueWith(got => Clock.Post(() => Deliver(url, got.Result)));
    }

    /// <summary>Makes the cache folders, and deletes what was cached more than a day ago. For a worker thread, at start-up.</summary>
    public static void Sweep()
    {
        Directory.CreateDirectory(Master.CacheTemp);
        // Age counts from the download, since reading a cached file does not change its write
        // time.
        foreach (var file in Directory.CreateDirectory(Folder).GetFiles().Where(file => file.LastWriteTimeUtc < Clock.UtcNow.AddDays(-1)))
        {
            try { file.Delete(); }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { Logger.Note(fault.Message); }
        }
    }

    /// <exception cref="InvalidDataException">No picture, or one too large to unpack.</exception>
    public static Bitmap Decode(byte[] bytes)
    {
        // Reads only the dimensions, so an oversized picture is refused before its pixels take
        // memory. Unreadable bytes give an empty size, whose product 0 fails the check.
        var size = SKBitmap.DecodeBounds(bytes);
        // The cast keeps the product from overflowing: 65536 x 65536 would be 0 as an int. 8192 x
        // 2048 just passes, and is then scaled to 2048 x 512.
        if ((long)size.Width * size.Height is < 1 or > MostPixels) throw new InvalidDataException($"No usable picture ({size.Width} x {size.Height})");
        var stream = new MemoryStream(bytes);
        if (Math.Max(size.Width, size.Height) <= LongestSide) return new(stream);
        return size.Width > size.Height ? Bitmap.DecodeToWidth(stream, LongestSide) : Bitmap.DecodeToHeight(stream, LongestSide);
    }

    /// <summary>
    /// A fetch still running afterwards finds nobody in Waiting and answers no one, unless its
    /// address has been asked for again.
    /// </summary>
    internal static void Reset()
    {
        Shown.Clear();
        Waiting.Clear();
    }

    static void Deliver(string url, Bitmap? picture)
    {
        if (picture is not null) Shown[url] = new(picture);
        // Removed before the answers run, so that one which calls Load again after a failure
        // starts a new fetch instead of joining a finished one.
        if (!Waiting.Remove(url, out var answers)) return;
        foreach (var answer in Delegate.EnumerateInvocationList(answers)) Logger.Guard("Picture Catch: " + url, () => answer(picture));
    }

    static async Task<Bitmap?> Get(string url, string? cachePath)
    {
        // False for a null path. A cached file that cannot be decoded is reported, then fetched
        // anew and overwritten.
        if (File.Exists(cachePath))
        {
            try { return Decode(await File.ReadAllBytesAsync(cachePath)); }
            catch (Exception fault) { Report("Picture Read", cachePath, fault); }
        }
        try
        {
            var bytes = await Http.Fetch(url, MostBytes);
            var picture = Decode(bytes);
            // Only after decoding, so that bytes which are no picture do not reach the cache.
            if (cachePath is not null) Keep(cachePath, bytes);
            return picture;
        }
        catch (Exception fault)
        {
            Logger.Note($"Download : {fault.GetType().Name} {url} {fault.Message}");
            return null;
        }
    }

    static void Keep(string cachePath, byte[] bytes)
    {
        try
        {
            var folder = Directory.CreateDirectory(Path.GetDirectoryName(cachePath)!);
            if (new DriveInfo(folder.FullName).AvailableFreeSpace > SpareDiskSpace) File.WriteAllBytes(cachePath, bytes);
        }
        catch (Exception fault) { Report("Picture Write", cachePath, fault); }
    }

    /// <summary>
    /// Called on the worker thread, hence the post before logging.
    /// </summary>
    static void Report(string condition, string cachePath, Exception fault) =>
        Clock.Post(() => Logger.Log(condition, fault.StackTrace, $"cachePath:{cachePath} {fault.Message}"));
}
