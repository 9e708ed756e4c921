namespace Vell.Server;

sealed class JackpotRacer
{
    /// <summary>By ring group, the points in the running race.</summary>
    public Dictionary<int, int> Points { get; set; } = [];
}
