/*
 * Keeps one banner up to date while a vote to remove a player runs. Show fills it from the latest
 * state, restarts the countdown text and the ring, and cancels a pending departure; Hide only
 * schedules one. An answer goes through Choice, which hides both buttons before it reports to the
 * connection.
 */
namespace Vell.Client;

/// <summary>A running vote to send a player away: whom, how it stands, and the two answers for those who have not given one.</summary>
public sealed partial class VoteKickScreen : TopBanner
{
    const string Countdown = "VoteKickScreen";
    const double VoteSeconds = 20;

    Job? _leaving;
    string _targetId = "";

    public VoteKickScreen()
    {
        InitializeComponent();
        clicker.Click += (_, _) => Viewers.Profile.Show(_targetId);
        Yes.Click += (_, _) => Choice(KickChoice.Yes);
        No.Click += (_, _) => Choice(KickChoice.No);
    }

    /// <summary>Also after every vote that is cast.</summary>
    public void Show(VoteKickInfo info)
    {
        _leaving?.Cancel();
        (_targetId, Target.Reference) = (info.UserId, info.Picture);
        Localization.SetToken("VoteKickUser", Markup.Isolated(info.Username));
        Text.Text = Localization.Text("VoteKick/Question");
        YesValue.Text = $"{info.Vote.Count(vote => vote.Choice == KickChoice.Yes)}";
        NoValue.Text = $"{info.Vote.Count(vote => vote.Choice == KickChoice.No)}";
        Buttons.IsVisible = info.Vote.Exists(vote => vote.UserId == Values.MyInfo.UserId && vote.Choice == KickChoice.Pending);
        // Show runs again while the banner is up, so the sound is tied to its first appearance.
        if (!IsVisible) Audio.PlayOneShot(Audio._audio.Notification);
        SlideIn();

        var seconds = Math.Max(0, info.TimeLeft / 1000);
        Count(seconds);
        Timer.StartNew(new() { TimerName = Countdown, TimeLeft = seconds, OnTick = Count, destroyCheck = this });
        // The ring stands for the full 20 seconds, also when the banner comes late: with 12
        // seconds left it starts 8 seconds in.
        TurnRing.Run(new(VoteSeconds, elapsed: VoteSeconds - seconds));
    }

    public void Hide(double delay)
    {
        _leaving?.Cancel();
        _leaving = this.After(delay, () =>
        {
            TurnRing.KillTweens();
            SlideOut();
        });
    }

    void Count(float seconds) => Time.Text = Use.ToMinutesText((long)seconds);

    void Choice(KickChoice choice)
    {
        // Visible buttons stand for an answer still owed, so a second click sends nothing.
        if (!Buttons.IsVisible) return;
        Buttons.IsVisible = false;
        Connection.KickChoice(choice);
    }
}
