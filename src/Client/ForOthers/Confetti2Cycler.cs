namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>Fires one of its effects when it is shown, and the next after every pause.</summary>
public class Confetti2Cycler : Anchored
{
    const double EffectSeconds = 5;

    Job? _next;
    int _effectIndex;

    public Confetti2Cycler()
    {
        IsHitTestVisible = false;
        this.WhileShown(() => _next = Clock.NextFrame(Cycle), () => _next?.Cancel());
    }

    public IReadOnlyList<Func<ParticleView>> Effects { get; set; } = [ParticlePresets.Confetti, ParticlePresets.Popper];
    public double loopMin { get; set; } = 6;
    public double loopMax { get; set; } = 11;

    void Cycle()
    {
        if (Effects.Count == 0) return;
        var effect = this.Add(Effects[_effectIndex++ % Effects.Count]());
        effect.Play();
        effect.Destroy(EffectSeconds);
        _next = this.After(new Between(loopMin, loopMax).Draw(), Cycle);
    }
}
