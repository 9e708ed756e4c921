using Vell.Client;
using Vell.Server;
using Vell.Stage;

// The gallery shows samples, and needs no server.
if (args.Contains("--gallery") || args.Contains("--picture")) return Game.Run(args);

// Waited for, not awaited: the window has to open on the main thread.
var server = LocalServer.StartAsync(new() { DataFolder = DataFolder.PathOf("server"), Log = Console.WriteLine }).GetAwaiter().GetResult();
try
{
    Console.WriteLine($"The local server is up. Type \"help\" here, or open {server.ConsoleUrl}");
    server.ListenTo(Console.In, Console.Out);
    Master.Settings = server.Settings;
    return Game.Run(args);
}
finally
{
    server.DisposeAsync().AsTask().GetAwaiter().GetResult();
}
