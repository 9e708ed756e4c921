/*
 * Times a server within this process on a new, empty data folder: first until it listens, then for
 * a guest's first sign-in, including the writing of the reply as JSON.
 */
using System.Diagnostics;
using Vell.Server;

namespace Vell.Bench;

static class ServerBenchmarks
{
    [Benchmark("start: the server alone")]
    static async Task Start()
    {
        var folder = Directory.CreateTempSubdirectory("vell-bench-");
        var watch = Stopwatch.StartNew();
        await using (var server = await LocalServer.StartAsync(new() { DataFolder = folder.FullName }))
        {
            Figure.Print("cold start until the server listens", $"{watch.ElapsedMilliseconds} ms");
            // From here on the watch covers only the sign-in, not the start.
            watch.Restart();
            var request = new OauthInfo { Sn = SN.GuestAndroid, Key = "device", Version = BuildSettings.Current.Version };
            var reply = server.World.Run(() => Json.WriteWhole(server.World.SignIns.SignIn(request)));
            Figure.Print($"first sign-in, stored and written ({reply.Length / 1024} KB)", $"{watch.ElapsedMilliseconds} ms");
        }
        // Deleted only after the block above has disposed of the server, which keeps its data
        // there.
        folder.Delete(recursive: true);
    }
}
