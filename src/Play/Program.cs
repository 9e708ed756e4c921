using System.Net;
using Vell.Client;
using Vell.Play;
using Vell.Rules;
using Vell.Server;
using Vell.Stage;

// The gallery shows samples, and needs no server.
if (args.Contains("--gallery") || args.Contains("--picture")) return Game.Run(args);

WarmUp.CompileAsLastTime();

// The server starts while the window is made. Nothing is awaited here: the window needs the main thread.
var starting = Task.Run(async () =>
{
    HttpClient.DefaultProxy = new WebProxy(); // No proxy leads to this computer itself.
    Terminal.Open();
    var port = new Uri(BuildSettings.Current.MainApiPrefix).Port;
    var server = await LocalServer.StartAsync(new() { DataFolder = DataFolder.PathOf("server"), Port = port, Log = Console.WriteLine });
    Console.WriteLine($"The local server is up. Type \"help\" here, or open {server.ConsoleUrl}");
    Master.LocalConsole = server.ConsoleUrl;
    WarmUp.Ask(server.ConsoleUrl);
    _ = Task.Run(() =>
    {
        foreach (var command in GameConsole.Commands) server.AddCommand(command.Name, command.Arguments, command.Help, GameConsole.Ask);
        Terminal.Listen(server.Command);
    });
    return server;
});

var exitCode = Game.Run(args, async () => (await starting).Settings);
if (exitCode != 0) Console.SetOut(TextWriter.Null); // The server may yet greet a player who has no window.
try
{
    // Not on this thread: what is awaited here would wait for the window's loop, which has ended.
    Task.Run(async () => await (await starting).DisposeAsync()).GetAwaiter().GetResult();
    return exitCode;
}
catch (Exception failure) when (starting.IsFaulted)
{
    Console.Error.WriteLine(failure is DataFolderException ? failure.Message : $"The local server cannot start: {failure}");
    return 1;
}
