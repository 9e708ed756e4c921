/*
 * Counts down to the holiday gift and offers it when due. StartCountdown runs one named timer that
 * writes the time left into the bonus state and raises Due at its end, on which the key calls
 * ShowAgain. A claim stores the next wait, restarts the countdown and leaves the show to Unwrap.
 */
namespace Vell.Client;

/// <summary>The lobby's key to the holiday gift, which is there whenever the gift is due.</summary>
public sealed partial class HappyYearBonus : View
{
    const string Countdown = "HappyYearBonus";

    public HappyYearBonus()
    {
        InitializeComponent();
        CollectBtn.Click += (_, _) => Collect();
        Due += ShowAgain;
        this.WhenGone(() => Due -= ShowAgain);
    }

    static event Action? Due;

    public static void StartCountdown()
    {
        var state = Values.BonusState;
        Timer.StopAndRemove(Countdown);
        Timer.StartNew(new()
        {
            TimerName = Countdown,
            TimeLeft = Values.Config.HappyYearBonus ? state.NextSpecialTime : 0,
            OnTick = left => state.NextSpecialTime = (long)left,
            OnEnd = _ => Due?.Invoke(),
        });
    }

    public void ShowAgain()
    {
        var isDue = Values.Config.HappyYearBonus && Values.BonusState is { IsReady: true, NextSpecialTime: < 1 };
        // Tested before IsVisible is set, so the key springs up only when it was hidden.
        if (isDue && !IsVisible) CollectableIn.ScaleTo(1, 0.5).From(0).Ease(Ease.OutBack);
        IsVisible = isDue;
    }

    public void Collect() => new Claim<BonusResponse>(CollectBtn)
    {
        Ask = (reply, failed) => Api.Bonus.HappyYear(reply, failed),
        Take = reply =>
        {
            Values.BonusState.NextSpecialTime = reply.NextEligibleTime;
            StartCountdown();
            return Reward.OfEarnings(reply);
        },
        Reveal = Unwrap,
        Denied = ShowAgain,
    }.Send();

    void Unwrap(BonusResponse reply, Action fly)
    {
        // Locked until the show is over, so the gift cannot be claimed again meanwhile.
        CollectBtn.Lock();
        Audio.PlayOneShot(Audio._audio.LuckyRewardOpen);
        this.Sequence()
            .Append(Gift.ShakeAngle(16, 0.5))
            .Call(() => CollectableIn.Add(ParticlePresets.Flash(), Gift.Position).PlayOnce())
            .Wait(0.5)
            .Call(fly)
            .Call(() => HolidayBonus.Set(reply.Earnings?.GrantedReward ?? 0, stay: 2.5))
            .Append(CollectableIn.ScaleTo(1.1, 0.5)).Wait(0.5).Append(CollectableIn.ScaleTo(0, 0.3))
            .OnComplete(() =>
            {
                // The key has shrunk to 0 and must count as hidden here, or ShowAgain would not
                // spring it back to full size for a gift that is already due.
                IsVisible = false;
                CollectBtn.Unlock();
                ShowAgain();
            });
    }
}
