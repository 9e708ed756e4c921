namespace Vell.Server;

/// <summary>Days, play-offs and seasons all end at midnight. Whoever is online then hears of it; everyone else at the next sign-in.</summary>
sealed class Midnight(World world) : Feature
{
    /// <summary>Timers rest while the computer sleeps: one set for midnight itself could ring on the next afternoon.</summary>
    const int LongestWait = 60;

    readonly Dictionary<Session, IDisposable> _appointments = [];

    public override void Greet(Session session)
    {
        var day = world.Today;
        _appointments[session] = world.After(TimeSpan.FromSeconds(Math.Min(LongestWait, world.SecondsToEndOfDay)), () =>
        {
            Greet(session);
            if (world.Today == day) return;
            world.Get<GuestGames>().Change();
            world.Get<Challenges>().Tell(session.Account);
            if (world.Get<Seasons>().IsAnyDue(session.Account)) world.Sessions.Refresh(session.Account);
        });
    }

    public override void Disconnected(Session session)
    {
        if (_appointments.Remove(session, out var appointment)) appointment.Dispose();
    }
}
