/*
 * Plays once from its constructor: it adds halo, fire, embers and gem, starts the sound and the
 * sequence, and destroys itself after three seconds, so the caller only has to add it.
 */
namespace Vell.Client;

/// <summary>A VIP sits down in a blaze of his level's colour, under his gem.</summary>
sealed class VipEntrance : Anchored
{
    public VipEntrance(int level)
    {
        var halo = this.Add(new SeatHalo(ColourOf(level)));
        // At 2.2 seconds the fire starts to fade at 1.5, together with the halo below.
        this.Add(new SeatFire(ColourOf(level))).Burn(2.2);
        this.Add(SeatAura.Embers(ColourOf(level))).Play();
        var gem = this.Add(new SpriteView { Width = 72, Height = 72 }, new Point(0, 72));
        // Level 1 takes index 0; levels above the top one share its gem.
        Use.ToGem(gem, Math.Min(level, HouseRules.TopVipLevel) - 1);
        Audio.PlayOneShot(Audio._audio.VipSpecialIcon);
        this.Scale = 0;
        this.Sequence()
            .Append(this.ScaleTo(1, 0.3))
            .Append(this.ScaleTo(1.2, 1.5))
            .Insert(1.5, halo.FadeTo(0, 0.7).Ease(Ease.Linear))
            .Insert(2, this.ScaleTo(0, 0.7)).Join(gem.FadeTo(0, 0.7).Ease(Ease.Linear))
            .Call(3, this.Destroy);
    }

    internal static Color ColourOf(int level) => level switch
    {
        1 => Color.FromRgb(0, 255, 0),
        2 => Color.FromRgb(255, 0, 0),
        3 => Color.FromRgb(0, 0, 255),
        4 => Color.FromRgb(255, 235, 4),
        5 => Colors.Pink,
        6 => Colors.Black,
        _ => Colors.White,
    };
}
