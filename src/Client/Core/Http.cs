using System.Net;
using System.Text;

namespace Vell.Client;

/// <summary>The one pool of connections, for the web service, pictures and voice messages.</summary>
public static class Http
{
    /// <summary>Without a time-out of its own: each request brings one.</summary>
    public static HttpClient Client { get; } = new(new SocketsHttpHandler
    {
        RequestHeaderEncodingSelector = (_, _) => Encoding.UTF8, // the signed "body" header holds names and chat
        AutomaticDecompression = DecompressionMethods.All,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        UseCookies = false,
    })
    { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>Fetches a file whose address came from outside, so neither its size nor its time is taken on trust.</summary>
    /// <exception cref="HttpRequestException">No connection, a failure status, or too large.</exception>
    public static async Task<byte[]> Fetch(string url, int mostBytes, Action<float>? progress = null)
    {
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(30));
        using var reply = await Client.GetAsync(url, HttpCompletionOption.ResponseHeadersRead, patience.Token).ConfigureAwait(false);
        await using var body = await reply.EnsureSuccessStatusCode().Content.ReadAsStreamAsync(patience.Token).ConfigureAwait(false);
        var (bytes, piece) = (new MemoryStream(), new byte[16 * 1024]);
        while (await body.ReadAsync(piece, patience.Token).ConfigureAwait(false) is > 0 and var count)
        {
            bytes.Write(piece, 0, count);
            if (bytes.Length > mostBytes) throw new HttpRequestException($"More than {mostBytes} bytes");
            if (reply.Content.Headers.ContentLength is > 0 and var total) progress?.Invoke(bytes.Length / (float)total);
        }
        return bytes.ToArray();
    }
}
