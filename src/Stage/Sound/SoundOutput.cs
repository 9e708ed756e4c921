/*
 * Tends a DeviceKeeper on a background thread of its own, where the device is opened, watched and
 * closed. Wake and Dispose only signal that thread, so their callers never wait for the device.
 */
using System.Diagnostics;

namespace Vell.Stage;

/// <summary>The thread that tends the device, since opening one can take a second. It sleeps while there is nothing to hear.</summary>
sealed class SoundOutput : IDisposable
{
    static readonly TimeSpan Round = TimeSpan.FromSeconds(1);

    readonly AutoResetEvent _changed = new(false);
    volatile bool _closed;

    public SoundOutput(SoundDesk desk, Func<SoundDesk, ISoundDevice?> open) =>
        new Thread(() => Tend(new DeviceKeeper(desk, open))) { Name = "Sound device", IsBackground = true }.Start();

    public void Wake() => _changed.Set();

    public void Dispose()
    {
        // Set before the wake, or the thread could look too early and go back to sleep.
        _closed = true;
        Wake();
    }

    void Tend(DeviceKeeper keeper)
    {
        var time = Stopwatch.StartNew();
        while (!_closed)
        {
            // Stays true when Look throws, so the next try comes within a second.
            var busy = true;
            try
            {
                busy = keeper.Look(time.Elapsed.TotalSeconds);
            }
            catch (Exception fault)
            {
                Faults.Report("Sound device", fault);
                Faults.Guard("Sound device", keeper.Dispose);
            }
            // A wake during Look is remembered by the event, and this wait then ends at once.
            _changed.WaitOne(busy ? Round : Timeout.InfiniteTimeSpan);
        }
        Faults.Guard("Sound device", keeper.Dispose);
    }
}
