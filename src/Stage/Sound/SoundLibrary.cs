using SoundFlow.Backends.MiniAudio;
using SoundFlow.Backends.MiniAudio.Enums;

namespace Vell.Stage;

/// <summary>The native library behind the system's sound devices.</summary>
static class SoundLibrary
{
    static bool _isFailureTold;

    /// <summary>Null where there is no device: the library says so by throwing, or by choosing a backend that plays into nothing.</summary>
    public static T? Open<T>(Func<MiniAudioEngine, T> open) where T : class
    {
        MiniAudioEngine? engine = null;
        try
        {
            engine = new();
            if (engine.ActiveBackend != MiniAudioBackend.Null)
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
}
