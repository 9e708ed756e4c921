using System.Runtime.InteropServices;
using SoundFlow.Backends.MiniAudio;
using SoundFlow.Backends.MiniAudio.Enums;

namespace Vell.Stage;

/// <summary>The native library behind the system's sound devices.</summary>
static class SoundLibrary
{
    /// <summary>As the native library counts them: the names of <see cref="MiniAudioBackend"/> stand one too high.</summary>
    public const MiniAudioBackend Wasapi = 0, DirectSound = (MiniAudioBackend)1, CoreAudio = (MiniAudioBackend)3,
        PulseAudio = (MiniAudioBackend)7, Alsa = (MiniAudioBackend)8;

    /// <summary>What every desktop has. To try others costs time, and some start a server.</summary>
    static readonly MiniAudioBackend[] Backends =
        OperatingSystem.IsWindows() ? [Wasapi, DirectSound] : OperatingSystem.IsMacOS() ? [CoreAudio] : [PulseAudio, Alsa];

    static bool _isFailureTold;

    /// <summary>Without a sound card, ALSA and the plug-ins that it tries would fill the terminal with complaints.</summary>
    static unsafe SoundLibrary()
    {
        Silence("libasound.so.2", "snd_lib_error_set_handler");
        Silence("libjack.so.0", "jack_set_error_function");

        static void Silence(string library, string setHandler)
        {
            if (NativeLibrary.TryLoad(library, out var loaded) && NativeLibrary.TryGetExport(loaded, setHandler, out var set))
                ((delegate* unmanaged<delegate* unmanaged<void>, void>)set)(&Ignore);
        }
    }

    /// <summary>Null where there is no device: the library says so by throwing.</summary>
    public static T? Open<T>(Func<MiniAudioEngine, T> open) where T : class
    {
        MiniAudioEngine? engine = null;
        try
        {
            engine = new(Backends);
            return open(engine);
        }
        catch (Exception fault) when (fault.GetBaseException() is DllNotFoundException)
        {
            TellFailure();
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
            // A computer without a sound card or a microphone is no fault.
        }
        engine?.Dispose();
        return null;
    }

    static void TellFailure()
    {
        if (_isFailureTold)
            return;
        _isFailureTold = true;
        var cure = OperatingSystem.IsWindows() ? " Install the Microsoft Visual C++ runtime (x64) and start again." : "";
        Console.Error.WriteLine($"There is no sound, because the sound library cannot be loaded.{cure}");
    }

    [UnmanagedCallersOnly]
    static void Ignore()
    {
    }
}
