namespace Vell.Client;

/// <summary>Shows the next video of the series and claims its reward, or tells how long it is to the next.</summary>
public sealed partial class SeriesKey : UserControl
{
    public SeriesKey()
    {
        InitializeComponent();
        WatchButton.Watched += GetCollect;
        VideoSeries.Follow(this, Set);
        this.WhileShown(() => Clock.Every(1, SetAdsClickable, realTime: true));
    }

    /// <summary>The series has moved on, or has to be read anew.</summary>
    public event Action? Changed;

    /// <summary>A video has been paid for, and its reward is about to fly.</summary>
    public event Action<Reward>? Paid;

    void Set()
    {
        SetAdsClickable();
        Changed?.Invoke();
    }

    void SetAdsClickable()
    {
        var state = Values.BonusState;
        WatchButton.IsVisible = state.VideoRemaining > 0;
        WaitButton.IsVisible = !WatchButton.IsVisible;
        TxtTimer.Text = $"{TimeSpan.FromSeconds(state.NextVideoTime)}";
    }

    void GetCollect(AdInfo video) => WatchButton.Send<BonusResponse>((reply, failed) => Api.Bonus.Video(video, reply, failed), reply =>
    {
        var won = VideoSeries.Book(reply);
        if (won is null) Bonuses.TellRefused();
        if (this.IsGone) return;
        Set();
        if (won is null) return;

        Paid?.Invoke(won);
        RewardShow.Play(won with { AlbumPacks = [] }, this, () =>
        {
            if (won.Gold > 0) new LuckyBonusWonPage().Show(won);
        });
    });
}
