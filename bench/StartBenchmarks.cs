using Vell.Client;

namespace Vell.Bench;

/// <summary>What the real program takes to start, and what it costs at rest.</summary>
static class StartBenchmarks
{
    const int WarmRuns = 5;

    // The runtime compiles a method anew after thirty calls: with what runs once a second, that goes on for a while.
    static readonly TimeSpan Settling = TimeSpan.FromSeconds(70), Resting = TimeSpan.FromSeconds(20);

    [Benchmark("start: the game")]
    static Task Start() => InNewFolder(async data =>
    {
        var first = await StartAsGuest(data);
        List<(double Frame, double Lobby)> warm = [];
        while (warm.Count < WarmRuns) warm.Add(await StartAsGuest(data));

        Figure.Print("process start to first frame", Middle(warm.Select(run => run.Frame)), "at most 1 s");
        Figure.Print("process start to first frame, first run", $"{first.Frame:f2} s", "at most 1 s");
        Figure.Print("process start to a usable lobby, warm", Middle(warm.Select(run => run.Lobby)), "at most 3 s");
        Figure.Print("process start to a usable lobby, first run", $"{first.Lobby:f2} s", "at most 6 s");
    });

    [Benchmark("rest: the whole program, signing in")]
    static Task RestAtLogin() => InNewFolder(data => RestIn("Login", data));

    [Benchmark("rest: the whole program, with the lobby's countdown ticking")]
    static Task RestInLobby() => InNewFolder(async data =>
    {
        await StartAsGuest(data); // the first visit has a welcome over the lobby
        await RestIn("Lobby", data);
    });

    static string Middle(IEnumerable<double> seconds) => $"{seconds.Order().ElementAt(WarmRuns / 2):f2} s (best {seconds.Min():f2})";

    static async Task<(double Frame, double Lobby)> StartAsGuest(string data)
    {
        using var game = new GameProcess(data, "--guest");
        var times = (await game.Reached(Milestones.FirstFrame), await game.Reached(Milestones.Ready("Lobby")));
        await Task.Delay(TimeSpan.FromSeconds(2)); // the downloads in the background fill the cache
        return times;
    }

    static async Task RestIn(string scene, string data)
    {
        using var game = new GameProcess(data);
        await game.Reached(Milestones.Ready(scene));
        await Task.Delay(Settling);
        var before = game.ProcessorTime;
        await Task.Delay(Resting);
        Figure.Print($"the whole program at rest in \"{scene}\"", $"{(game.ProcessorTime - before) / Resting * 100:f2} % of a core", "below 1 %");
    }

    static async Task InNewFolder(Func<string, Task> measure)
    {
        var data = Directory.CreateTempSubdirectory("vell-bench-");
        try { await measure(data.FullName); }
        finally { data.Delete(recursive: true); }
    }
}
