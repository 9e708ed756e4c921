/*
 * Builds the light effects behind a seat as child views. Burn and Shine clear the children before
 * adding their own, so one replaces the other and repeated calls do not pile up. Both use Flare
 * for the halo and differ in the particles and rays they add.
 */
namespace Vell.Client;

/// <summary>The light behind a seat: fire for an all-in, gold for a winner. It flares up, then stands still and costs nothing.</summary>
public sealed class SeatAura : Anchored
{
    public SeatAura() => IsHitTestVisible = false;

    public void Burn()
    {
        Hide();
        Flare(Palette.Color("GlowFire"));
        this.Add(new SeatFire(Palette.Color("GlowFire"))).Burn(2.4);
        this.Add(Embers(Palette.Color("GlowFire"))).Play();
    }

    public void Shine()
    {
        Hide();
        var rays = this.Add(new Rays { Width = 360, Height = 360, MayLag = true });
        rays.ScaleTo(1, 0.5).From(0.3);
        rays.TurnBy(-50, 2.5);
        Flare(Palette.Color("GlowGold"));
        var stars = this.Add(ParticlePresets.Flash());
        stars.Speed = (450, 900);
        stars.Play();
        var splash = this.Add(ParticlePresets.Fountain("redChip"));
        splash.Rate = 30;
        splash.Duration = 0.4;
        splash.Size = (28, 40);
        splash.Lifetime = 0.8;
        splash.Direction = (50, 130);
        splash.Speed = (480, 680);
        // Pot.WinPot starts sinking the win into the seat at CountAt and takes 0.4 s, so the
        // splash begins 0.3 s into that, just before the chips are gone.
        splash.After(SeatChips.CountAt + 0.3, splash.Play);
    }

    public void Hide() => this.DestroyChildren();

    internal static ParticleView Embers(Color colour) => new()
    {
        Shape = ParticleShape.Star, Tints = [colour, Palette.Color("InkGold")], Size = (18, 38), EndScale = 0.2, Y = 20,
        Area = new Size(160, 80), Rate = 18, Duration = 1.2, Lifetime = (0.6, 1), Direction = (75, 105), Speed = (80, 170),
    };

    /// <summary>
    /// The Back ease overshoots full size before it settles.
    /// </summary>
    void Flare(Color colour) => this.Add(new SeatHalo(colour)).ScaleTo(1, 0.5).From(0.6).Ease(Ease.Back(4).Out);
}
