using System.Net;
using System.Net.Http.Headers;

namespace Vell.Stage;

/// <summary>Fetches the files of the content host.</summary>
/// <param name="locate">Turns a file's name into its address, anew for every request.</param>
public sealed class ContentHost(HttpClient http, Func<string, string> locate)
{
    /// <summary>How long the host may stay silent, before its answer or in the middle of it.</summary>
    public TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(15);

    /// <summary>Brings <paramref name="target"/> up to the whole file, asking only for what it lacks. What arrived before a failure stays in it.</summary>
    internal async Task FetchAsync(string file, Stream target, long largest, Action<long>? progress = null)
    {
        var address = locate(file);
        var code = 0;
        using var silence = new CancellationTokenSource(Patience);
        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Get, address);
            if (target.Length > 0)
                request.Headers.Range = new RangeHeaderValue(target.Length, null);
            using var response = await http.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, silence.Token);
            code = (int)response.StatusCode;
            response.EnsureSuccessStatusCode();
            if (response.StatusCode != HttpStatusCode.PartialContent)
                target.SetLength(0);
            target.Position = target.Length;

            await using var body = await response.Content.ReadAsStreamAsync(silence.Token);
            var buffer = new byte[65536];
            while (await body.ReadAsync(buffer, silence.Token) is > 0 and var count)
            {
                if (target.Position + count > largest)
                    throw new HttpRequestException("The file is larger than it should be.");
                target.Write(buffer, 0, count);
                progress?.Invoke(target.Position);
                silence.CancelAfter(Patience);
            }
        }
        catch (Exception fault) when (fault is HttpRequestException or HttpIOException or OperationCanceledException)
        {
            throw new ContentHostException(new WebRequestResult(address, code, silence.IsCancellationRequested ? "No answer in time." : fault.Message), fault);
        }
    }
}
