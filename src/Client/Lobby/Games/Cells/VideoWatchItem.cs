/*
 * Shows the rewarded video as a lobby card, drawn wholly by Write from the shared bonus state.
 * Write picks the ready or waiting look, sets the texts and, while a wait is on, starts a named
 * countdown whose end calls Write again. Selection only switches the shine, and a change of the
 * top popup redraws the card while it is shown.
 */
namespace Vell.Client;

/// <summary>The card of the rewarded video: what the next one gives, or how long it is until then.</summary>
public sealed class VideoWatchItem : LobbyButtonItem
{
    const string TimerName = "VideoWatcherTextTimer_Lobby";
    /// <summary>
    /// Seconds put on top of NextVideoTime: with 60 left, the countdown runs from 63.
    /// </summary>
    const int Grace = 3;

    static readonly ModeLook Ready = new(0xFFB81E38, "", "🍿", Top: "🎬"), Waiting = Ready with { Argb = 0xFF4A4668 };

    readonly Shines _shine = new() { Y = 100, IsVisible = false };
    bool _isSelected;

    public VideoWatchItem(ModernLobbyGroupsVAV list) : base(list)
    {
        containerRect.Children.Add(_shine);
        this.WhileShown(() => PopupView.TopChanged += Write, () => PopupView.TopChanged -= Write);
        this.WhenHidden(() => Client.Timer.StopAndRemove(TimerName));
    }

    static BonusStateResponse Bonus => Values.BonusState;
    /// <summary>
    /// A bonus state that is not ready yet does not count as waiting, so the card keeps the Ready
    /// look until then.
    /// </summary>
    static bool IsWaiting => Bonus is { IsReady: true, VideoRemaining: < 1 };

    public override void PlayNow()
    {
        Viewers.VideoWatcher.Show();
        base.PlayNow();
    }

    protected override void OnSelected()
    {
        base.OnSelected();
        _isSelected = true;
        Write();
    }

    protected override void OnDeselected()
    {
        base.OnDeselected();
        _isSelected = _shine.IsVisible = false;
    }

    protected override void Write()
    {
        Dress(IsWaiting ? Waiting : Ready);
        Title.Text = Bonus.IsReady ? VideoSeries.NextVideo.ToDollars() : Localization.Text("ModernLobby/VidText3", style: Style.ToUpper);
        Motto.Text = Localization.Text("Minigames/VideoMotto");
        _shine.IsVisible = _isSelected && !IsWaiting;
        ShowTimeLeft(null);
        // A hidden card starts no countdown, as WhenHidden has just stopped the one it had.
        if (!IsWaiting || !this.IsShown) return;
        Client.Timer.StartNew(new()
        {
            TimerName = TimerName, TimeLeft = Bonus.NextVideoTime + Grace, StartOnTick = true, destroyCheck = this,
            OnTick = left => ShowTimeLeft(TimeSpan.FromSeconds((long)left).ToString("c")),
            OnEnd = _ => Write(),
        });
    }
}
