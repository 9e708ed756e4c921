/*
 * Pops up a multiplier, such as "x5" for 5, over sparkles as soon as it is constructed; Leave
 * stops that tween, swells and shrinks the text, then destroys the whole object.
 */
namespace Vell.Client;

/// <summary>"x5" beside a seat whose win is multiplied.</summary>
sealed class PayRatio : Anchored
{
    public PayRatio(int multiplier)
    {
        this.Add(ParticlePresets.Sparkles(110, 70));
        this.Add(new TextBlock { Classes = { "display" }, FontSize = 52, Text = $"x{multiplier}", [Scaled.AsBitmapProperty] = true, Padding = new(12) });
        Use.BumpAnim(this, 0, 1, 0.5);
    }

    public void Leave()
    {
        this.KillTweens();
        this.Sequence().Append(this.ScaleTo(1.5, 0.1).Ease(Ease.Linear)).Append(this.ScaleTo(0, 0.1).Ease(Ease.Linear)).Call(this.Destroy);
    }
}
