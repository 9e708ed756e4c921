/*
 * Records the default microphone into one array, allocated at opening for the longest recording.
 * The device's thread appends in Keep and then raises _count; Heard copies what lies below that
 * count, without a lock.
 */
using SoundFlow.Abstracts.Devices;
using SoundFlow.Backends.MiniAudio;
using SoundFlow.Enums;
using SoundFlow.Structs;

namespace Vell.Stage;

/// <summary>The system's default recording device.</summary>
public sealed class SystemMicrophone : IMicrophone
{
    static readonly AudioFormat Mono = new()
    {
        Format = SampleFormat.F32,
        Channels = 1,
        Layout = ChannelLayout.Mono,
        SampleRate = IMicrophone.Rate,
    };

    readonly MiniAudioEngine _engine;
    readonly AudioCaptureDevice _device;
    readonly float[] _samples;
    volatile int _count;

    SystemMicrophone(MiniAudioEngine engine, int mostSeconds)
    {
        _engine = engine;
        _samples = new float[mostSeconds * IMicrophone.Rate];
        _device = engine.InitializeCaptureDevice(null, Mono);
        // Subscribed before the start, so that no early block is missed.
        _device.OnAudioProcessed += Keep;
        _device.Start();
    }

    /// <summary>Null where there is none. What comes after <paramref name="mostSeconds"/> is not kept.</summary>
    public static IMicrophone? Open(int mostSeconds) => SoundLibrary.Open(engine => new SystemMicrophone(engine, mostSeconds));

    public float[] Heard() => _samples[.._count];

    public void Dispose()
    {
        // The device goes first, as it was made by the engine.
        _device.Dispose();
        _engine.Dispose();
    }

    // On the device's thread, which alone writes.
    void Keep(Span<float> samples, Capability _)
    {
        // With 100 places left, a block of 441 keeps its first 100; once the array is full, the
        // slice is empty.
        var fitting = samples[..Math.Min(samples.Length, _samples.Length - _count)];
        fitting.CopyTo(_samples.AsSpan(_count));
        // Raised only after the copy: whoever reads the new count also sees its samples.
        _count += fitting.Length;
    }
}
