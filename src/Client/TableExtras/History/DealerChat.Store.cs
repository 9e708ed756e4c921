namespace Vell.Client;

// The last rounds that the player saw, own cards included. They are kept whether or not the panel was ever opened.
public partial class DealerChat
{
    const int MostLogs = 25;

    /// <summary>The oldest first.</summary>
    public static List<GameLogDto> Logs => AccountState.Of<SeenRounds>();

    public static GameLogDto? Last => Logs.LastOrDefault();

    /// <summary>The panel while it is open.</summary>
    static DealerChat? Instance => Opened.OfType<DealerChat>().FirstOrDefault();

    /// <summary>A round begins, or the player comes to it.</summary>
    public static void Add(GameLogDto? log, IDealerTableController? dealer = null)
    {
        if (log is null || !ModeFacts.Of(log.Type).HasHistory) return;
        log.SpotNames = [.. dealer?.Game.Spots.Select(spot => spot.NameKey) ?? []];
        // A round that begins must use the seed that was announced as the next; one that is found running may have taken it already.
        if (Values.TableState is { } table) log.SeedHashes = [.. table.SeedHash.Skip(log == table.Log ? 0 : 1)];
        var known = Logs.Find(stored => stored.Id == log.Id);
        log.Sent = log == Values.TableState?.Log ? known?.Sent : (Values.MyInfo.UserId, Values.MyInfo.SentSeeds);
        log.DealtSits = known?.DealtSits;
        var before = Last;
        Logs.RemoveAll(stored => stored.Id == log.Id);
        Logs.Add(log);
        if (Logs.Count > MostLogs) Logs.RemoveAt(0);
        Instance?.Follow(before, log);
    }

    /// <summary>Writes a table message into the newest round.</summary>
    /// <param name="step">The street that the round has reached; -1 leaves it.</param>
    public static void Set(LogSetType type, object record, int step = -1)
    {
        if (Values.Scripts.Room is { Facts.HasHistory: false }) return;
        if (Last is not { } log || !new LogRecorder(log).Record(type, record, step) || Instance is not { } panel || panel.Log != log) return;
        if (type == LogSetType.PlayerAction) panel.TurnKill();
        panel.ShowStep();
    }

    /// <param name="timeLeft">In seconds.</param>
    public static void MarkTurn(int sitNo, double timeLeft)
    {
        if (Instance is not { } panel || panel.Log != Last) return;
        panel.TurnKill();
        panel.Rows.ElementAtOrDefault(sitNo)?.RunTurn(timeLeft);
    }

    sealed class SeenRounds : List<GameLogDto>;
}
