namespace Vell.Server;

/// <summary>Where everybody is, and the news of it for those who are online: to a list that is open, else only that a friend has sat down.</summary>
sealed class Presence(World world) : Feature
{
    /// <summary>The least time between two banners about the townsfolk.</summary>
    const int QuietSeconds = 900;

    /// <summary>The townsfolk come and go by the clock, so a player who knows any is looked after this often.</summary>
    static readonly TimeSpan Round = TimeSpan.FromSeconds(30);

    readonly Dictionary<Session, Watcher> _watchers = [];
    readonly DailyRounds _townsfolk = new(world);
    IDisposable? _review;

    public override void Greet(Session session)
    {
        Review(_watchers[session] = new(session));
        Changed();
    }

    public override void Disconnected(Session session)
    {
        _watchers.Remove(session);
        Changed();
    }

    public PlayerOnline Of(Account account)
    {
        var (lastOnline, table) = account.IsBot ? _townsfolk.Find(account)
            : (account.Session is null ? account.LastOnline : null, world.Tables.TableOf(account));
        var behind = lastOnline is not null ? ClientActiveScreen.None : table is null ? ClientActiveScreen.Lobby : ClientActiveScreen.Room;
        return new()
        {
            IsOnline = lastOnline is null,
            ServerId = world.Sessions.HubOf(account),
            LastOnline = lastOnline ?? world.Now,
            Room = table?.Info,
            ActiveScreen = account.Session?.OpenScreens.LastOrDefault(behind) ?? behind,
        };
    }

    /// <summary>One of the townsfolk who has just done something is online for a while.</summary>
    public void Wake(Account bot)
    {
        _townsfolk.Wake(bot);
        Changed();
    }

    public void Follow(Session session, SubPlayer subscription)
    {
        if (!_watchers.TryGetValue(session, out var watcher) || !Enum.IsDefined(subscription.Type)) return;
        if (subscription.Enable) watcher.Lists.Add(subscription.Type);
        else watcher.Lists.Remove(subscription.Type);
        ReviewAll();
    }

    /// <summary>Somebody has come, gone, moved or made a friend. It is told once this step is over.</summary>
    public void Changed()
    {
        _review?.Dispose();
        _review = _watchers.Values.Any(watcher => watcher.Told.Count > 0 || Watched(watcher).Any()) ? world.After(TimeSpan.Zero, ReviewAll) : null;
    }

    static IEnumerable<string> Watched(Watcher watcher)
    {
        var circle = Circle.Of(watcher.Session.Account);
        return circle.Friends
            .Union(watcher.Lists.Contains(SubPlayerType.Friend) ? circle.Liked : [])
            .Union(watcher.Lists.Contains(SubPlayerType.Last100) ? circle.Met : []);
    }

    void ReviewAll()
    {
        foreach (var watcher in _watchers.Values) Review(watcher);
        _review?.Dispose();
        _review = _watchers.Values.Any(watcher => watcher.Told.Count > 0) ? world.After(Round, ReviewAll) : null;
    }

    void Review(Watcher watcher)
    {
        var (before, onlineFriends) = (watcher.Told, 0);
        watcher.Told = [];
        foreach (var player in Watched(watcher).Select(world.Accounts.Find).OfType<Account>())
        {
            var presence = Of(player);
            var isSeated = presence.Room is not null && (player.IsBot || world.Tables.SeatOf(player) >= 0);
            var place = watcher.Told[player.Id] = new(presence.IsOnline, presence.Room?.RoomId, isSeated);
            if (place.IsOnline && world.Friends.AreFriends(watcher.Session.Account, player)) onlineFriends++;
            if (before.GetValueOrDefault(player.Id, place) == place || !(watcher.Lists.Count > 0 || isSeated && TakeBanner(watcher, player))) continue;
            watcher.Session.Push("FriendState",
                new PlayerState { UserId = player.Id, Username = player.Info.Username, Picture = player.Info.PictureUrl, State = presence });
        }
        if (onlineFriends != watcher.OnlineFriends) watcher.Session.Push("OnlineFriends", watcher.OnlineFriends = onlineFriends);
    }

    /// <summary>Whether the player is to hear unasked that this friend has sat down.</summary>
    bool TakeBanner(Watcher watcher, Account friend)
    {
        var viewer = watcher.Session.Account;
        if (!viewer.Settings.FriendState || world.Blocks.Stops(viewer, friend, BlockType.FriendState)) return false;
        if (world.Blocks.Stops(viewer, friend, BlockType.GameInvite) || world.Tables.TableOf(viewer) is not null) return false;
        if (!friend.IsBot) return true;
        if (world.Now < watcher.QuietUntil) return false;
        watcher.QuietUntil = world.Now + QuietSeconds;
        return true;
    }

    readonly record struct Place(bool IsOnline, int? RoomId, bool IsSeated);

    sealed class Watcher(Session session)
    {
        public Session Session => session;
        public HashSet<SubPlayerType> Lists { get; } = [];
        public Dictionary<string, Place> Told { get; set; } = [];
        public int OnlineFriends { get; set; } = -1;
        public long QuietUntil { get; set; }
    }
}
