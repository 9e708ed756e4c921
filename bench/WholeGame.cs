using Vell.Client;
using Vell.Server;
using Vell.Stage;

namespace Vell.Bench;

/// <summary>The real program within this process: its server, and its window on this thread, where the script follows a new guest.</summary>
static class WholeGame
{
    /// <param name="script">Begins in the lobby, with no popup open.</param>
    public static void Play(Func<Task> script)
    {
        var data = Directory.CreateTempSubdirectory("vell-bench-");
        Environment.SetEnvironmentVariable("VELL_DATA", data.FullName);
        AppContext.SetSwitch("Avalonia.Diagnostics.Diagnostic.IsEnabled", true); // the renderer's own meters
        var server = Task.Run(() => LocalServer.StartAsync(new() { DataFolder = DataFolder.PathOf("server") })).Result;
        server.Command("tutorial off");
        Clock.Post(async () =>
        {
            await Until(() => Values.Scripts.Lobby is not null && !Connection.Loader.IsUp);
            await CloseAll(quiet: 1.5);
            await script();
            GameWindow.Current!.Close();
        });
        try { Game.Run(["--guest", "--size", "1920x1080"], () => Task.FromResult(server.Settings)); }
        finally { data.Delete(recursive: true); }
    }

    /// <summary>The screens that can be opened where the player is now.</summary>
    public static string[] Screens(bool atTable) => [.. ScreenOpeners.All.Where(screen => screen.AtTable == atTable).Select(screen => screen.Name)];

    public static async Task Sit()
    {
        Values.Scripts.Lobby!.modernLobbyGroupsVAV.PlayNow();
        await Until(() => Values.Scripts.Room is { Info: not null });
    }

    public static async Task Until(Func<bool> condition)
    {
        while (!condition()) await Clock.WaitReal(0.05);
    }

    /// <param name="quiet">For how many seconds nothing more may come up.</param>
    public static async Task CloseAll(double quiet = 0.25)
    {
        for (var end = Clock.RealNow + quiet; Clock.RealNow < end; await Clock.WaitReal(0.05))
        {
            foreach (var popup in PopupView.Opened.Reverse())
            {
                popup.Close();
                end = Clock.RealNow + quiet;
            }
        }
    }
}
