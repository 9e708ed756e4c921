namespace Vell.Client;

/// <summary>The glitter on the lottery's button: on for five to nine seconds, off for half a second.</summary>
public sealed class LotteryLobyButton : View
{
    const double Pause = 0.5;

    /// <summary>Slow stars that change four times a second: they never end, and each change has the window drawn.</summary>
    readonly ParticleView _lotteryParticle = ParticlePresets.Sparkles(72, 72);
    Job? _blink;

    public LotteryLobyButton()
    {
        Content = _lotteryParticle;
        (_lotteryParticle.Step, _lotteryParticle.Lifetime) = (0.25, (1.5, 3));
        (_lotteryParticle.Count, _lotteryParticle.Rate) = (2, 2);
    }

    protected override void OnShown() => ShowParticle(true, Pause);

    protected override void OnHidden() => _blink?.Cancel();

    void ShowParticle(bool show, double seconds)
    {
        _lotteryParticle.IsVisible = show;
        _blink = this.After(seconds, () => ShowParticle(!show, show ? Pause : Random.Shared.Next(5, 10)), realTime: true);
    }
}
