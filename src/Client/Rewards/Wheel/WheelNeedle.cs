/*
 * Animates the pointer of a wheel; the spinner's Ticked event calls Hit for each peg.
 */
namespace Vell.Client;

/// <summary>A needle that flicks, sparks and ticks when a peg hits it.</summary>
public sealed class WheelNeedle : Anchored
{
    const double Flick = 22;

    readonly Needle _needle = new() { Width = 88, Height = 122, Pivot = new(0.5, 0.66) };
    readonly ParticleView _sparks = ParticlePresets.Flash();

    public WheelNeedle()
    {
        IsHitTestVisible = false;
        _sparks.Size = (14, 30);
        _sparks.Speed = (120, 380);
        _sparks.Lifetime = (0.2, 0.4);
        this.Add(_needle);
        this.Add(_sparks, new Point(0, -76));
    }

    public bool HasDiamond { get => _needle.HasDiamond; set => _needle.HasDiamond = value; }

    public void Hit()
    {
        Audio.PlayOneShot(Audio.Clip("wheel_tick"));
        _sparks.Emit(2);
        // Pegs outrun the swing: 12 slices at 620 degrees a second pass every 0.05 s, against 0.22
        // s to settle. The old swing must end first.
        _needle.KillTweens();
        _needle.TurnTo(0, 0.22).From(Flick).Ease(Ease.OutBack);
    }
}
