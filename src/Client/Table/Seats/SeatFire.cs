/*
 * Adds one hidden SeatFlames per phase when built; Burn then only switches which of them is
 * visible and fades the whole control, which destroys itself when the fade ends.
 */
namespace Vell.Client;

/// <summary>Fire round a seat's disc: a few painted flames, shown one after the other in a loop.</summary>
sealed class SeatFire : Anchored
{
    const double LoopSeconds = 0.7, FadeSeconds = 0.7;

    readonly SeatFlames[] _flames;

    public SeatFire(Color colour)
    {
        IsHitTestVisible = false;
        _flames = [.. Enumerable.Range(0, SeatFlames.Phases).Select(phase => this.Add(new SeatFlames(colour, phase) { IsVisible = false }))];
        foreach (var flames in _flames) Painting.Prepare(flames);
    }

    public Tween Burn(double seconds)
    {
        // At 2.2 seconds the value runs to about 31.4, so the ten phases go round just over three
        // times, 0.07 seconds each.
        Tween.Value(0, seconds / LoopSeconds * SeatFlames.Phases, seconds, Show).Ease(Ease.Linear).On(this);
        return this.FadeTo(0, FadeSeconds).Delay(seconds - FadeSeconds).Ease(Ease.Linear).OnComplete(this.Destroy);
    }

    void Show(double step)
    {
        foreach (var (phase, flames) in _flames.Index()) flames.IsVisible = phase == (int)step % SeatFlames.Phases;
    }
}
