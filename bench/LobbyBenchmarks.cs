using Avalonia;
using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

static class LobbyBenchmarks
{
    [Benchmark("lobby: game list swiped without a pause, 1280 x 720")] static void Small() => Swipe(WindowBench.Small);

    [Benchmark("lobby: game list swiped without a pause, 1920 x 1080")] static void Large() => Swipe(WindowBench.Large);

    /// <summary>From game to game and back, each selected for a moment, so that its cell is in motion too.</summary>
    static void Swipe(Size size) => WindowBench.Measure(size, () =>
    {
        var lobby = LobbySamples.Usual();
        var (list, direction) = (lobby.modernLobbyGroupsVAV, 1);
        Clock.Every(0.4, () =>
        {
            var index = list.snapper.Index;
            direction = index == 0 ? 1 : index == list.Data.Count - 1 ? -1 : direction;
            list.OnClick(index + direction);
        });
        return lobby;
    });
}
