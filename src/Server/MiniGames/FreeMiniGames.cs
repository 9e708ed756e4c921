namespace Vell.Server;

sealed class FreeMiniGames
{
    /// <summary>When each game may next be played for free.</summary>
    public Dictionary<GameType, long> Due { get; set; } = [];
}
