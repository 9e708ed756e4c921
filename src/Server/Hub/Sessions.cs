namespace Vell.Server;

/// <summary>Who is online.</summary>
sealed class Sessions(World world)
{
    const int MostUntold = 5;

    readonly List<Session> _open = [];

    /// <summary>What players are to hear when they come back.</summary>
    readonly Dictionary<Account, List<Pushed>> _untold = [];

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<Session> All => _open;

    /// <summary>Greets a connection, or refuses and closes it.</summary>
    public Session Open(string? token, string? version, string server)
    {
        var account = world.Tokens.OwnerOf(token);
        var ban = account is null ? null : world.SignIns.BanOf(account);
        var refusal = account is null ? ErrorMessageCode.SessionExpire
            : ban is not null ? ErrorMessageCode.AccountBanned
            : world.SignIns.IsOutdated(version) ? ErrorMessageCode.VersionUpdate
            : world.Switches.LoginRefusal;
        if (refusal is not { } code) return Open(account!, server);

        var refused = new Session(world, new(), server);
        refused.Push("LoginKo", new ErrorInfo { ErrorMessageCode = code, Data = ban });
        refused.Close();
        return refused;
    }

    public Session Open(Account account, string server = "")
    {
        if (account.Session is { } earlier)
        {
            if (!earlier.IsLeaving) earlier.Push("AnotherDeviceLogin");
            End(earlier);
        }
        var session = account.Session = new(world, account, server);
        world.Step?.MustStand = true;
        _open.Add(session);

        var greeting = new LoginOkInfo { Settings = account.Settings, Token = world.Tokens.Issue(account), LobbyItems = world.Tables.CountedLobbyItems() };
        world.Features.Tell(feature => feature.AddToLogin(account, greeting));
        session.Push("LoginOk", greeting);
        SendPlayer(session, world.Tables.SeatChips(account));
        world.Features.Tell(feature => feature.Greet(session));
        if (!world.Tables.Rejoin(session)) session.Push("JoinLobby");
        if (_untold.Remove(account, out var words)) words.ForEach(session.Push);
        if (world.Database.HasUntoldLoss) Tell(session, "Books/SetAside");
        world.Database.HasUntoldLoss = false;
        return session;
    }

    public void Tell(Session session, string messageCode) => Tell(session.Account, "UserMessage", new UserMessage { MessageCode = messageCode });

    /// <summary>A client on its way to another server may not listen any more: like one who is away, its player is told on arrival.</summary>
    public void Tell(Account account, string name, object argument)
    {
        if (account.Session is { IsLeaving: false } session && !world.Tables.MustGo(session))
        {
            session.Push(name, argument);
            return;
        }
        if (!_untold.TryGetValue(account, out var words)) _untold[account] = words = [];
        words.AddWithin(new(name, Json.ToElement(argument), world.NextInOrder()), MostUntold);
    }

    /// <summary>The connection is gone, or is to go. The player's seat is the table's affair.</summary>
    public void End(Session session)
    {
        session.Close();
        if (!_open.Remove(session)) return;
        var account = session.Account;
        (account.Session, account.LastOnline) = (null, world.Now);
        world.Accounts.Save(account);
        world.Tables.Disconnected(account);
        world.Features.Tell(feature => feature.Disconnected(session));
    }

    public void CutAll()
    {
        foreach (var session in _open.ToList())
        {
            session.Cut();
            End(session);
        }
    }

    public void PushToAll(string name) => _open.ForEach(session => session.Push(name));

    public void PushToAll(string name, object? argument) => _open.ForEach(session => session.Push(name, argument));

    /// <summary>Tells the client of a changed account. At a table that would throw its held messages away, so there it waits for the lobby.</summary>
    public void Refresh(Account account)
    {
        world.Accounts.Save(account);
        if (account.Session is not { } session) return;
        if (world.Tables.RoomOf(account) is null) SendPlayer(session, 0);
        else session.IsStale = true;
    }

    public void ToLobby(Session session)
    {
        var comesFromTable = world.Tables.TableOf(session.Account) is not null;
        world.Tables.Leave(session.Account);
        if (session.IsStale) SendPlayer(session, 0);
        if (comesFromTable) session.Push("GameModesChanged", world.Tables.CountedLobbyItems());
        session.Push("JoinLobby");
    }

    /// <summary>A typed text as one line of the length that a chat takes.</summary>
    public static string Tidy(string? typed) => string.Concat((Use.ClearChar8203(typed) ?? "").Trim().EnumerateRunes().Take(HouseRules.MaxChatLength));

    public bool MayChat(Account account) => account.ChatBanEnds <= world.Now && account.Info.ChatBanendReActiveGold <= 0;

    /// <summary>A line for the player's table, or for everyone who is at none; but for those who block the player.</summary>
    public bool Say(Account account, MessageType type, string text)
    {
        var table = world.Tables.TableOf(account);
        var isTooNew = table is null && account.Info.LevelInfo.Level < world.Settings.Config.Targets.LobyChatLevel;
        if (text == "" || !MayChat(account) || isTooNew) return false;

        var line = new PublicMessage
        {
            SitNo = world.Tables.SeatOf(account), UserId = account.Id, Username = account.Info.Username, Type = type, Message = text,
        };
        var hearers = table?.Visitors ?? _open.Select(session => session.Account).Where(hearer => world.Tables.TableOf(hearer) is null);
        foreach (var hearer in hearers.Where(hearer => !world.Blocks.Stops(hearer, account, BlockType.Message))) hearer.Push("PublicMessage", line);
        return true;
    }

    /// <summary>The address that the player came in by, else the usual one.</summary>
    public string HubOf(Account account) => account.Session?.Server ?? world.Urls[0] + GameHub.Path;

    /// <summary>All addresses of this world, and first the player's own.</summary>
    public List<ServerForClient> ServersFor(Account account) =>
    [
        .. world.Urls.Select(url => url + GameHub.Path).Prepend(HubOf(account)).Distinct()
            .Select(hub => new ServerForClient { Url = hub, Ip = "127.0.0.1", Connections = All.Count }),
    ];

    /// <summary>Tells a player whose screen is set up what he owns now, also at a table, none of whose messages carries gold.</summary>
    public void TellGold(Account account)
    {
        if (account.Session is { } session) SendPlayer(session, account.Info.Chip - world.Tables.ShownChips(account));
    }

    /// <param name="leftOut">Not counted in the balance: chips in a pot, and those that come with a table.</param>
    public void SendPlayer(Session session, long leftOut)
    {
        var account = session.Account;
        world.Get<Leagues>().Of(account);
        var player = Use.Cast<CurrentUserInfo>(Json.ToElement(account.Info))!;
        player.Chip -= leftOut;
        player.ChatBannedTimeLeft = world.SecondsUntil(account.ChatBanEnds);
        player.TimePlayedProfitBigPotBigJackRefBonus = account.Played.TimePlayedProfitBigPotBigJackRefBonus;
        world.Features.Tell(feature => feature.AddToPlayer(account, player));
        session.IsStale = false;
        session.Push("CurrentUserInfo", player);
        world.Accounts.Save(account);
    }
}
