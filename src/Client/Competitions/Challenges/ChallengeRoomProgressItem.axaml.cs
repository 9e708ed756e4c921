/*
 * Slides a toast in from the left, fills its bar from the old share to the new one, and turns to a
 * second face when the target is reached. Process starts a run and resets what an earlier one left
 * behind, so one toast can serve many updates. MoveUp and FadeAway are tweens of their own,
 * started by the owner while the toast is up.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>The toast of one task that has moved.</summary>
public sealed partial class ChallengeRoomProgressItem : View
{
    const double HiddenX = -540, OpenX = 32, Bottom = 16, Step = 73, Move = 0.5;

    public ChallengeRoomProgressItem() => InitializeComponent();

    /// <summary>Where the bar begins. Without an earlier state it is a guess, so that it moves at all.</summary>
    public static double StartOf(Challenge? old, Challenge c) => old?.Current ?? (c.Target > 20 ? 0.6 * c.Current : Math.Max(0, c.Current - 1));

    /// <param name="completed">When it turns to show that the task is done.</param>
    public void Process(Challenge? old, Challenge c, Action completed)
    {
        // A reused toast may still be fading or climbing, which would fight the new run.
        this.KillTweens();
        IsVisible = true;
        Opacity = 1;
        this.Position = new(HiddenX, Bottom);
        Use.ToChallengeIcon(Icon, (int)c.Type);
        InfoText.Text = c.ShortDescription();
        Value.Show(Use.ToShare(StartOf(old, c), c.Target), $"{c.Current.ToChipKMB()} / {c.Target.ToChipKMB()}");
        ShowFace(isComplete: false);
        Audio.PlayOneShot(Audio._audio.ChallengeProgress);

        var show = this.Sequence().RealTime()
            .Append(this.MoveXTo(OpenX, Move).Ease(Ease.OutCubic))
            .Call(() => Play(ParticlePresets.Flash(), new(-200, 0)))
            .Append(Value.Bar.To(RangeBase.ValueProperty, Use.ToShare(c.Current, c.Target), Move).Delay(0.4));
        // An unfinished task ends here; its sequence still plays the slide and the bar.
        if (c.Current < c.Target) return;

        Prizes.Show(c);
        show.Call(() =>
        {
            ShowFace(isComplete: true);
            Audio.PlayOneShot(Audio._audio.ChallengeComplete);
            completed();
        });
        show.Call(1, () => Play(TicketBurst(), default));
    }

    /// <summary>
    /// Rounds to the nearest step, so a toast caught in mid-move still lands on the grid: at Y 60,
    /// 44 / 73 rounds to 1, and it goes on to 16 + 146 = 162.
    /// </summary>
    public void MoveUp() => this.MoveYTo(Bottom + Step * (1 + Math.Round((this.Y - Bottom) / Step)), Move).Ease(Ease.OutCubic).RealTime();

    public void FadeAway() => this.FadeTo(0, Move).RealTime().OnComplete(() => IsVisible = false);

    static ParticleView TicketBurst() => new()
    {
        Pictures = "ticket", Size = (44, 60), Spin = (-200, 200), Rate = 25, Duration = 0.4,
        Lifetime = 1, Direction = (50, 115), Speed = (400, 900), Drag = 2,
    };

    void ShowFace(bool isComplete)
    {
        ProgressPanel.IsVisible = !isComplete;
        CompletePanel.IsVisible = isComplete;
    }

    void Play(ParticleView particles, Point at) => Effects.Add(particles, at).PlayOnce();
}
