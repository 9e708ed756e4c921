namespace Vell.Client;

/// <summary>In the album: the way into the heat wave, with the player's flames and the time to the next free run. Empty while none runs.</summary>
public sealed partial class HeatWaveEntry : View
{
    public HeatWaveEntry()
    {
        InitializeComponent();
        Key.Click += (_, _) => RunningEvents.Open(PokerEventType.AlbumEvent);
    }

    protected override void OnShown()
    {
        Key.IsVisible = false;
        VellEventHandler.OnAlbumEventTick += Tick;
        VellEventHandler.SetAlbumEvent();
    }

    protected override void OnHidden() => VellEventHandler.OnAlbumEventTick -= Tick;

    void Tick(string scheduleId, long secondsLeft, bool free, bool paid, bool shotDown)
    {
        var points = RunningEvents.HeatWave?.UserEvent.Point ?? 0;
        Key.IsVisible = RunningEvents.HeatWave is not null;
        Play.IsVisible = free || paid || shotDown;
        Countdown.IsVisible = !Play.IsVisible;
        if (Countdown.IsVisible) TimeText.Text = VellEventHandler.TimeText(secondsLeft);
        Points.Content = $"{points}";
        Points.IsVisible = points > 0;
    }
}
