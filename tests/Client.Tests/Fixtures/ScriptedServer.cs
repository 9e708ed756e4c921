using System.Collections.Concurrent;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace Vell.Client.Tests;

/// <summary>A server on loopback that says whatever a test tells it to, byte by byte: for all that the real one would never send.</summary>
public sealed class ScriptedServer : IDisposable
{
    readonly LoopbackHost _host;

    public ScriptedServer() => _host = new(Serve);

    public sealed record Request(string Method, string Target, Dictionary<string, string> Headers, string Body);

    public string Url => _host.Url;
    public ConcurrentQueue<Request> Requests { get; } = [];
    public ConcurrentQueue<ScriptedLink> Links { get; } = [];

    /// <summary>Status and text for a request. With status 0 it never answers, with -1 it hangs up.</summary>
    public Func<Request, (int Status, string Text)> Answer { get; set; } = _ => (200, "{}");

    /// <summary>The place that each answer names among the messages, if the server numbers them.</summary>
    public long Order { get; set; }

    /// <summary>The JSON result of each hub method that has one; any other gives an error.</summary>
    public Dictionary<string, string> Results { get; } = new() { ["SwitchServer"] = "true" };

    /// <summary>Sent in one piece with the handshake; then the server hangs up.</summary>
    public string? LastWords { get; set; }

    public bool RefusesLinks { get; set; }

    public void Dispose() => _host.Dispose();

    async Task Serve(HttpContext context)
    {
        if (context.Request.Path == "/hub/negotiate")
        {
            context.Response.StatusCode = RefusesLinks ? 503 : 200;
            await context.Response.WriteAsync("""{"connectionId":"1","availableTransports":[{"transport":"WebSockets","transferFormats":["Text"]}]}""");
        }
        else if (context.WebSockets.IsWebSocketRequest)
        {
            var link = new ScriptedLink(context, await context.WebSockets.AcceptWebSocketAsync());
            Links.Enqueue(link);
            await link.Run(Results, LastWords);
        }
        else
        {
            await ServeRequest(context);
        }
    }

    async Task ServeRequest(HttpContext context)
    {
        var headers = context.Request.Headers.ToDictionary(header => header.Key, header => header.Value.ToString());
        var body = await new StreamReader(context.Request.Body).ReadToEndAsync();
        var request = new Request(context.Request.Method, context.Features.GetRequiredFeature<IHttpRequestFeature>().RawTarget, headers, body);
        Requests.Enqueue(request);

        var (status, text) = Answer(request);
        if (Order > 0) context.Response.Headers[MessageOrder.Header] = $"{Order}";
        if (status == 0) await Task.Delay(Timeout.Infinite, context.RequestAborted);
        if (status == -1) context.Abort();
        else context.Response.StatusCode = status;
        if (text != "") await context.Response.WriteAsync(text);
    }
}
