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
            _appointments.Add(appointment);
            Step?.Appointments.Add(appointment);
            appointment.Wind();
            return appointment;
        }
    }

    /// <summary>Puts the clock forward. Appointments that it passes are kept next.</summary>
    public void Skip(TimeSpan time)
    {
        _clock.Ahead = TimeSpan.FromSeconds(State<SkippedTime>().Seconds += (long)time.TotalSeconds);
        foreach (var appointment in _appointments.ToList()) appointment.Wind();
    }

    sealed class Appointment(World world, DateTimeOffset due, Action work) : IDisposable
    {
        ITimer? _timer;

        public void Wind() => RingIn(due - world.Time.GetUtcNow());

        public void Dispose()
        {
            lock (world._gate)
            {
                world._appointments.Remove(this);
                _timer?.Dispose();
            }
        }

        // Never at once: a test's clock would run the work before the caller holds the appointment.
        void RingIn(TimeSpan delay)
        {
            _timer?.Dispose();
            _timer = world.Time.CreateTimer(_ => Keep(), null, TimeSpan.FromTicks(Math.Max(1, delay.Ticks)), Timeout.InfiniteTimeSpan);
        }

        void Keep() => world.RunUnasked("a timer", () =>
        {
            if (!world._appointments.Contains(this)) return;

            // Nobody hears anything until the disk has caught up, so nothing may happen either.
            if (world.Database.IsBehind)
            {
                RingIn(SaveRetry);
                return;
            }
            Dispose();
            work();
        });
    }
}
