/*
 * Carries one spin from the key to the payout. BeginSpin sets the wheel whirling while the server
 * is asked; the reply is booked, then Stop brakes the wheel on the given slice and Payout shows a
 * win that the books already hold. The state leaves Ready at the start and returns to it in
 * EndPayout or Fail, which keeps a second spin and a change of mode out in between.
 */
namespace Vell.Client;

// A spin, from the press to the payout.
public sealed partial class LuckyBonusV2
{
    const double WhirlSeconds = 2.5, SpinSeconds = 7, StandSeconds = 0.2, PayoutSeconds = 4, FlyAt = 1;

    public void SpinButton()
    {
        if (!CanSpin) return;
        if (IsGold) SendGoldSpin();
        else if (SpinMode == LuckySpinMode.Mega) SendSpin(SpinType.Mega);
        else if (IsFreeDue) SendSpin(SpinType.Free);
        else WatchVideo();
    }

    void WatchVideo()
    {
        AnalyticsEvents.EventSend("VAdClicked");
        _video.WatchVideo();
    }

    void SendSpin(SpinType type, AdInfo? video = null)
    {
        // A video can end long after its key was pressed, so the state is asked again here.
        if (state != LuckyGameState.Ready) return;
        BeginSpin();
        Api.Bonus.LuckySpin((int)type, video, reply => OnSpin(type, reply), Fail);
    }

    void SendGoldSpin()
    {
        BeginSpin();
        Api.Bonus.GoldenSpin(OnGoldSpin, Fail);
    }

    internal void BeginSpin()
    {
        // The state must leave Ready before the request goes out; the mode stays, so the wheel is
        // not swapped.
        ChangeGameState(LuckyGameState.RequestSent, SpinMode);
        Audio.PlayOneShot(Audio.Clip("swoosh"));
        Wheel.Spinner.Whirl();
        if (IsGold) Fire.Play();
    }

    void OnSpin(SpinType type, BonusResponse reply)
    {
        if (reply.Success != 1)
        {
            Fail();
            return;
        }

        Bonus.LuckyTime = reply.NextEligibleTime;
        Bonus.LuckyVideoCount = reply.VideoCount;
        CircleNotifications.Check(CircleType.LuckyVideoCount);
        LuckyCountdown.Start();
        ScheduleNotification.Add(reply.NextEligibleTime, NotificationType.LuckyBonus, repeat: false);
        // The separate grants are merged into one entry with one spin less: [2, 1] sums to 3 and
        // becomes [2].
        if (type == SpinType.Mega) Bonus.FreeSpin = MegaSpins > 1 ? [MegaSpins - 1] : [];
        if (type == SpinType.Video) AnalyticsEvents.EventSend("VAdWatched");
        // VideoSpinsLeft already counts this video, since the reply's count was stored above.
        if (type == SpinType.Video && VideoSpinsLeft == 0) AnalyticsEvents.EventSend("FreeSpinReward20");

        // The day may have changed since the state was told; what was paid has its share. The slices are printed anew while nobody can read them.
        if (reply.Earnings is { Reward: > 0 and var chips, StreakBonus: { } bonus }
            && Array.FindIndex(Config.Ratios.Lucky, share => (long)(share * chips) == bonus) is >= 0 and var streak)
            Bonus.Streak = streak;
        // Booking goes on even when the page has gone; just the drawing is skipped.
        if (!this.IsGone) ShowWheel();
        // The earnings are booked while the arguments are evaluated, thus before Stop can return
        // early. Only a free spin passes its shares on for the streak page.
        Stop(reply.Index, Bonuses.BookEarnings(reply), type == SpinType.Free ? reply.Earnings : null);
    }

    void OnGoldSpin(GoldenWheel reply)
    {
        Bonus.GoldenSpin = reply;
        // No earnings, or none above zero, count as a failed spin, though the reply's spin state
        // is kept.
        if (reply.Earnings is not { GrantedReward: > 0 and var chips })
        {
            Fail();
            return;
        }
        var won = new Reward { Chips = chips };
        Books.Grant(won);
        Stop(reply.Index, won, null);
    }

    void Fail()
    {
        if (this.IsGone) return;
        Wheel.Spinner.Halt();
        Viewers.ErrorBox.Show(ErrorMessageCode.ServerNotReady);
        // Ready must be set before Renew, because ToggleMode ignores every other state.
        state = LuckyGameState.Ready;
        Renew();
    }

    /// <param name="shares">What the chips consist of, where that is worth a page of its own.</param>
    internal void Stop(int slice, Reward won, Earnings? shares)
    {
        if (this.IsGone) return;
        // The win is in the books already, so the purse holds it back until the prize flies;
        // otherwise the balance would betray the result.
        var hold = Purse.HoldBack(this, won.Chips, won.Gold);
        // Counted from the reply, the wheel starts to brake at 2.5 s, stands at 9.5 s and pays at
        // 9.7 s. The wait for the server comes on top.
        this.Sequence()
            .Call(WhirlSeconds, () =>
            {
                ChangeGameState(LuckyGameState.Spin, SpinMode);
                Wheel.Spinner.StopOn(slice, SpinSeconds);
            })
            .Call(WhirlSeconds + SpinSeconds + StandSeconds, () => Payout(won, shares, hold));
    }

    void Payout(Reward won, Earnings? shares, IDisposable hold)
    {
        ChangeGameState(LuckyGameState.Payout, SpinMode);
        Audio.PlayOneShot(Audio.Clip("win_big"));
        ((Panel)Content!).Add(ParticlePresets.Confetti()).PlayOnce();
        WinAmount.Amount = won.Chips;
        WinPlate.IsVisible = Glow.IsVisible = true;
        WinPlate.Scale = Glow.Opacity = 0;

        this.Sequence()
            .Insert(0, Glow.FadeTo(1, 0.3).Loops(6, Loop.Yoyo).OnComplete(() => Glow.IsVisible = false))
            .Insert(0.3, WinPlate.ScaleTo(1, 0.5).Ease(Ease.OutBack))
            .Call(FlyAt, () =>
            {
                RewardShow.Play(new() { Chips = won.Chips, Gold = won.Gold }, WinPlate);
                // Released as the prize takes off, so that the purse can show it.
                hold.Dispose();
            })
            .Insert(PayoutSeconds - 0.3, WinPlate.ScaleTo(0, 0.3).Ease(Ease.InBack))
            .OnComplete(() => EndPayout(won, shares));
    }

    void EndPayout(Reward won, Earnings? shares)
    {
        WinPlate.IsVisible = false;
        // Gold in the win brings up the prize page instead of the streak page. Without shares the
        // comparison of two nulls is false, and neither opens.
        if (won.Gold > 0) new LuckyBonusWonPage().Show(won);
        else if (shares?.GrantedReward > shares?.Reward) new StreakBonusPageAnim().LuckyBonusCalculate(shares!);
        // The gold wheel stays in place for another spin; otherwise the best mode is chosen
        // afresh.
        ChangeGameState(LuckyGameState.Ready, IsGold ? SpinMode : FirstMode);
    }
}
