/*
 * Holds the state and helpers that the table screen's features share. RoomInit stores the table's
 * info before it reports completion to Connection, so that call can already read Info from the
 * room. Info is null until then, which is why RoomPlayerMigrator tests it before use.
 */
namespace Vell.Client;

/// <summary>The table screen.</summary>
public partial class Room : View
{
    public RoomInfo? Info { get; private set; }

    /// <summary>The player enters the table, as opposed to being moved from another.</summary>
    public bool first { get; set; } = true;

    public Queueq queue { get; } = new();
    public ProfileAction ProfileAction { get; } = new();
    public RoomPlayerMigrator RoomPlayerMigrator { get; } = new();
    public RoomOption RoomOption { get; } = new();
    public ChallengesProgress ChallengesProgress { get; } = new();
    public EventCounter EventCounter { get; } = new();
    public IDealerTableController? DealerTable { get; set; }
    public HighCardFlushController? HighCardFlush { get; set; }

    public void RoomInit(TableState state)
    {
        Info = state.RoomInfo;
        Connection.RoomInitComplete(this);
    }

    public void RoomClear() { }

    public void PubMsg(PublicMessage message) { }

    public void UpdatePublicValues(PlayerUpdatePublicValues values) { }

    /// <summary>
    /// Runs one queued callback per call, and does nothing when Get returns null.
    /// </summary>
    public void ShowNextScreen() => queue.Get()?.Invoke();
}
