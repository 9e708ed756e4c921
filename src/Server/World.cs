namespace Vell.Server;

/// <summary>
/// Everything the server knows. One lock guards it all: requests, hub calls, timers and console lines enter through <see cref="Run"/>,
/// and the accounts they changed are written in one transaction before the next one enters.
/// </summary>
sealed class World : IDisposable
{
    readonly Lock _gate = new();
    bool _isClosed;

    public World(ServerOptions options)
    {
        (Time, Log) = (options.Time, options.Log);
        Database = new(options.DataFolder);
        Cashier = new(this);
        Progress = new(this);
        Accounts = new(this);
        Tokens = new(this);
        SignIns = new(this);
        Sessions = new(this);
        Jackpots = new(this);
        Bingo = new(this);
        Commands = new(this);
        Tables = new(this);
    }

    public TimeProvider Time { get; }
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
    public Jackpots Jackpots { get; }
    public BingoHall Bingo { get; }
    public Commands Commands { get; }
    public Tables Tables { get; }

    /// <summary>The two addresses on which the server listens.</summary>
    public string[] Urls { get; set; } = [BuildSettings.Current.MainApiPrefix, BuildSettings.Current.FallbackApiPrefix];

    /// <summary>Unix seconds.</summary>
    public long Now => Time.GetUtcNow().ToUnixTimeSeconds();

    public int SecondsToEndOfDay => 86_400 - (int)(Now % 86_400);

    public long SecondsUntil(long moment) => Math.Max(0, moment - Now);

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
                if (isOutermost && !_isClosed) Accounts.WriteChanges();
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
            Accounts.WriteChanges();
            Database.Dispose();
        }
    }

    sealed class Appointment : IDisposable
    {
        readonly ITimer _timer;
        bool _isOver;

        public Appointment(World world, TimeSpan delay, Action work)
        {
            // Never at once: a test's clock would run the work before the caller holds the appointment.
            var due = TimeSpan.FromTicks(Math.Max(1, delay.Ticks));
            _timer = world.Time.CreateTimer(_ => Keep(world, work), null, due, Timeout.InfiniteTimeSpan);
        }

        public void Dispose()
        {
            _isOver = true;
            _timer.Dispose();
        }

        void Keep(World world, Action work)
        {
            try
            {
                world.Run(() =>
                {
                    if (_isOver || world._isClosed) return;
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
