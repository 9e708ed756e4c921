namespace Vell.Client;

/// <summary>Shown while the connection is lost: tries again at once, or after a countdown when the last try was only just made.</summary>
public partial class AutoReconnecting : TopBanner
{
    const string Countdown = "Reconnect";
    const int RecentSeconds = 10, PauseSeconds = 15;

    public AutoReconnecting()
    {
        InitializeComponent();
        ReconnectBtn.Click += (_, _) => SetReconnect(0);
    }

    public void Toggle(bool show)
    {
        if (show)
        {
            SetReconnect(Use.GetTime - Connection.LastConnectTime is >= 0 and < RecentSeconds ? PauseSeconds : 0);
            SlideIn();
        }
        else
        {
            Timer.StopAndRemove(Countdown);
            SlideOut();
        }
    }

    public void SetReconnect(int delay)
    {
        Timer.StopAndRemove(Countdown);
        ReconnectBtn.IsVisible = delay > 0;
        if (delay > 0)
        {
            Timer.StartNew(new() { TimerName = Countdown, TimeLeft = delay, StartOnTick = true, OnTick = ShowSecondsLeft, OnEnd = _ => SetReconnect(0) });
        }
        else
        {
            Message.Text = Localization.Text("Application/Reconnecting");
            Connection.Connect();
        }
    }

    /// <summary>The text takes its seconds from the token that otherwise holds the player's level.</summary>
    internal void ShowSecondsLeft(float seconds)
    {
        var level = Localization.GetToken("Level");
        Localization.SetToken("Level", $"{(int)seconds}");
        Message.Text = Localization.Text("Application/ReconnectingAgin");
        Localization.SetToken("Level", level);
    }
}
