namespace Vell.Client;

// The last rounds that the player saw. They are kept whether or not the panel was ever opened.
public partial class DealerChat
{
    const int MostLogs = 25;

    /// <summary>The oldest first.</summary>
    public static List<GameLogDto> Logs { get; } = [];

    public static GameLogDto? Last => Logs.LastOrDefault();

    /// <summary>A round begins, or the player comes to it.</summary>
    public static void Add(GameLogDto? log)
    {
        if (log is null) return;
        Logs.RemoveAll(stored => stored.Id == log.Id);
        Logs.Add(log);
        if (Logs.Count > MostLogs) Logs.RemoveAt(0);
    }

    /// <summary>Writes a table message into the newest round.</summary>
    /// <param name="step">The street that the round has reached; -1 leaves it.</param>
    public static void Set(LogSetType type, object record, int step = -1)
    {
        if (Last is { } log) new LogRecorder(log).Record(type, record, step);
    }

    /// <param name="timeLeft">In seconds.</param>
    public static void MarkTurn(int sitNo, double timeLeft) => _ = (sitNo, timeLeft);
}
