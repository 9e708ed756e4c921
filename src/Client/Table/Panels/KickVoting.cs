namespace Vell.Client;

/// <summary>The table's votes to send a player away, and the wait between two of them.</summary>
public sealed class KickVoting(Room room)
{
    const string Countdown = "NextVoteKick";
    const int WaitSeconds = 60, LeastSeats = 3;

    /// <summary>Why nobody can start a vote now, if there is a reason.</summary>
    public string? Obstacle => room.Info is null or { IsTournament: true } ? Localization.Text("General/NotAvailable")
        : room.Sits.Count(sit => !sit.IsFree) < LeastSeats ? Localization.Text("RoomInfo/ActionButtonText/MinSits")
        : Values.NextVoteKick > 0 ? Use.ToMinutesText(Values.NextVoteKick)
        : !room.CurrentUserIsSit ? Localization.Text("VoteKick/SitFirst")
        : null;

    public event Action? Ticked;

    public static void EndVote(double delay)
    {
        if (!Viewers.IsNull(ViewerType.VoteKickScreen)) Viewers.VoteKickScreen.Hide(delay);
    }

    public void VoteKick(VoteKickInfo info)
    {
        Viewers.VoteKickScreen.Show(info);
        CheckNextVoteKick(WaitSeconds);
    }

    public void CheckNextVoteKick(long seconds)
    {
        Timer.StopAndRemove(Countdown);
        Count(seconds);
        if (seconds > 0) Timer.StartNew(new() { TimerName = Countdown, TimeLeft = seconds, OnTick = Count, OnEnd = _ => Count(0), destroyCheck = room });
    }

    void Count(float seconds)
    {
        Values.NextVoteKick = (long)seconds;
        Ticked?.Invoke();
    }
}
