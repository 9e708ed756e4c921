namespace Vell.Client;

/// <summary>The glitter on the lottery's button: on for five to nine seconds, off for half a second.</summary>
public sealed class LotteryLobyButton : View
{
    const double Pause = 0.5;

    readonly ParticleView _lotteryParticle = ParticlePresets.Sparkles(72, 72);
    Job? _blink;

    public LotteryLobyButton() => (Content, _lotteryParticle.Step) = (_lotteryParticle, 1 / 12.0);

    protected override void OnShown() => ShowParticle(true, Pause);

    protected override void OnHidden() => _blink?.Cancel();

    void ShowParticle(bool show, double seconds)
    {
        _lotteryParticle.IsVisible = show;
        _blink = this.After(seconds, () => ShowParticle(!show, show ? Pause : Random.Shared.Next(5, 10)), realTime: true);
    }
}
