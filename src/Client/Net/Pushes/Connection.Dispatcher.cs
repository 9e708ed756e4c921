using System.Text.Json;

namespace Vell.Client;

// The road of a push: to its global handler, to the open table, or into the hold list while a table is being set up.
public static partial class Connection
{
    public static List<MessageModel> RoomMessages { get; } = [];

    /// <summary>Table messages are being held in <see cref="RoomMessages"/>.</summary>
    public static bool RoomMessagesAdder { get; internal set; }

    /// <summary>Handles one push. Never throws: a failure drops this message alone.</summary>
    public static void SocketMessageParser(string name, object? payload, bool isOldMessage = false)
    {
        try
        {
            if (PushTable.Global.TryGetValue(name, out var global))
            {
                global(payload);
                if (!PushTable.AlsoHeld.Contains(name)) return;
            }

            if (RoomMessagesAdder && !isOldMessage) RoomMessages.Add(new() { Method = name, O = payload, Order = Ledger.Order });
            else if (Values.Scripts.Room is { } room && PushTable.AtTable.TryGetValue(name, out var atTable)) atTable(room, payload);
        }
        catch (Exception fault)
        {
            ReportPushFault(name, fault);
        }
    }

    /// <summary>Feeds the dispatcher a message that the client made up, as the tutorial table does.</summary>
    public static void FakeMessage(string name, object? payload = null)
    {
        Master.Log($"<color='yellow'>Fake Message : {name}</color> {Use.ToJson(payload)}", "white");
        Enqueue(() => SocketMessageParser(name, payload));
    }

    /// <summary>The table is set up: it gets the messages that were held for it, and from now on each one at once.</summary>
    public static void RoomInitComplete(Room room)
    {
        Values.Scripts.Loader.Toggle(false);
        Values.Scripts.Room = room;
        while (RoomMessages is [var held, ..])
        {
            RoomMessages.RemoveAt(0);
            Ledger.HandlePush(held.Order, () => SocketMessageParser(held.Method, held.O, isOldMessage: true));
        }

        RoomMessagesAdder = false;
        canHyperJoin = true;
        Challanges.Instance?.InitRequest();
    }

    internal static void StopHolding()
    {
        RoomMessagesAdder = false;
        RoomMessages.Clear();
    }

    internal static void OnMessage(string name, JsonElement? payload, long order = 0)
    {
        Logger.Guard(nameof(OnMessage), () => Logger.CrashlyticsSendLog($"{name} {Breadcrumb(name, payload)}"));
        Ledger.HandlePush(order, () => SocketMessageParser(name, payload));
    }

    internal static void ReportPushFault(string name, Exception fault)
    {
        if (!Values.Config.SocketMessageParserError) return;
        var failure = Use.ToJson(new Dictionary<string, string?> { ["type"] = fault.GetType().Name, ["message"] = fault.Message });
        Logger.CrashlyticsSendLog(failure);
        Logger.Log("SocketMessageParserError", fault.StackTrace ?? "", $"Message:{name} {failure}");
    }

    /// <summary>The logger knows secrets by their member's name, and "t" means a token in the greeting only.</summary>
    static string Breadcrumb(string name, JsonElement? payload) => (name, payload) switch
    {
        ("LoginOk", { ValueKind: JsonValueKind.Object } greeting) =>
            $"{{{string.Join(',', greeting.EnumerateObject().Where(member => member.Name is not ("t" or "T")))}}}",
        ("LoginOk", _) or (_, null) => "",
        (_, { } other) => other.GetRawText(),
    };
}
