/*
 * Shows how far the player is in a repeating series of paid videos and what waits at its end. The
 * embedded Key drives it: its Changed event redraws the page through Set, and its Paid event
 * announces the chips. Show merely opens the page, so the first drawing also hangs on Changed.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>The video series: what one video pays, the way to the last of the series, and its prize.</summary>
public sealed partial class VideoWatcher : PopupView
{
    const int Steps = 10;

    public VideoWatcher()
    {
        InitializeComponent();
        Key.WatchButton.Classes.Add("big");
        Key.WaitButton.Classes.Add("big");
        Key.Changed += Set;
        Key.Paid += won =>
        {
            // A payout with gold in it gets no chip notice here.
            if (won.Gold == 0) HolidayBonus.Set(won.Chips, stay: 1.5);
        };
        PrizeTitle.With(("count", RewardRules.VideoSeriesLength));
        Closed += () => AnalyticsEvents.EventSend("VideoSeriesPageClosed");
    }

    public void Show()
    {
        Open();
        AnalyticsEvents.EventSend("VideoSeriesPageView");
    }

    void Set()
    {
        var prize = VideoSeries.Prize;
        Amount.Amount = VideoSeries.OneVideo;
        Advice.TranslationName = Values.MyInfo.Boost.IsActive(BoostType.Video) ? "Video/AdviceBoosted" : "Video/Advice";
        ChipReward.Amount = prize.Chips;
        GoldReward.ShowIfAny(prize.Gold);
        VipReward.ShowIfAny(prize.VipPoints);
        Pack.Set(prize.AlbumPacks.FirstOrDefault());

        // The remainder starts the series anew once it is complete. The strip shows one block of
        // ten: with 23 watched in a longer series, next is 3, three steps are ticked, the fourth
        // reads 24 and the bar stands at 3/9.
        var watched = VideoSeries.Watched % RewardRules.VideoSeriesLength;
        var next = watched % Steps;
        Filler.To(RangeBase.ValueProperty, next / (Steps - 1.0), 0.3);
        Selecter.DestroyChildren();
        for (var step = 0; step < Steps; step++)
        {
            var number = watched - next + step + 1;
            object face = step < next ? new Icon { Of = "check-bold" }
                : number == RewardRules.VideoSeriesLength ? new Picture { Of = "🎁", Width = 48, Height = 48 } : $"{number}";
            var marker = Selecter.Add(new HeaderedContentControl { Classes = { "step" }, Content = face });
            marker.Classes.Set("done", step < next);
            marker.Classes.Set("now", step == next);
        }
    }
}
