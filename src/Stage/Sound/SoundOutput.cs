using System.Diagnostics;

namespace Vell.Stage;

/// <summary>The thread that tends the device, since opening one can take a second. It sleeps while there is nothing to hear.</summary>
sealed class SoundOutput : IDisposable
{
    static readonly TimeSpan Round = TimeSpan.FromSeconds(1);

    readonly AutoResetEvent changed = new(false);
    volatile bool closed;

    public SoundOutput(SoundDesk desk, Func<SoundDesk, ISoundDevice?> open) =>
        new Thread(() => Tend(new DeviceKeeper(desk, open))) { Name = "Sound device", IsBackground = true }.Start();

    public void Wake() => changed.Set();

    public void Dispose()
    {
        closed = true;
        Wake();
    }

    void Tend(DeviceKeeper keeper)
    {
        var time = Stopwatch.StartNew();
        while (!closed)
        {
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
            changed.WaitOne(busy ? Round : Timeout.InfiniteTimeSpan);
        }
        Faults.Guard("Sound device", keeper.Dispose);
    }
}
