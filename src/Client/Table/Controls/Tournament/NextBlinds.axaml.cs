/*
 * Announces a blind level with a bell and a flash, then counts down to it in text and bar. Show
 * replaces a running countdown, and Clear stops it and hides the view.
 */
namespace Vell.Client;

/// <summary>The next blinds of a tournament, and how long it is until they come.</summary>
public sealed partial class NextBlinds : View
{
    const string Countdown = "NextBlinds";

    public NextBlinds() => InitializeComponent();

    public void Show(BlindProgression level)
    {
        Value.Text = Use.ToChipRange(level.SmallBlind, level.BigBlind);
        Value.KillTweens();
        Value.ScaleTo(1, 0.5).From(0).Ease(Ease.OutElastic);
        flasher.FadeTo(0, 0.3).From(1);
        Audio.PlayOneShot(Audio.Clip("bell"));
        this.FadeIn();
        Timer.StopAndRemove(Countdown);
        Timer.StartNew(new() { TimerName = Countdown, TimeLeft = level.Time, OnTick = Count, destroyCheck = this });
        // Writes the full time at once rather than leaving the last level's figures until the
        // first tick.
        Count(level.Time);

        void Count(float seconds) => (Time.Text, Filler.Value) = (Use.ToMinutesText((long)seconds), Use.ToRatioFill((long)seconds, level.Time));
    }

    public void Clear()
    {
        Timer.StopAndRemove(Countdown);
        IsVisible = false;
    }
}
