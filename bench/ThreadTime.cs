using System.Runtime.InteropServices;

namespace Vell.Bench;

/// <summary>The processor time of the thread that made it, which other programs on the machine hardly change. Any thread may read it.</summary>
sealed class ThreadTime
{
    readonly int _clock;
    double _last;

    public ThreadTime()
    {
        _ = pthread_getcpuclockid(pthread_self(), out _clock);
        Lap();
    }

    /// <summary>The milliseconds since the last call.</summary>
    public double Lap()
    {
        _ = clock_gettime(_clock, out var time);
        (var before, _last) = (_last, time.Seconds * 1e3 + time.Nanoseconds / 1e6);
        return _last - before;
    }

    [DllImport("libc")] static extern nint pthread_self();
    [DllImport("libc")] static extern int pthread_getcpuclockid(nint thread, out int clock);
    [DllImport("libc")] static extern int clock_gettime(int clock, out Time time);

    readonly record struct Time(long Seconds, long Nanoseconds);
}
