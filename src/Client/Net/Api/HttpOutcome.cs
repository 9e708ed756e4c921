using System.Net;

namespace Vell.Client;

/// <summary>How one HTTP request ended. <paramref name="Status"/> is none when no response came.</summary>
sealed record HttpOutcome(string State, HttpStatusCode? Status = null, string? StatusText = null, string Text = "", Exception? Fault = null, long Order = 0)
{
    public bool IsSuccess => Fault is null && (int?)Status is (>= 200 and < 300) or 304;

    /// <summary>Not a word from the host, or not all of it in time.</summary>
    public bool IsUnanswered => Status is null || State == "TimedOut";

    /// <summary>The host was reached, and nobody can read its answer: it may have carried out the request.</summary>
    public bool MayBeDone => Fault is not null and not HttpRequestException
    {
        HttpRequestError: HttpRequestError.NameResolutionError or HttpRequestError.ConnectionError or HttpRequestError.SecureConnectionError,
    };

    /// <summary>Sends the request and hands its outcome to the main thread.</summary>
    public static async Task Await(HttpRequestMessage request, TimeSpan patience, CancellationToken cancel, Action<HttpOutcome> ended)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        limit.CancelAfter(patience);
        var outcome = new HttpOutcome("Finished");
        try
        {
            // Even the start of a request, with its look for a proxy, is too slow for the main thread.
            var sending = Task.Run(() => Http.Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, limit.Token));
            using var response = await sending.ConfigureAwait(false);
            var order = response.Headers.TryGetValues(MessageOrder.Header, out var values) ? MessageOrder.Read(values.First()) : 0;
            outcome = outcome with { Status = response.StatusCode, StatusText = response.ReasonPhrase, Order = order };
            await response.Content.LoadIntoBufferAsync(Json.MaxLength, limit.Token).ConfigureAwait(false);
            outcome = outcome with { Text = await response.Content.ReadAsStringAsync(limit.Token).ConfigureAwait(false) };
        }
        catch (Exception fault)
        {
            outcome = outcome with { State = fault is OperationCanceledException ? "TimedOut" : "Error", Fault = fault };
        }

        request.Dispose();
        Connection.Enqueue(() => Ledger.HandleReply(outcome.Order, () => ended(outcome)));
    }
}
