using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace Vell.Client.Tests;

/// <summary>A web server on a free port that hands every request to one function.</summary>
sealed class LoopbackHost : IDisposable
{
    readonly WebApplication _app;

    public LoopbackHost(RequestDelegate serve)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().UseUrls("http://127.0.0.1:0").ConfigureKestrel(kestrel => kestrel.RequestHeaderEncodingSelector = _ => Encoding.UTF8);
        _app = builder.Build();
        _app.UseWebSockets().Run(serve);
        Task.Run(() => _app.StartAsync()).Wait();
        Url = _app.Urls.Single();
    }

    public string Url { get; }

    /// <summary>Requests that are still open are cut off.</summary>
    public void Dispose() => Task.Run(() => _app.StopAsync(new CancellationToken(canceled: true))).Wait();
}
