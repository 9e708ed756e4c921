/*
 * A loopback web host answers /Android/ plus a file name from the content folder beside the test
 * program; it notes the name in Asked first, so refused requests count too, and then sends the
 * file or a 503.
 */
using System.Collections.Concurrent;
using Microsoft.AspNetCore.Http;

namespace Vell.Client.Tests;

/// <summary>Serves the game's real content, but for the files that a test withholds.</summary>
sealed class ContentSite : IDisposable
{
    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "content");

    readonly LoopbackHost _site;
    readonly ContentDelivery _offer = new(Folder);
    /// <summary>
    /// Read by the host's request threads while the test replaces it; the array is swapped whole
    /// and never changed in place.
    /// </summary>
    volatile string[] _withheld = [];

    public ContentSite() => _site = new(Serve);

    public string Address => _site.Url;
    public ConcurrentQueue<string> Asked { get; } = [];

    /// <summary>
    /// Files are named by digest, and only the first file of a key is looked up, so Withhold holds
    /// back just that one.
    /// </summary>
    public string FileOf(string key) => key == ContentItem.CatalogueFile ? key : _offer.Find(key)[0].Digest + ContentItem.Extension;

    public void Withhold(params string[] keys) => _withheld = Array.ConvertAll(keys, FileOf);

    public void Dispose() => _site.Dispose();

    Task Serve(HttpContext call)
    {
        // "/Android/a.bin" splits into "", "Android" and "a.bin"; any other shape is a 404 and is
        // not noted.
        if (call.Request.Path.Value!.Split('/') is not ["", "Android", var file]) return Task.FromResult(call.Response.StatusCode = 404);
        Asked.Enqueue(file);
        if (_withheld.Contains(file)) return Task.FromResult(call.Response.StatusCode = 503);
        return call.Response.SendFileAsync(Path.Combine(Folder, file));
    }
}
