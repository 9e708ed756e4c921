/*
 * Plays one player's device against the running server. Requests are built and signed by Signed
 * and sent over HTTP, while Connect opens the hub's web socket. All hub traffic is pulled through
 * Read, and nothing is read in the background: Call, Next and the methods built on it move the
 * line forward when awaited. Read queues each push it meets, so pushes that arrive during a call
 * are kept for later. SignIn comes before Connect, and one client should have one reader at a
 * time.
 */
using System.Buffers;
using System.Net;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;

namespace Vell.Server.Tests;

/// <summary>Speaks both protocols as they are on the wire: signed requests, and the hub's JSON records over a web socket.</summary>
sealed class TestClient(string url) : IAsyncDisposable
{
    const char RecordEnd = '\u001E';

    /// <summary>
    /// Shared by all clients and raised atomically, so that no two requests get the same stamp,
    /// even when sent in parallel.
    /// </summary>
    static long _lastStamp;

    /// <summary>
    /// Headers are encoded as UTF-8 because one of them carries the whole signed text, body
    /// included, which may hold letters beyond ASCII.
    /// </summary>
    readonly HttpClient _http = new(new SocketsHttpHandler { UseProxy = false, RequestHeaderEncodingSelector = (_, _) => Encoding.UTF8 });
    /// <summary>
    /// Whole records not parsed yet, as one message may bring several.
    /// </summary>
    readonly Queue<string> _records = [];
    readonly Queue<Pushed> _pushes = [];
    ClientWebSocket? _socket;

    public string Token { get; set; } = "-";

    /// <summary>The last "CurrentUserInfo" that was read.</summary>
    public CurrentUserInfo Me { get; private set; } = new();

    /// <summary>
    /// Makes a new limit on each use, so the two minutes hold for a single send or receive and not
    /// for a whole test.
    /// </summary>
    static CancellationToken Patience => new CancellationTokenSource(TimeSpan.FromMinutes(2)).Token;

    public async Task<TokenResponse> SignIn(OauthInfo request)
    {
        request.Version ??= BuildSettings.Current.Version;
        var reply = await Ask<TokenResponse>("/user/OAUTH", request);
        // Requests built from here on carry the new token. Those built earlier keep the old one in
        // their signature.
        Token = reply.Token ?? "-";
        return reply;
    }

    /// <summary>A POST with a body, else a GET.</summary>
    public HttpRequestMessage Signed(string path, object? body = null, long? stamp = null)
    {
        var request = new HttpRequestMessage(body is null ? HttpMethod.Get : HttpMethod.Post, url + path);
        var (text, ts) = (body is null ? "" : Json.Write(body), stamp ?? Interlocked.Increment(ref _lastStamp));
        // The order is fixed: path with query, token, stamp, body. The body is written once and
        // the same text is both signed and sent, as a second writing could differ.
        var signed = $"{request.RequestUri!.PathAndQuery}{Token}{ts}{text}";
        if (body is not null) request.Content = new StringContent(text, Encoding.UTF8, "application/json");
        // Added without validation, since the raw values need not have the form .NET demands of
        // such headers.
        foreach (var (name, value) in new[] { ("Authorization", Token), ("ts", $"{ts}"), (Use.Hdr(), Use.Tos(signed)), ("body", signed) })
            request.Headers.TryAddWithoutValidation(name, value);
        return request;
    }

    public Task<HttpResponseMessage> Send(HttpRequestMessage request) => _http.SendAsync(request, Patience);

    public async Task<HttpStatusCode> StatusOf(HttpRequestMessage request) => (await Send(request)).StatusCode;

    public Task<HttpStatusCode> StatusOf(string path, object? body = null) => StatusOf(Signed(path, body));

    /// <summary>
    /// Throws on any status that is not a success. Tests that expect a refusal use StatusOf.
    /// </summary>
    public async Task<T> Ask<T>(string path, object? body = null) =>
        Json.Read<T>(await (await Send(Signed(path, body))).EnsureSuccessStatusCode().Content.ReadAsStringAsync())!;

    public async Task Connect(string? hub = null, string? version = null)
    {
        _socket?.Dispose();
        // What was left of an earlier line must not be taken for news of the new one. Me is kept
        // until the next CurrentUserInfo is read.
        _records.Clear();
        _pushes.Clear();
        _socket = new() { Options = { Proxy = null } };
        var address = $"{hub ?? url + GameHub.Path}?pw={Token}&ver={version ?? BuildSettings.Current.Version}&os=android";
        await _socket.ConnectAsync(new(address.Replace("http:", "ws:")), Patience);
        // The hub protocol wants this handshake first. Its answer is not awaited here: it has
        // neither a target nor an invocation id, so later reads pass over it.
        await Write(new { protocol = "json", version = 1 });
    }

    /// <summary>Calls a hub method, and returns when it has run. A failure of the method is thrown.</summary>
    public Task Call(string method, params object?[] arguments) => Call<object>(method, arguments);

    public async Task<T> Call<T>(string method, params object?[] arguments)
    {
        // The id is the same for every call, so calls on one client must follow one another. Two
        // at once could take each other's answers.
        await Write(new { type = 1, invocationId = "1", target = method, arguments });
        while (await Read() is { } record)
        {
            /// <summary>
            /// Pushes and other records without an id are passed over here, but Read has already
            /// queued the pushes.
            /// </summary>
            if (!record.TryGetProperty("invocationId", out _)) continue;
            if (record.TryGetProperty("error", out var error)) throw new InvalidOperationException(error.GetString());
            return record.TryGetProperty("result", out var result) ? Use.Cast<T>(result)! : default!;
        }
        throw new InvalidOperationException($"The line was closed before {method} answered.");
    }

    /// <summary>The next push, or none when the server has hung up.</summary>
    public async Task<Pushed?> Next()
    {
        // Records that are no push leave the queue empty, so reading goes on until one is.
        while (_pushes.Count == 0)
            if (await Read() is null) return null;
        return _pushes.Dequeue();
    }

    /// <summary>The pushes that have been read so far, without waiting for more.</summary>
    public IEnumerable<Pushed> Arrived()
    {
        while (_pushes.TryDequeue(out var push)) yield return push;
    }

    /// <summary>Skips to the next push of this name.</summary>
    public async Task<Pushed> Expect(string name)
    {
        // Pushes with other names are dropped on the way and cannot be expected afterwards, so a
        // test has to ask in the order of arrival.
        while (await Next() is { } push)
            if (push.Name == name) return push;
        throw new InvalidOperationException($"The line was closed before {name} came.");
    }

    public async Task<T> Expect<T>(string name) => (await Expect(name)).As<T>();

    /// <summary>The names of the next pushes, up to and including <paramref name="last"/>, or until the server hangs up.</summary>
    public async Task<List<string>> Names(string? last = null)
    {
        var names = new List<string>();
        while ((last is null || !names.Contains(last)) && await Next() is { } push) names.Add(push.Name);
        return names;
    }

    public ValueTask DisposeAsync()
    {
        _socket?.Dispose();
        _http.Dispose();
        return default;
    }

    Task Write(object record) => _socket!.SendAsync(Encoding.UTF8.GetBytes(Json.WriteWhole(record) + RecordEnd), WebSocketMessageType.Text, true, Patience);

    async Task<JsonElement?> Read()
    {
        while (_records.Count == 0)
        {
            if (await Receive() is not { } text) return null;
            foreach (var part in text.Split(RecordEnd, StringSplitOptions.RemoveEmptyEntries)) _records.Enqueue(part);
        }

        var record = Json.Read<JsonElement>(_records.Dequeue());
        if (!record.TryGetProperty("target", out var name)) return record;
        // Just the first argument is kept. The cast to a nullable type makes a push without
        // arguments give null instead of an empty element.
        var push = new Pushed(name.GetString()!, record.GetProperty("arguments").EnumerateArray().Cast<JsonElement?>().FirstOrDefault());
        // Me follows what has been read, not what has arrived.
        if (push.Name == "CurrentUserInfo") Me = push.As<CurrentUserInfo>();
        _pushes.Enqueue(push);
        return record;
    }

    /// <summary>Text that ends with a whole record.</summary>
    async Task<string?> Receive()
    {
        var bytes = new ArrayBufferWriter<byte>();
        try
        {
            // Goes by the last byte and not by the end of a message, so a record in several parts
            // is put together before it is decoded, and no letter is cut in two. An empty buffer
            // does not match, so at least one part is received.
            while (bytes.WrittenSpan is not [.., (byte)RecordEnd])
            {
                var part = await _socket!.ReceiveAsync(bytes.GetMemory(1 << 16), Patience);
                if (part.MessageType == WebSocketMessageType.Close) return null;
                bytes.Advance(part.Count);
            }
            return Encoding.UTF8.GetString(bytes.WrittenSpan);
        }
        catch (WebSocketException)
        {
            // A broken line counts as a closed one, so callers have to deal with null alone.
            return null;
        }
    }
}
