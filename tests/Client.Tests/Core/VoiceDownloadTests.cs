/*
 * Downloads voice clips from a scripted server and checks how status, body and message id decide
 * the outcome. A download is over when the message's Progress turns null.
 */
namespace Vell.Client.Tests;

public class VoiceDownloadTests : ScriptedTest
{
    // Four silent samples. Every byte is below 128, so the file survives being served as text.
    const string Wav = "RIFF(\0\0\0WAVEfmt \u0010\0\0\0\u0001\0\u0001\0@\u001f\0\0@\u001f\0\0\u0001\0\b\0data\u0004\0\0\0\u007f\u007f\u007f\u007f";

    /// <summary>
    /// A good clip sent with status 500 is refused just like an undecodable body with 200. The 404
    /// alone marks the message as expired.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(200, Wav, true, false)]
    [InlineData(200, "no sound", false, false)]
    [InlineData(500, Wav, false, false)]
    [InlineData(404, "", false, true)]
    public void Only_a_decoded_clip_counts_as_downloaded(int status, string body, bool playable, bool expired)
    {
        Master.Settings = Master.Settings with { AudioUrl = Server.Url + "/voice/" };
        Server.Answer = _ => (status, body);
        var message = new General.AudioMessage("..a/b c?");
        General.DownloadAudio(message);
        Until(() => message.Progress is null);
        Assert.Equal((playable, expired), (message.AudioClip is not null, message.isExpired));
        // An id that climbs out of the voice folder must send no request, or Single would fail
        // below.
        General.DownloadAudio(new("a/../../user"));
        Assert.Equal("/voice/..a/b%20c%3F", Server.Requests.Single().Target);
    }
}
