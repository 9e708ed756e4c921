/*
 * Wraps the standard JSON hub protocol and changes only what goes out. WriteMessage and
 * GetMessageBytes both pass through Unfold, which takes the JSON content out of an Ordered
 * argument or result and puts its order in the message's headers. Parsing and version checks go
 * straight to the standard protocol, so what a client sends is read as usual.
 */
using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Protocol;
using Microsoft.Extensions.Options;

namespace Vell.Server;

/// <summary>What a push or a reply carries, written down at once: what happens to it later does not travel.</summary>
sealed record Ordered(JsonElement Content, long Order)
{
    public Dictionary<string, string> Headers => new() { [MessageOrder.Header] = $"{Order}" };
}

/// <summary>The hub's JSON protocol, in which <see cref="Ordered"/> content names its order in the message's headers.</summary>
sealed class OrderedProtocol(IOptions<JsonHubProtocolOptions> options) : IHubProtocol
{
    readonly JsonHubProtocol _standard = new(options);

    public string Name => _standard.Name;
    public int Version => _standard.Version;
    public TransferFormat TransferFormat => _standard.TransferFormat;
    public bool IsVersionSupported(int version) => _standard.IsVersionSupported(version);
    public void WriteMessage(HubMessage message, IBufferWriter<byte> output) => _standard.WriteMessage(Unfold(message), output);
    public ReadOnlyMemory<byte> GetMessageBytes(HubMessage message) => _standard.GetMessageBytes(Unfold(message));

    public bool TryParseMessage(ref ReadOnlySequence<byte> input, IInvocationBinder binder, [NotNullWhen(true)] out HubMessage? message) =>
        _standard.TryParseMessage(ref input, binder, out message);

    /// <summary>
    /// Matches an invocation only if its single argument is an Ordered; any other message passes as
    /// the same instance. The rebuilt invocation takes over the target alone, and its headers are
    /// replaced, not merged: order 42 travels as the header value "42".
    /// </summary>
    static HubMessage Unfold(HubMessage message) => message switch
    {
        InvocationMessage { Arguments: [Ordered push] } call => new InvocationMessage(call.Target, [push.Content]) { Headers = push.Headers },
        CompletionMessage { Result: Ordered reply } end =>
            new CompletionMessage(end.InvocationId!, error: null, reply.Content, hasResult: true) { Headers = reply.Headers },
        _ => message,
    };
}
