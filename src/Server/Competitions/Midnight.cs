namespace Vell.Server;

/// <summary>Days, play-offs and seasons all end at midnight. Whoever is online then hears of it; everyone else at the next sign-in.</summary>
sealed class Midnight(World world) : Feature
{
    readonly Dictionary<Session, IDisposable> _appointments = [];

    public override void Greet(Session session) => _appointments[session] = world.After(TimeSpan.FromSeconds(world.SecondsToEndOfDay), () =>
    {
        Greet(session);
        world.Get<GuestGames>().Change();
        world.Get<Challenges>().Tell(session.Account);
        if (world.Get<Seasons>().IsAnyDue(session.Account)) world.Sessions.Refresh(session.Account);
    });

    public override void Disconnected(Session session)
    {
        if (_appointments.Remove(session, out var appointment)) appointment.Dispose();
    }
}
