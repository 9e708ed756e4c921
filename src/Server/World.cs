namespace Vell.Server;

/// <summary>
/// Everything the server knows. One lock guards it all: requests, hub calls, timers and console lines enter through <see cref="Run"/>,
/// and the accounts they changed are written in one transaction before the next one enters.
/// </summary>
sealed class World : IDisposable
{
    readonly Lock _gate = new();
    readonly WorldClock _clock;
    readonly Documents _documents;
    readonly HashSet<Appointment> _appointments = [];
    bool _isClosed;

    public World(ServerOptions options)
    {
        Log = options.Log;
        Database = new(options.DataFolder);
        _documents = new(Database);
        _clock = new(options.Time) { Ahead = TimeSpan.FromSeconds(Peek<SkippedTime>()?.Seconds ?? 0) };
        Features = new(this);
        Features.Tell(feature => feature.Configure(Settings, Catalogues));
        Cashier = new(this);
        Progress = new(this);
        Accounts = new(this);
        Tokens = new(this);
        SignIns = new(this);
        Sessions = new(this);
        Tables = new(this);
        Commands = new(this);
        Run(() => Features.Tell(feature => feature.Start()));
    }

    public TimeProvider Time => _clock;
    public Action<string> Log { get; }
    public Database Database { get; }
    public GameSettings Settings { get; } = HouseSettings.Create();
    public Catalogues Catalogues { get; } = new();
    public Switches Switches { get; } = new();
    public Accounts Accounts { get; }
    public Tokens Tokens { get; }
    public SignIns SignIns { get; }
    public Sessions Sessions { get; }
    public Cashier Cashier { get; }
    public Progress Progress { get; }
    public Features Features { get; }
    public Commands Commands { get; }
    public Tables Tables { get; }

    /// <summary>The two addresses on which the server listens.</summary>
    public string[] Urls { get; set; } = [BuildSettings.Current.MainApiPrefix, BuildSettings.Current.FallbackApiPrefix];

    /// <summary>Unix seconds.</summary>
    public long Now => Time.GetUtcNow().ToUnixTimeSeconds();

    public int SecondsToEndOfDay => 86_400 - (int)(Now % 86_400);

    public long SecondsUntil(long moment) => Math.Max(0, moment - Now);

    /// <summary>Counted from 1970, in UTC.</summary>
    public int Today => (int)(Now / 86_400);

    public T Get<T>() where T : Feature => Features.Get<T>();

    /// <summary>
    /// A state of the world, new at first: one of its type, or one for each id. What is changed in it is saved with this step, so ask for it anew in each.
    /// </summary>
    public T State<T>(string id = "") where T : class, new() => _documents.Edit<T>(id);

    /// <summary>The state if there is one, only to be read.</summary>
    public T? Peek<T>(string id = "") where T : class => _documents.Peek<T>(id);

    public void Drop<T>(string id = "") where T : class => _documents.Set<T>(id, null);

    /// <summary>Puts the clock forward. Appointments that it passes are kept next.</summary>
    public void Skip(TimeSpan time)
    {
        _clock.Ahead = TimeSpan.FromSeconds(State<SkippedTime>().Seconds += (long)time.TotalSeconds);
        foreach (var appointment in _appointments.ToList()) appointment.Wind();
    }

    public T Run<T>(Func<T> work)
    {
        var isOutermost = !_gate.IsHeldByCurrentThread;
        lock (_gate)
        {
            try
            {
                return work();
            }
            finally
            {
                if (isOutermost && !_isClosed) WriteChanges();
            }
        }
    }

    public void Run(Action work) => Run(() =>
    {
        work();
        return true;
    });

    /// <summary>Runs <paramref name="work"/> in the world later, unless the result is disposed first.</summary>
    public IDisposable After(TimeSpan delay, Action work) => Run(() => new Appointment(this, delay, work));

    public void Dispose()
    {
        lock (_gate)
        {
            if (_isClosed) return;
            _isClosed = true;
            WriteChanges();
            Database.Dispose();
        }
    }

    void WriteChanges()
    {
        if (!Accounts.HasChanges && !_documents.HasChanges) return;
        using var transaction = Database.BeginTransaction();
        Accounts.WriteChanges();
        _documents.WriteChanges();
        transaction.Commit();
    }

    sealed class Appointment : IDisposable
    {
        readonly World _world;
        readonly DateTimeOffset _due;
        readonly ITimer _timer;

        public Appointment(World world, TimeSpan delay, Action work)
        {
            _world = world;
            _due = world.Time.GetUtcNow() + delay;
            _timer = world.Time.CreateTimer(_ => Keep(world, work), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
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

        void Keep(World world, Action work)
        {
            try
            {
                world.Run(() =>
                {
                    if (!world._appointments.Contains(this) || world._isClosed) return;
                    Dispose();
                    work();
                });
            }
            catch (Exception fault)
            {
                // On a timer's thread it would end the process, and the client with it.
                world.Log($"Fault in a timer: {fault}");
            }
        }
    }
}
