namespace Vell.Server;

/// <summary>What one step of the world has done besides changing documents.</summary>
sealed class Step
{
    /// <summary>Told only once the step is saved.</summary>
    public List<(Session To, Pushed Push)> Pushes { get; } = [];

    public List<Session> HangUps { get; } = [];
    public List<IDisposable> Appointments { get; } = [];

    /// <summary>Their scripts cannot be wound back: if the step fails, their rounds are void.</summary>
    public HashSet<GameTable> Tables { get; } = [];

    /// <summary>Nobody would ask for it again, so it stands even if it cannot be saved at once.</summary>
    public bool MustStand { get; set; }

    public void Tell()
    {
        foreach (var (session, push) in Pushes) session.Send(push);
        HangUps.ForEach(session => session.HangUp());
    }
}
