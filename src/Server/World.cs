namespace Vell.Server;

/// <summary>
/// Everything the server knows. One lock guards it all: requests, hub calls, timers and console lines enter through <see cref="Run"/>,
/// one step at a time.
/// </summary>
sealed partial class World : IDisposable
{
    readonly WorldClock _clock;
    readonly Documents _documents;

    public World(ServerOptions options)
    {
        Log = options.Log;
        Database = new(new(options.DataFolder), Log);
        _documents = new(Database);
        Gifts = new(this);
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
        Features.Tell(feature => RunUnasked("the start", feature.Start));
    }

    public TimeProvider Time => _clock;
    public GiftClock Gifts { get; }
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
}
