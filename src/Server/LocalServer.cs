using System.Net;
using System.Net.Sockets;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.SignalR.Protocol;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Vell.Server;

/// <summary>The local stand-in for the game's servers, for playing and testing: configuration, web service, hub, pictures, content and console.</summary>
public sealed class LocalServer : IAsyncDisposable
{
    // The signed text of a request, its whole body included, travels in a header.
    const int MaxRequestBytes = 1 << 20;

    // On loopback only a machine that is busy is slow to greet, and that is no reason to hang up.
    static readonly TimeSpan HandshakePatience = TimeSpan.FromMinutes(2);

    readonly WebApplication _host;

    LocalServer(WebApplication host, World world) => (_host, World) = (host, world);

    /// <summary>Such as "http://127.0.0.1:47800".</summary>
    public string Url => World.Urls[0];

    /// <summary>The same world on another port, for moving a player between game servers.</summary>
    public string SecondUrl => World.Urls[1];

    public string ConsoleUrl => Url + ConsolePage.Path;

    /// <summary>The build settings with which a client finds this server.</summary>
    public BuildSettings Settings => BuildSettings.Current.OnPort(new Uri(Url).Port);

    internal World World { get; }

    /// <exception cref="DataFolderException" />
    public static async Task<LocalServer> StartAsync(ServerOptions? options = null)
    {
        options ??= new();
        var opening = Task.Run(() => new World(options));

        // The biggest record takes a while to learn, and both sides of this process are about to need it.
        _ = Task.Run(() => Json.Hub.GetTypeInfo(typeof(TokenResponse)));

        var builder = WebApplication.CreateEmptyBuilder(new() { ContentRootPath = AppContext.BaseDirectory });
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(IPAddress.Loopback, options.Port);
            kestrel.Listen(IPAddress.Loopback, 0);
            kestrel.RequestHeaderEncodingSelector = _ => Encoding.UTF8;
            kestrel.Limits.MaxRequestBodySize = kestrel.Limits.MaxRequestHeadersTotalSize = MaxRequestBytes;
        });
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>().AddSingleton(_ => opening.Result).AddRoutingCore();
        builder.Services.AddSignalR(hub => hub.HandshakeTimeout = HandshakePatience)
            .AddJsonProtocol(protocol => protocol.PayloadSerializerOptions = Json.Hub)
            .Services.AddSingleton<IHubProtocol, OrderedProtocol>();

        var host = builder.Build();
        host.MapHub<GameHub>(GameHub.Path);
        var world = await opening.ConfigureAwait(false);
        var (service, files, console) = (new WebService(world), new FileHost(world, options.ContentFolder), new ConsolePage(world));
        host.Use((context, next) => context.Request.Path switch
        {
            // A web page could otherwise reach us under a name of its own that it points at loopback.
            _ when context.Request.Host.Host is not ("127.0.0.1" or "localhost") => context.Refuse(StatusCodes.Status421MisdirectedRequest),
            var path when path.StartsWithSegments(GameHub.Path) => next(context),
            var path when path.StartsWithSegments(FileHost.Pictures) => files.SendPicture(context),
            var path when path.StartsWithSegments(FileHost.Content) => files.SendContent(context),
            var path when path.StartsWithSegments(VoiceHost.Path) => world.Get<VoiceHost>().SendClip(context),
            var path when path == ConsolePage.Path => console.Serve(context),
            _ => service.Serve(context),
        });

        var server = new LocalServer(host, world);
        try
        {
            await host.StartAsync().ConfigureAwait(false);
            world.Urls = [.. host.Urls];
            return server;
        }
        catch (Exception failure)
        {
            await server.DisposeAsync().ConfigureAwait(false);
            if (options.Port == 0 || failure.GetBaseException() is not SocketException) throw;
            // Asking beforehand whether the port is free would tell two programs that start together the same.
            return await StartAsync(options with { Port = 0 }).ConfigureAwait(false);
        }
    }

    /// <summary>Runs one line of the console ("help" lists them) and gives its answer.</summary>
    public string Command(string line) => World.Commands.Run(line);

    /// <summary>Lets the program that hosts the server answer a command of the console. It is handed the whole line.</summary>
    public void AddCommand(string name, string arguments, string help, Func<string, string> answer) => World.Run(() =>
    {
        World.Commands.Begin("The game's window");
        World.Commands.Add(name, arguments, help, line => line.AnswerFromOutside = () => answer($"{name} {line.Rest(0)}"));
    });

    public async ValueTask DisposeAsync()
    {
        World.RunUnasked("leaving the tables", World.Tables.LeaveAll);
        World.RunUnasked("hanging up", World.Sessions.CutAll);
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(1));
        await _host.StopAsync(patience.Token).ConfigureAwait(false);
        await _host.DisposeAsync().ConfigureAwait(false);
        World.Dispose();
    }

    /// <summary>The server is a guest in its process: it leaves Ctrl+C and the other signals to the program.</summary>
    sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;
        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
