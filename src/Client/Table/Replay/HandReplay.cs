/*
 * Reads a recording from the assembly's resources and feeds its messages to a Room at the seconds
 * noted in them. Read parses the lines, OnCreated schedules them, and Deliver passes most on by
 * name to the handlers in PushTable. The shared Values are written on the way, so a replay
 * replaces the user, settings and table state held there.
 */
namespace Vell.Client;

/// <summary>Plays a recorded hand into a table screen of its own, without a server.</summary>
public sealed class HandReplay : View
{
    const string Extension = ".jsonl";

    readonly IReadOnlyList<RecordedPush> _pushes;

    public HandReplay(IReadOnlyList<RecordedPush> pushes) => (_pushes, Content) = (pushes, Room);

    /// <summary>The recordings that come with the game.</summary>
    public static IEnumerable<string> Names =>
        typeof(HandReplay).Assembly.GetManifestResourceNames().Where(name => name.EndsWith(Extension)).Select(name => name[..^Extension.Length]).Order();

    public Room Room { get; } = new();

    /// <summary>
    /// Takes a name as Names gives it, without the extension, and throws when no such recording is
    /// embedded.
    /// </summary>
    public static List<RecordedPush> Read(string name)
    {
        using var reader = new StreamReader(typeof(HandReplay).Assembly.GetManifestResourceStream(name + Extension) ?? throw new FileNotFoundException(name));
        return [.. reader.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(RecordedPush.Parse)];
    }

    /// <summary>Hands one message to the table, as the connection would.</summary>
    public void Deliver(RecordedPush push)
    {
        if (push.Name == "CurrentUserInfo") Values.MyInfo = push.As<CurrentUserInfo>();
        else if (push.Name == "JoinOk")
        {
            // The balance and Values.TableState are in place before RoomInit runs.
            LobbyPushes.TakeBalance(Values.TableState = push.As<TableState>());
            Room.RoomInit(Values.TableState);
        }
        else if (push.Name == "PublicMessage") PushTable.Global[push.Name](push.Payload);
        else PushTable.AtTable.GetValueOrDefault(push.Name)?.Invoke(Room, push.Payload);
    }

    protected override void OnCreated()
    {
        Values.PlayerSettings = new() { Sound = true, HandMeter = true, PossibleHand = true, ChatBubble = true, Emoji = true, VellToVellAnim = true };
        Values.Scripts.Room = Room;
        // Messages of the same second share one timer and keep their recorded order, which GroupBy
        // preserves.
        foreach (var moment in _pushes.GroupBy(push => push.At)) this.After(moment.Key, () => moment.ToList().ForEach(Deliver));
    }
}
