/*
 * Redraws the tile from VideoSeries whenever its key reports a change, and sends analytics events
 * for clicks and paid videos.
 */
namespace Vell.Client;

/// <summary>The store's tile of chips for a video.</summary>
public sealed partial class Store_Video : UserControl
{
    public Store_Video()
    {
        InitializeComponent();
        Key.Changed += Set;
        Key.WatchButton.Click += (_, _) => AnalyticsEvents.EventSend("VAdClicked");
        Key.Paid += won =>
        {
            // Gold in the reward marks the series prize here; such a claim sends both events.
            if (won.Gold > 0) AnalyticsEvents.EventSend("VideoSeriesReward20");
            AnalyticsEvents.EventSend("VAdWatched");
        };
    }

    void Set()
    {
        // Kept in a local because Prize works out a new reward at each reading.
        var prize = VideoSeries.Prize;
        Amount.Amount = VideoSeries.OneVideo;
        StreakCount.Text = $"{VideoSeries.Watched}/{RewardRules.VideoSeriesLength}";
        Progress.Value = Use.ToShare(VideoSeries.Watched, RewardRules.VideoSeriesLength);
        Rewards.Text = $"{prize.Chips.ToShortDollars()}  <sprite name=gold>{prize.Gold}  <sprite name=vip>{prize.VipPoints.ToChipKMB()}";
        _sideAlbumPack.Set(prize.AlbumPacks.FirstOrDefault());
    }
}
