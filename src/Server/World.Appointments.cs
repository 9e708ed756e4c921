namespace Vell.Server;

sealed partial class World
{
    readonly HashSet<Appointment> _appointments = [];

    /// <summary>Runs <paramref name="work"/> as a step of its own later, unless the result is disposed first or this step fails.</summary>
    public IDisposable After(TimeSpan delay, Action work)
    {
        lock (_gate)
        {
            var appointment = new Appointment(this, Time.GetUtcNow() + delay, work);
            Step?.Appointments.Add(appointment);
            return appointment;
        }
    }

    /// <summary>Puts the clock forward. Appointments that it passes are kept next.</summary>
    public void Skip(TimeSpan time)
    {
        _clock.Ahead = TimeSpan.FromSeconds(State<SkippedTime>().Seconds += (long)time.TotalSeconds);
        foreach (var appointment in _appointments.ToList()) appointment.Wind();
    }

    sealed class Appointment : IDisposable
    {
        readonly World _world;
        readonly DateTimeOffset _due;
        readonly ITimer _timer;

        public Appointment(World world, DateTimeOffset due, Action work)
        {
            (_world, _due) = (world, due);
            _timer = world.Time.CreateTimer(_ => Keep(work), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
            world._appointments.Add(this);
            Wind();
        }

        // Never at once: a test's clock would run the work before the caller holds the appointment.
        public void Wind() => _timer.Change(TimeSpan.FromTicks(Math.Max(1, (_due - _world.Time.GetUtcNow()).Ticks)), Timeout.InfiniteTimeSpan);

        public void Dispose()
        {
            lock (_world._gate) _world._appointments.Remove(this);
            _timer.Dispose();
        }

        void Keep(Action work) => _world.RunUnasked("a timer", () =>
        {
            if (!_world._appointments.Contains(this)) return;

            // Nobody hears anything until the disk has caught up, so nothing may happen either.
            if (_world.Database.IsBehind)
            {
                _timer.Change(SaveRetry, Timeout.InfiniteTimeSpan);
                return;
            }
            Dispose();
            work();
        });
    }
}
