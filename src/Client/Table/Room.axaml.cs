namespace Vell.Client;

/// <summary>The table screen.</summary>
public partial class Room : View
{
    public Room()
    {
        InitializeComponent();
        CardPool = new(Canvas_BackCards);
    }

    public CardPool CardPool { get; }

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

    public void ShowHandMeter() { }

    public void PlaySound(SoundClip clip) => Audio.PlayOneShot(clip);

    public void PubMsg(PublicMessage message) { }

    public void UpdatePublicValues(PlayerUpdatePublicValues values) { }

    public void ShowNextScreen() => queue.Get()?.Invoke();
}
