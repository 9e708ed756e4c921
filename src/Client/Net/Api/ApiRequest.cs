using System.Net;
using System.Text;
using System.Text.Json;

namespace Vell.Client;

/// <summary>One call of the web service, from its sending to the one callback that ends it.</summary>
public sealed class ApiRequest
{
    internal static readonly TimeSpan UsualPatience = TimeSpan.FromSeconds(20);

    readonly CancellationTokenSource _cancel = new();
    readonly Reply _reply;
    readonly Action? _onError;
    string _url;
    bool _isReissued, _mayBeDone;

    internal ApiRequest(string url, Reply reply, Action? onError) => (_url, _reply, _onError) = (url, reply, onError);

    internal static TimeSpan Patience { get; set; } = UsualPatience;

    /// <summary>How many of the player's requests have no answer yet.</summary>
    internal static int UnderWay => Open.Count;

    static HashSet<ApiRequest> Open => AccountState.Of<HashSet<ApiRequest>>();

    /// <summary>The reply that is being handled answers a second sending, and nobody knows whether the server has carried out the first.</summary>
    internal static bool IsRepeated { get; private set; }

    /// <summary>The server has answered that there is no such operation.</summary>
    internal bool IsUnknown { get; private set; }

    internal object? Data { get; init; }
    internal bool IsDelete { get; init; }

    /// <summary>Nothing is missing if its answer gets lost.</summary>
    internal bool IsQuestion { get; init; }

    internal bool IsSigned { get; init; } = true;

    /// <summary>Neither callback will run. Only for questions: a reply that grants something must be booked whoever still looks.</summary>
    public void Cancel()
    {
        Open.Remove(this);
        _cancel.Cancel();
    }

    /// <summary>Cancels the request when the element that asked is gone.</summary>
    public void CancelWith(Control asker) => asker.WhenGone(Cancel);

    internal ApiRequest Send()
    {
        Logger.CrashlyticsSendLog("API GET " + _url);
        if (Uri.TryCreate(_url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
        {
            Open.Add(this);
            _ = HttpOutcome.Await(Build(address), Patience, _cancel.Token, End);
        }
        else
        {
            Connection.Enqueue(Fail);
        }
        return this;
    }

    HttpRequestMessage Build(Uri address)
    {
        var request = new HttpRequestMessage(IsDelete ? HttpMethod.Delete : Data is null ? HttpMethod.Get : HttpMethod.Post, address);
        var body = Data is null ? "" : Use.ToJson(Data);
        if (Data is not null) request.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(body)) { Headers = { ContentType = new("application/json") } };
        if (IsSigned) request.Sign(body);
        return request;
    }

    void End(HttpOutcome outcome)
    {
        // What was granted to a player who has logged out is not booked for the next one.
        if (!Open.Remove(this)) return;
        var isRepeated = _mayBeDone;
        _mayBeDone |= outcome.MayBeDone;
        if (outcome.IsUnanswered && TryFallback()) return;
        if (_mayBeDone && !IsQuestion) Ledger.ReplyLost();
        IsRepeated = isRepeated;
        if (outcome.IsSuccess) Deliver(outcome.Text);
        else if (outcome.Status == HttpStatusCode.Forbidden && Connection.Socket.IsConnected && Values.TokenResponse is { } signIn) RefreshToken(signIn);
        else Report(outcome);
        IsRepeated = false;
    }

    void Deliver(string text)
    {
        Logger.CrashlyticsSendLog(_reply.IsSecret ? $"API RES {_url}" : $"API RES {_url} data: {Quote(text)}");
        Action? answer = null;
        try
        {
            answer = _reply.Read(text);
        }
        catch (JsonException fault)
        {
            Logger.Log("ToDeserialize error: " + fault.Message, fault.StackTrace ?? "", Quote(text));
        }
        catch (Exception fault)
        {
            Logger.CrashlyticsSendLog($"Unreadable reply of {_url}: {fault.GetType().Name}");
        }

        (answer ?? Fail)();
    }

    /// <summary>The refused request is dropped; its asker hears of it once a second try would carry the new token.</summary>
    void RefreshToken(TokenResponse signIn) => Connection.ReToken(token =>
    {
        Secrets.Add(token);
        if (!string.IsNullOrEmpty(token)) signIn.Token = token;
        Fail();
    }, Fail);

    bool TryFallback()
    {
        var (main, fallback) = (Master.Settings.MainApiPrefix, Master.Settings.FallbackApiPrefix);
        if (_isReissued || string.IsNullOrEmpty(main) || string.IsNullOrEmpty(fallback) || !_url.StartsWith(main, StringComparison.Ordinal)) return false;
        (_url, _isReissued) = (_url.Replace(main, fallback), true);
        Send();
        return true;
    }

    void Report(HttpOutcome outcome)
    {
        IsUnknown = outcome.Status == HttpStatusCode.NotFound;
        // A report that fails must not be reported in turn.
        if (!_url.Contains("/log"))
        {
            var text = $"Api Error:{_url} St:{outcome.State} Sc:{(int?)outcome.Status} M:{outcome.StatusText} R:{Quote(outcome.Text)} Ex:";
            text = (text + outcome.Fault?.Message + outcome.Fault?.StackTrace).Replace("\0", "");
            if (Values.Config.ApiGetError) Logger.Log("Api Error", Environment.StackTrace, text, "Exception");
            Logger.CrashlyticsSendLog(text);
        }

        Fail();
    }

    void Fail()
    {
        if (!_cancel.IsCancellationRequested) _onError?.Invoke();
    }

    string Quote(string text) => _reply.IsSecret ? "" : text;
}
