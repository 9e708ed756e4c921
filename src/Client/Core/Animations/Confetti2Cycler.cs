/*
 * Being shown schedules the first run for the next frame. Each run adds one effect, has it
 * destroyed after a fixed time and books the next run, and hiding cancels whichever run is
 * pending.
 */
namespace Vell.Client;

/// <summary>Fires one of its effects when it is shown, and the next after every pause.</summary>
public class Confetti2Cycler : Anchored
{
    const double EffectSeconds = 5;

    static readonly Color[] Paper = [.. new uint[] { 0xFFFFD24A, 0xFFFF5FB0, 0xFF5FE0FF, 0xFF7BEB62, 0xFFB79BFF, 0xFFFFFFFF }.Select(Color.FromUInt32)];

    Job? _next;
    int _effectIndex;

    public Confetti2Cycler()
    {
        IsHitTestVisible = false;
        this.WhileShown(() => _next = Clock.NextFrame(Cycle), () => _next?.Cancel());
    }

    /// <summary>Each makes an effect that starts by itself; confetti unless set.</summary>
    public IReadOnlyList<Func<Control>> Effects { get; set; } = [() => Cannon(-600, (45, 90)), () => Cannon(600, (90, 135))];
    public double loopMin { get; set; } = 6;
    public double loopMax { get; set; } = 11;

    static ParticleView Cannon(double x, Between direction) => new()
    {
        PlaysWhenShown = true,
        Position = new Point(x, -380),
        Tints = Paper,
        Count = 90,
        Lifetime = (2.5, 4),
        Size = (16, 26),
        Speed = (700, 2200),
        Direction = direction,
        Spin = (-300, 300),
        Gravity = 520,
        Drag = 2,
        Flutter = 20,
    };

    void Cycle()
    {
        // An empty list ends the chain; effects set later wait for the next showing.
        if (Effects.Count == 0) return;
        // The index carries on across showings and wraps, so two effects alternate 0, 1, 0.
        this.Add(Effects[_effectIndex++ % Effects.Count]()).Destroy(EffectSeconds);
        // With the defaults 6 and 11, a draw of 0.5 waits 8.5 seconds, so the previous effect is
        // gone by then.
        _next = this.After(double.Lerp(loopMin, loopMax, Random.Shared.NextDouble()), Cycle);
    }
}
