using System.Net;
using System.Text;
using System.Text.Json;

namespace Vell.Client;

/// <summary>One call of the web service, from its sending to the one callback that ends it.</summary>
public sealed class ApiRequest
{
    internal static readonly TimeSpan UsualPatience = TimeSpan.FromSeconds(20);

    readonly CancellationTokenSource cancel = new();
    readonly Reply reply;
    readonly Action? onError;
    string url;
    bool isReissued;

    internal ApiRequest(string url, Reply reply, Action? onError) => (this.url, this.reply, this.onError) = (url, reply, onError);

    internal static TimeSpan Patience { get; set; } = UsualPatience;

    internal object? Data { get; init; }
    internal bool IsDelete { get; init; }
    internal bool IsSigned { get; init; } = true;

    /// <summary>Neither callback will run. Only for questions: a reply that grants something must be booked whoever still looks.</summary>
    public void Cancel() => cancel.Cancel();

    /// <summary>Cancels the request when the element that asked is gone.</summary>
    public void CancelWith(Control asker) => asker.WhenGone(Cancel);

    internal ApiRequest Send()
    {
        Logger.CrashlyticsSendLog("API GET " + url);
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
            _ = HttpOutcome.Await(Build(address), Patience, cancel.Token, End);
        else
            Connection.Enqueue(Fail);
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
        if (cancel.IsCancellationRequested) return;
        if (outcome.IsSuccess) Deliver(outcome.Text);
        else if (outcome.Status == HttpStatusCode.Forbidden && Connection.Socket.IsConnected && Values.TokenResponse is { } signIn) RefreshToken(signIn);
        else if (!(outcome.IsUnanswered && TryFallback())) Report(outcome);
    }

    void Deliver(string text)
    {
        Logger.CrashlyticsSendLog(reply.IsSecret ? $"API RES {url}" : $"API RES {url} data: {Quote(text)}");
        Action? answer = null;
        try
        {
            answer = reply.Read(text);
        }
        catch (JsonException fault)
        {
            Logger.Log("ToDeserialize error: " + fault.Message, fault.StackTrace ?? "", Quote(text));
        }
        catch (Exception fault)
        {
            Logger.CrashlyticsSendLog($"Unreadable reply of {url}: {fault.GetType().Name}");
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
        if (isReissued || string.IsNullOrEmpty(main) || string.IsNullOrEmpty(fallback) || !url.StartsWith(main, StringComparison.Ordinal)) return false;
        (url, isReissued) = (url.Replace(main, fallback), true);
        Send();
        return true;
    }

    void Report(HttpOutcome outcome)
    {
        // A report that fails must not be reported in turn.
        if (!url.Contains("/log"))
        {
            var text = $"Api Error:{url} St:{outcome.State} Sc:{(int?)outcome.Status} M:{outcome.StatusText} R:{Quote(outcome.Text)} Ex:";
            text = (text + outcome.Fault?.Message + outcome.Fault?.StackTrace).Replace("\0", "");
            if (Values.Config.ApiGetError) Logger.Log("Api Error", Environment.StackTrace, text, "Exception");
            Logger.CrashlyticsSendLog(text);
        }

        Fail();
    }

    void Fail()
    {
        if (!cancel.IsCancellationRequested) onError?.Invoke();
    }

    string Quote(string text) => reply.IsSecret ? "" : text;
}
