namespace Vell.Client;

/// <summary>Counts down to an announced restart of the game server, and then makes the move.</summary>
public partial class ReConnectServerTimer : TopBanner
{
    const string Countdown = "ReconnectCd";

    public ReConnectServerTimer() => InitializeComponent();

    /// <param name="word">What the house says to it.</param>
    public void Show(float milliseconds, string? word = null)
    {
        if (milliseconds <= 0)
        {
            Stop(reConnect: true);
            return;
        }

        Word.Text = word;
        Word.IsVisible = !string.IsNullOrEmpty(word);
        Hint.IsVisible = !Word.IsVisible;

        // The countdown falls in whole seconds; the thousandths on show run by the clock.
        var end = Clock.RealNow + milliseconds / 1000.0;
        Timer.StartNew(new()
        {
            TimerName = Countdown,
            TimeLeft = milliseconds / 1000.0,
            Wait = 0.033,
            StartOnTick = true,
            destroyCheck = this,
            OnTick = _ => TimerText.Text = $"{TimeSpan.FromSeconds(Math.Max(0, end - Clock.RealNow)):mm':'ss'.<size=70%>'fff'</size>'}",
            OnEnd = _ => Stop(reConnect: true),
        });
        SlideIn();
    }

    public void Stop(bool reConnect)
    {
        IsVisible = false;
        Timer.StopAndRemove(Countdown);
        if (reConnect) Connection.SwitchAndConnect();
    }
}
