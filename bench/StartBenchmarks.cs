using System.Diagnostics;
using Vell.Client;

namespace Vell.Bench;

/// <summary>Starts the real program, compiled ahead, and times the milestones that it prints.</summary>
static class StartBenchmarks
{
    const int WarmRuns = 3;

    static readonly string Game = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "..", "play", "Vell.Play.dll"));

    [Benchmark("start")]
    static async Task Start()
    {
        var data = Directory.CreateTempSubdirectory("vell-bench-");
        var first = await Run(data.FullName);
        List<(double Frame, double Lobby)> warm = [];
        while (warm.Count < WarmRuns) warm.Add(await Run(data.FullName));
        data.Delete(recursive: true);

        Figure.Print("process start to first frame", Middle(warm.Select(run => run.Frame)), "at most 1 s");
        Figure.Print("process start to a usable lobby, warm", Middle(warm.Select(run => run.Lobby)), "at most 3 s");
        Figure.Print("process start to a usable lobby, first run", $"{first.Lobby:f2} s", "at most 6 s");
    }

    static string Middle(IEnumerable<double> seconds) => $"{seconds.Order().ElementAt(WarmRuns / 2):f2} s";

    static async Task<(double Frame, double Lobby)> Run(string data)
    {
        var start = new ProcessStartInfo("dotnet", [Game, "--guest", "--size", "1280x720"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["VELL_DATA"] = data },
        };
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(60));
        var watch = Stopwatch.StartNew();
        using var game = Process.Start(start)!;
        var errors = game.StandardError.ReadToEndAsync();
        try
        {
            var times = (await Reached(Milestones.FirstFrame), await Reached(Milestones.Ready("Lobby")));
            await Task.Delay(TimeSpan.FromSeconds(1)); // the downloads in the background fill the cache
            return times;
        }
        finally
        {
            game.Kill();
            await game.WaitForExitAsync();
        }

        async Task<double> Reached(string milestone)
        {
            while (await game.StandardOutput.ReadLineAsync(patience.Token) is { } line)
            {
                if (line == milestone) return watch.Elapsed.TotalSeconds;
            }
            throw new InvalidOperationException($"The game ended before \"{milestone}\": {await errors}");
        }
    }
}
