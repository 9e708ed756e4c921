using Vell.Client;
using Vell.Stage;

namespace Vell.Bench;

static class LobbyBenchmarks
{
    /// <summary>From game to game and back, each selected for a moment, so that its cell is in motion too.</summary>
    [Benchmark("lobby: game list swiped without a pause, 1920 x 1080")]
    static void Swipe() => WindowBench.Measure(WindowBench.Large, () =>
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
