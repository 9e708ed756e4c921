/*
 * Lets the player claim the day that is due and counts the win up line by line. GetDailyBonus
 * sends the claim; Response moves the calendar on, books the win and, if the page is still shown,
 * hands it to ShowResult. The win is held back from the counters until CollectNow, and a watched
 * video adds a second one through ShowDouble. While ResultKeys is visible the page is in its
 * result state, and Refresh redraws only the grid.
 */
namespace Vell.Client;

/// <summary>The calendar of thirty days, and beside it the day that is due or comes next, where its claim is counted up.</summary>
public sealed partial class DailyCenter : RewardTab
{
    const double CountSeconds = 1.1, FirstCount = 0.3;
    const int Day = 86_400;

    Sequence? _counting;

    public DailyCenter()
    {
        InitializeComponent();
        for (var day = 0; day < RewardRules.CalendarDays; day++)
        {
            // The handlers share the loop's own variable, which ends at CalendarDays, so each
            // needs a copy.
            var level = day;
            Days.Add(new DailyRewardItem()).Tapped += (_, _) =>
            {
                // ClaimButton is hidden while a result is shown, so a tap on a cell cannot claim
                // then.
                if (DailyBonus.LevelBonus(level).IsCollectable && ClaimButton.IsVisible) GetDailyBonus();
            };
        }
        ClaimButton.Click += (_, _) => GetDailyBonus();
        CollectButton.Click += (_, _) => CollectNow();
        WatchButton.Doubled += ShowDouble;
        this.WhileShown(() => VellEventHandler.OnNextDailyTick += NextDaily, () => VellEventHandler.OnNextDailyTick -= NextDaily);
        this.WhileShown(() => VellEventHandler.OnDailyReady += Refresh, () => VellEventHandler.OnDailyReady -= Refresh);
        this.WhenHidden(() => _counting?.Kill());
        ScheduleNotification.Add(Day, NotificationType.DailyBonus, repeat: true);
    }

    public void GetDailyBonus() => ClaimButton.Send<BonusResponse>((reply, failed) => Api.Bonus.Daily(reply, failed), Response);

    protected override void Reset()
    {
        ResultKeys.IsVisible = VideoBonus.IsVisible = false;
        Refresh();
    }

    protected override void Refresh()
    {
        foreach (var (day, cell) in Days.Children.Cast<DailyRewardItem>().Index()) cell.Set(DailyBonus.LevelBonus(day));
        if (ResultKeys.IsVisible) return;

        var next = DailyBonus.Next;
        ShowDay(next);
        ClaimButton.IsVisible = next.IsCollectable;
        Waiting.IsVisible = !next.IsCollectable;
        NextDaily(State.Daily);
    }

    /// <summary>
    /// The format leaves out days, so a full 86,400 seconds would read 00:00:00. The limit makes it
    /// 23:59:59.
    /// </summary>
    void NextDaily(float left) => TimeLeft.Text = $"{TimeSpan.FromSeconds(Math.Min((long)left, Day - 1)):hh':'mm':'ss}";

    void ShowDay(DailyBonus day)
    {
        DayName.Text = day.Name;
        Total.Amount = day.Chip;
        Base.Amount = day.Earnings.Reward;
        Vip.ShowIfAny(day.Earnings.VipBonus);
        Vip.ShowRatio(day.Earnings.Ratios.Vip);
        League.ShowIfAny(day.Earnings.LeagueBonus);
        League.ShowRatio(day.Earnings.Ratios.League);
        Gold.ShowIfAny(day.Gold);
        Tickets.ShowIfAny(day.Ticket);
    }

    internal void Response(BonusResponse reply)
    {
        var isPaid = reply.Success == 1;
        // NextVideoTime has two meanings: in a refusal it is the wait in seconds, in a paid reply
        // the calendar's current day, kept within 0 to 29.
        State.Daily = isPaid ? reply.NextEligibleTime : reply.NextVideoTime;
        if (isPaid) State.DailyCurrent = Math.Clamp(reply.NextVideoTime, 0, RewardRules.CalendarDays - 1);
        // Restarts the countdown from the wait just stored.
        VellEventHandler.NextDaily();
        if (!isPaid)
        {
            Bonuses.TellRefused();
            Bonuses.CheckBadges();
            if (this.IsShown) Reset();
            return;
        }

        var won = Bonuses.BookEarnings(reply);
        VideoDouble.Set(PlayerRequestType.DailyVideo, won.Chips);
        if (HoldBack(won)) ShowResult(new(State.DailyCurrent, reply.Earnings ?? new(), reply.Gold, reply.Ticket));
    }

    void ShowResult(DailyBonus day)
    {
        ShowDay(day);
        ClaimButton.IsVisible = Waiting.IsVisible = false;
        ResultKeys.IsVisible = true;
        WatchButton.Offer(PlayerRequestType.DailyVideo);
        // Comes after ResultKeys is made visible, or the next day would replace the one just won.
        Refresh();

        // ShowDay has chosen the visible lines by their amounts; now they start from 0 for the
        // count.
        Total.Amount = Base.Amount = Vip.Amount = League.Amount = 0;
        Treasure.PunchScale(0.12, 0.6, vibrato: 5);
        Audio.PlayOneShot(Audio._audio.LuckyRewardOpen);
        _counting = this.Sequence().Wait(FirstCount);
        Increment(Base, day.Earnings.Reward, "chip_stack");
        Increment(Vip, day.Earnings.VipBonus, "coins_short");
        Increment(League, day.Earnings.LeagueBonus, "coins_short");
        _counting.Call(() => Audio.PlayOneShot(Audio.Clip("win_small")));
    }

    void ShowDouble(Reward won)
    {
        // Finishes the first count, so that the video's chips are added to a full total.
        _counting?.Complete();
        if (!ResultKeys.IsVisible || !HoldBack(won)) return;
        VideoBonus.IsVisible = true;
        VideoBonus.Amount = 0;
        _counting = this.Sequence();
        Increment(VideoBonus, won.Chips, "coins_short");
    }

    /// <summary>The total grows with each line.</summary>
    void Increment(PrizeLine line, long chips, string sound)
    {
        // A hidden line has nothing to count and takes no time.
        if (!line.IsVisible) return;
        _counting!.Call(() => Audio.PlayOneShot(Audio.Clip(chips > 0 ? sound : "pop_down")))
            .Append(Tween.Count(0, chips, chips > 0 ? CountSeconds : FirstCount, step =>
            {
                // Adds only the line's growth: a step from 300 to 450 adds 150. The line's amount
                // must therefore be set after the total.
                Total.Amount += step - line.Amount;
                line.Amount = step;
            }));
    }

    void CollectNow()
    {
        // Jumps to the end without the queued sounds.
        _counting?.Complete(callbacks: false);
        Audio.SfxStop();
        Collect();
    }
}
