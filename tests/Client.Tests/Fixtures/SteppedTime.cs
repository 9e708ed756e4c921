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
        volatile bool _isOff;

        // The server sets alarms on its own threads; the clock belongs to the test's.
        public Alarm(TimeSpan due, Action ring) => Clock.Post(() => Clock.After(due.TotalSeconds, () =>
        {
            if (!_isOff) ring();
        }, realTime: true));

        public bool Change(TimeSpan dueTime, TimeSpan period) => throw new NotSupportedException();

        public void Dispose() => _isOff = true;

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
