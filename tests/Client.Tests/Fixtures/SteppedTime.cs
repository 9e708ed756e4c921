namespace Vell.Client.Tests;

/// <summary>The stepped clock as a server sees it, so that one <see cref="Clock.Step"/> moves both sides.</summary>
public sealed class SteppedTime : TimeProvider
{
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => Clock.UtcNow;

    public override long GetTimestamp() => Clock.UtcNow.Ticks;

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        period == Timeout.InfiniteTimeSpan ? new Alarm(dueTime, () => callback(state)) : throw new NotSupportedException("A repeating timer");

    sealed class Alarm : ITimer
    {
        readonly Action _ring;
        int _setting;

        public Alarm(TimeSpan due, Action ring)
        {
            _ring = ring;
            Change(due, Timeout.InfiniteTimeSpan);
        }

        // The server sets alarms on its own threads; the clock belongs to the test's.
        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            var setting = Interlocked.Increment(ref _setting);
            if (dueTime == Timeout.InfiniteTimeSpan) return true;
            Clock.Post(() => Clock.After(dueTime.TotalSeconds, () =>
            {
                if (setting == Volatile.Read(ref _setting)) _ring();
            }, realTime: true));
            return true;
        }

        public void Dispose() => Interlocked.Increment(ref _setting);

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
