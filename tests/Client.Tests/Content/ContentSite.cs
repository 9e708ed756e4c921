using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;

namespace Vell.Client.Tests;

/// <summary>Serves the game's real content, but for the files that a test withholds.</summary>
sealed class ContentSite : IDisposable
{
    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "content");

    readonly WebApplication _site;
    readonly ContentDelivery _offer = new(Folder);
    volatile string[] _withheld = [];

    public ContentSite()
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().UseUrls("http://127.0.0.1:0");
        builder.Services.AddRoutingCore();
        _site = builder.Build();
        _site.MapGet("/Android/{file}", (string file) =>
        {
            Asked.Enqueue(file);
            return _withheld.Contains(file) ? Results.StatusCode(503) : Results.Bytes(File.ReadAllBytes(Path.Combine(Folder, file)));
        });
        Task.Run(() => _site.StartAsync()).Wait();
    }

    public string Address => _site.Urls.Single();
    public System.Collections.Concurrent.ConcurrentQueue<string> Asked { get; } = [];

    public string FileOf(string key) => key == ContentItem.CatalogueFile ? key : _offer.Find(key)[0].Digest + ContentItem.Extension;

    public void Withhold(params string[] keys) => _withheld = Array.ConvertAll(keys, FileOf);

    public void Dispose() => Task.Run(() => _site.DisposeAsync().AsTask()).Wait();
}
