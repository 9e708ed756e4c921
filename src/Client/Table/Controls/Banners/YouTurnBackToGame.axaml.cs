/*
 * Counts down the player's turn on a ring and a figure that run from the same number of seconds.
 * Show starts them, and Hide stops both before the banner slides out; the end of the timer,
 * Withdraw and BackToGame all lead to Hide.
 */
namespace Vell.Client;

/// <summary>Calls the player back when the turn comes while a panel covers the table.</summary>
public sealed partial class YouTurnBackToGame : TopBanner
{
    const string Countdown = "YouTurnBackToGame";
    const int UrgentSeconds = 4;

    public YouTurnBackToGame()
    {
        InitializeComponent();
        BackButton.Click += (_, _) => BackToGame();
    }

    /// <summary>
    /// IsNull is asked first, so that a mere question does not create the banner; the ring's tween
    /// then tells whether time is running.
    /// </summary>
    public static bool IsCounting => !Viewers.IsNull(ViewerType.YouTurnBackToGame) && Viewers.YouTurnBackToGame.Filler.IsTweening;

    public void Show(double seconds)
    {
        if (seconds <= 0) return;
        SlideIn();
        Filler.KillTweens();
        Filler.To(Ring.ValueProperty, 0, seconds).From(1).Ease(Ease.Linear);
        Timer.StartNew(new() { TimerName = Countdown, TimeLeft = seconds, StartOnTick = true, OnTick = Count, OnEnd = _ => Hide(), destroyCheck = this });
    }

    public void Hide()
    {
        Timer.StopAndRemove(Countdown);
        Filler.KillTweens();
        SlideOut();
    }

    /// <summary>Hides the banner without making one first.</summary>
    public static void Withdraw()
    {
        if (!Viewers.IsNull(ViewerType.YouTurnBackToGame)) Viewers.YouTurnBackToGame.Hide();
    }

    public void BackToGame()
    {
        Values.Scripts.Room?.BackToGame?.Invoke();
        Hide();
    }

    /// <summary>
    /// The fraction is cut off: 3.9 shows as 3 and already counts as urgent, while 4.0 does not.
    /// </summary>
    void Count(float seconds)
    {
        TimerValue.Text = $"{(int)seconds}";
        TimerValue.Classes.Set("loss", seconds < UrgentSeconds);
        if (seconds < UrgentSeconds) TimerValue.PunchScale(0.3, 0.3, vibrato: 2);
    }
}
