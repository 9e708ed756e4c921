namespace Vell.Server;

sealed partial class Tables
{
    /// <summary>Clients count down in whole seconds.</summary>
    static readonly TimeSpan ClientsClockLead = TimeSpan.FromSeconds(1);

    /// <summary>For a client that shows the end of a round first, or has a slow line.</summary>
    static readonly TimeSpan TimeToGo = TimeSpan.FromSeconds(15);

    /// <summary>An orderly end: whoever is in a hand folds it, or gets what is due.</summary>
    public void LeaveAll()
    {
        foreach (var account in _whereabouts.Keys.ToList()) Leave(account);
    }

    /// <summary>
    /// A client that was sent away goes by itself when the round is over, or at the latest when the time is up.
    /// Whoever leaves before that, or only long after, does so of his own accord, and his hand is folded.
    /// </summary>
    public bool MustGo(Session session)
    {
        if (session.Notice is not var (told, due)) return false;
        var cleared = TableOf(session.Account)?.LastCleared ?? default;
        return IsNow(due) || (cleared >= told && IsNow(cleared));
    }

    /// <summary>
    /// A player who has to go for the house's sake loses neither stakes nor a tournament: the round is void for everybody. Once for each notice.
    /// </summary>
    public void GiveBack(Session session)
    {
        var account = session.Account;
        if (TableOf(account) is not { } table || table.SeatOf(account) is not { } seat) return;
        if (table.Tournament is not { IsRunning: true } && seat.Balance == account.Info.Chip) return;
        VoidRounds([table], [], "Books/RoundGivenBack");
        session.Notice = null;
    }

    /// <summary>Voids the rounds of the tables that a failed step has touched, and shows everybody concerned where things stand.</summary>
    /// <param name="uninformed">Those whom the step was about to tell something.</param>
    /// <param name="reason">What the people at the tables are told.</param>
    public void VoidRounds(IReadOnlyCollection<GameTable> tables, IEnumerable<Account> uninformed, string reason = "Books/RoundVoid")
    {
        var concerned = tables.SelectMany(PeopleAt).Union(uninformed.Where(account => TableOf(account) is null)).ToList();
        foreach (var table in tables)
        {
            foreach (var account in PeopleAt(table).Where(account => account.Session is null)) _whereabouts.Remove(account);
            table.VoidRound(PeopleAt(table));
        }
        foreach (var account in concerned)
        {
            if (account.Session is not { } session) continue;
            _world.Sessions.SendPlayer(session, SeatChips(account));
            if (TableOf(account) is not { } table)
            {
                session.Push("JoinLobby");
                continue;
            }
            table.Show(account);
            _world.Sessions.Tell(session, reason);
        }
    }

    bool IsNow(DateTimeOffset moment) => _world.Time.GetUtcNow() - moment is var late && late >= -ClientsClockLead && late < TimeToGo;

    List<Account> PeopleAt(GameTable table) => [.. _whereabouts.Where(place => place.Value == table).Select(place => place.Key)];
}
