/*
 * Splits the incoming byte stream into frames and decides who reads each one. Invocations go
 * straight to the pushed callback, other messages to the library's JSON protocol, and results come
 * back wrapped in Answer so that their order number survives. Writing and the handshake details
 * are left to the library. The callbacks run on the thread that reads the connection, so they must
 * pass their work on themselves.
 */
using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Protocol;
using Microsoft.Extensions.Options;

namespace Vell.Client;

/// <summary>
/// The hub's JSON protocol, except that every invocation is handed over as (name, first argument or none, order) the moment it is read.
/// The library's own binding would drop pushes with an unknown name or another count of arguments, and let the close overtake them.
/// </summary>
sealed class PushProtocol(Action<string, JsonElement?, long> pushed, Action<Exception> damaged) : IHubProtocol
{
    /// <summary>
    /// Ends every frame. JSON must escape control characters inside strings, so this byte cannot
    /// occur within a message.
    /// </summary>
    const byte Separator = 0x1e;

    readonly JsonHubProtocol _standard = new(Options.Create(new JsonHubProtocolOptions { PayloadSerializerOptions = Json.Hub }));

    public string Name => _standard.Name;
    public int Version => _standard.Version;
    public TransferFormat TransferFormat => _standard.TransferFormat;
    public bool IsVersionSupported(int version) => _standard.IsVersionSupported(version);
    public void WriteMessage(HubMessage message, IBufferWriter<byte> output) => _standard.WriteMessage(message, output);
    public ReadOnlyMemory<byte> GetMessageBytes(HubMessage message) => _standard.GetMessageBytes(message);

    public bool TryParseMessage(ref ReadOnlySequence<byte> input, IInvocationBinder binder, [NotNullWhen(true)] out HubMessage? message)
    {
        message = null;
        // Without a separator the input stays untouched, and the library calls again once more
        // bytes have come. The length limit keeps an endless message from growing the buffer.
        if (input.PositionOf(Separator) is not { } end)
            return input.Length > Json.MaxLength ? throw new InvalidDataException("A hub message without end.") : false;

        var frame = input.Slice(0, input.GetPosition(1, end));
        // Moves on before parsing, so a damaged frame is not read again. From {"type":6}, a
        // separator and {"ty, the first call takes 11 bytes and leaves 4 for later.
        input = input.Slice(frame.End);
        try
        {
            var reader = new Utf8JsonReader(frame.Slice(0, end));
            // Parses into memory of its own, since the payload is used on the main thread after
            // the input buffer has been released.
            var root = JsonElement.ParseValue(ref reader);
            var order = root.TryGetProperty("headers"u8, out var headers) && headers.TryGetProperty(MessageOrder.Header, out var header)
                ? MessageOrder.Read(header.GetString())
                : 0;
            if (!TryHandOver(root, order)) _standard.TryParseMessage(ref frame, binder, out message);
            // HubSocket.Invoke casts the result to Answer and must ask for JsonElement?, or the
            // cast here fails. Completions with an error or without a result pass unchanged.
            if (message is CompletionMessage { HasResult: true, InvocationId: { } call, Result: var result })
                message = new CompletionMessage(call, error: null, new Answer((JsonElement?)result, order), hasResult: true);
        }
        catch (Exception fault) when (fault is JsonException or InvalidDataException or InvalidOperationException or KeyNotFoundException or FormatException)
        {
            damaged(fault);
        }

        // To the library, a push is only a sign of life.
        message ??= PingMessage.Instance;
        return true;
    }

    bool TryHandOver(JsonElement root, long order)
    {
        if (root.GetProperty("type"u8).GetInt32() != HubProtocolConstants.InvocationMessageType) return false;

        var name = root.GetProperty("target"u8).GetString() ?? throw new InvalidDataException("A push without a name.");
        // Arguments [7, 8] hand over 7; a missing, empty or [null] list hands over none.
        var hasPayload = root.TryGetProperty("arguments"u8, out var arguments) && arguments.ValueKind == JsonValueKind.Array
            && arguments.GetArrayLength() > 0 && arguments[0].ValueKind != JsonValueKind.Null;
        pushed(name, hasPayload ? arguments[0] : null, order);
        return true;
    }

    /// <summary>What a hub method returned.</summary>
    internal sealed record Answer(JsonElement? Content, long Order);
}
