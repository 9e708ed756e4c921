/*
 * Plays the server side of SignalR's JSON protocol over one WebSocket. Run answers the handshake,
 * then passes each frame from the client to Take, which records the call and replies from the
 * given table of results. A test can push frames meanwhile from its own thread, so both sides send
 * their text through Write, and the test reads the outcome from Calls and IsOver.
 */
using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Http;

namespace Vell.Client.Tests;

/// <summary>The server's end of one hub connection to a <see cref="ScriptedServer"/>.</summary>
public sealed class ScriptedLink(HttpContext context, WebSocket socket)
{
    public const string End = "\u001e";

    /// <summary>A call that is only pushed back.</summary>
    public const string Mark = "Mark";

    public string Query { get; } = context.Request.QueryString.Value ?? "";

    /// <summary>What the client called, as <c>Name[arguments]</c>.</summary>
    public ConcurrentQueue<string> Calls { get; } = [];

    public bool IsOver { get; private set; }

    public static string Frame(string name, string arguments = "") => $$"""{"type":1,"target":"{{name}}","arguments":[{{arguments}}]}{{End}}""";

    public void Push(string name, string arguments = "") => Write(Frame(name, arguments));

    public void Write(string text)
    {
        // A WebSocket allows one send at a time, and tests and Run send from different threads.
        // The pool task keeps the blocking wait off the caller's synchronization context.
        lock (socket) Task.Run(() => socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, default)).Wait();
    }

    public void Cut() => context.Abort();

    internal async Task Run(Dictionary<string, string> results, string? lastWords)
    {
        var buffer = new byte[64 * 1024];
        try
        {
            await socket.ReceiveAsync(buffer, default);
            // The first message is the handshake request, and an empty object accepts it. Last
            // words share its WebSocket message, so they arrive together with the handshake.
            Write("{}" + End + lastWords);
            if (lastWords is not null) await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", default);
            while (await socket.ReceiveAsync(buffer, default) is { MessageType: WebSocketMessageType.Text } piece)
            {
                var frames = Encoding.UTF8.GetString(buffer, 0, piece.Count).Split(End, StringSplitOptions.RemoveEmptyEntries);
                foreach (var frame in frames) Take(JsonNode.Parse(frame)!, results);
            }

            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", default);
        }
        finally
        {
            // Reached too when Cut makes the pending read throw.
            IsOver = true;
        }
    }

    void Take(JsonNode call, Dictionary<string, string> results)
    {
        // Frames without a target, such as pings, get no answer.
        if ((string?)call["target"] is not { } name) return;
        if (name == Mark) Push(Mark);
        else Calls.Enqueue(name + call["arguments"]!.ToJsonString());
        var outcome = results.TryGetValue(name, out var result) ? $"\"result\":{result}" : "\"error\":\"No such method\"";
        // A call without an id expects no reply. SwitchServer with id 7 and result true gets
        // {"type":3,"invocationId":"7","result":true}.
        if (call["invocationId"] is { } id) Write($$"""{"type":3,"invocationId":"{{id}}",{{outcome}}}{{End}}""");
    }
}
