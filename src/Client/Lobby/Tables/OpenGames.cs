/*
 * Filters the lobby items of the login answer anew at each use; before login there are none, so
 * Find gives null and Menu offers only the extra filters.
 */
namespace Vell.Client;

/// <summary>The games that the server has tables for.</summary>
static class OpenGames
{
    public static IEnumerable<GameMode> All => Values.LoginOk?.LobbyItems.Where(game => game.IsEnable) ?? [];

    public static GameMode? Find(PokerMode mode) => All.FirstOrDefault(game => game.Mode == mode);

    public static ModeMenu Menu(PokerMode chosen, Action<PokerMode> picked, params PokerMode[] filters) =>
        new([.. All.Select(game => game.Mode), .. filters], chosen, picked);
}
