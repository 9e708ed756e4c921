/*
 * Checks the sound helpers on small generated recordings: writing a WAV image, encoding to MP3 and
 * cutting silence.
 */
namespace Vell.Client.Tests;

public sealed class VoiceFileTests : CoreTest
{
    [AvaloniaFact]
    public void A_wav_image_has_the_canonical_header_and_clamped_samples()
    {
        var clip = new Recording([1, -1, 0.5f, 1.7f], 1, 44100);
        using var image = new MemoryStream();
        // Reserves the 44 header bytes. The samples are written behind them, and the header
        // follows last, with sizes that fit 8 bytes of data: 36 + 8 = 44, or 2C.
        image.Write(new byte[44]);
        SavWav.ConvertAndWrite(image, clip);
        SavWav.WriteHeader(image, clip);
        Assert.Equal("524946462C00000057415645" + "666D7420100000000100010044AC00008858010002001000" + "6461746108000000" + "FF7F0180FF3FFF7F",
            Convert.ToHexString(image.ToArray()));
    }

    [AvaloniaFact]
    public void A_recording_comes_back_from_mp3_as_long_and_as_loud()
    {
        var mp3 = WavToMp3.ConvertWavToMp3(new([.. Enumerable.Range(0, 88200).Select(i => MathF.Sin(i * 0.06f) / 2)], 1, 44100), 128);
        var heard = Pcm.Decode(mp3);
        // Bits divided by 2000 milliseconds give kilobits per second, near the 128 asked for.
        // 88,200 samples at 44,100 a second last 2 seconds, and half of full scale puts the peak
        // near 16,383.
        Assert.InRange(mp3.Length * 8 / 2000, 125, 135);
        Assert.InRange(heard.Seconds, 2, 2.1);
        Assert.InRange(heard.Samples.Max(), 15000, 18000);
    }

    /// <summary>
    /// A sample of exactly 0.1 counts as silence. TrimSilence cuts the ends and keeps the inner 0,
    /// while TrimSilenceAll takes that out too. A silent clip leaves a single 0, and with two
    /// channels the pair 0, 0.3 stays together.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(false, 1, new[] { 0, 0.1f, 0.3f, 0, -0.5f, 0, 0 }, new[] { 0.3f, 0, -0.5f })]
    [InlineData(true, 1, new[] { 0, 0.1f, 0.3f, 0, -0.5f, 0, 0 }, new[] { 0.3f, -0.5f })]
    [InlineData(false, 1, new[] { 0.05f, 0 }, new[] { 0f })]
    [InlineData(false, 2, new[] { 0, 0, 0, 0.3f, 0, 0 }, new[] { 0, 0.3f })]
    public void Trimming_keeps_what_is_louder_than_the_threshold(bool everywhere, int channels, float[] samples, float[] expected)
    {
        Recording? trimmed = null;
        Action<Recording, float, Action<Recording>> trim = everywhere ? SavWav.TrimSilenceAll : SavWav.TrimSilence;
        trim(new(samples, channels, 44100), 0.1f, clip => trimmed = clip);
        StepUntil(() => trimmed is not null);
        Assert.Equal(expected, trimmed!.Samples);
    }
}
