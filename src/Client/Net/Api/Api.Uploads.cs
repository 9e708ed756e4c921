using Avalonia.Media.Imaging;

namespace Vell.Client;

// An upload outlives the screen that began it, but not the player's log-out. `onFinished` runs once and learns whether the server took the file.
public static partial class Api
{
    static readonly TimeSpan UploadPatience = TimeSpan.FromMinutes(2);

    public static void UploadData(string url, Bitmap file, Action<bool>? onFinished)
    {
        var png = new MemoryStream();
        file.Save(png, PngBitmapEncoderOptions.Default);
        Upload(url, new() { { Binary(png.ToArray()), "media", "a.jpg" } }, onFinished);
    }

    /// <summary>Sends a private voice message; <paramref name="mp3"/> is the recorded clip as <c>WavToMp3</c> encodes it.</summary>
    public static void UploadAudio(byte[] mp3, SendMessageRequestFrom msg, Action<bool>? onFinished) => Upload(Chat.Point + "/privateMessage", new()
    {
        { Binary(mp3), "test", "sound.mp3" },
        { new StringContent(msg.ToId ?? ""), "toId" },
        { new StringContent(msg.Type.ToString("D")), "type" },
        { new StringContent(msg.Data ?? ""), "data" },
    }, onFinished);

    static ByteArrayContent Binary(byte[] bytes) => new(bytes) { Headers = { ContentType = new("application/octet-stream") } };

    static void Upload(string url, MultipartFormDataContent form, Action<bool>? onFinished)
    {
        var request = new HttpRequestMessage(HttpMethod.Post, url) { Content = form };
        if (request.RequestUri?.IsAbsoluteUri == true) request.Sign(body: null);
        var ledger = AccountState.Of<Ledger>();
        _ = HttpOutcome.Await(request, UploadPatience, default, outcome =>
        {
            if (AccountState.Of<Ledger>() != ledger) return;
            if (outcome.MayBeDone) Ledger.ReplyLost();
            onFinished?.Invoke(outcome.IsSuccess);
            if (!outcome.IsSuccess) Logger.Log($"Upload failed: {outcome.Fault?.Message ?? $"{(int?)outcome.Status} {outcome.StatusText}"}", "", url, "Error");
        });
    }
}
