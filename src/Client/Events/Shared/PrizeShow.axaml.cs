/*
 * Pops a picture and its amount up over a game, holds them, then shrinks them away or flies the
 * picture to a control, and hides itself. Play clears what the last show left behind and returns
 * one sequence for the whole run, so callers can chain their next step behind the hiding.
 * ThrowCoins joins in for a factor above 1.
 */
namespace Vell.Client;

/// <summary>A prize that pops up over a game with its amount, stays, and leaves.</summary>
public sealed partial class PrizeShow : Anchored
{
    public const double Pop = 0.3;

    const double Flight = 0.55;

    public PrizeShow()
    {
        InitializeComponent();
        Shade.Colour = Palette.Color("Veil").ToUInt32();
    }

    /// <param name="factor">What it was multiplied by; shown from 2 up.</param>
    public Sequence Play(string sprite, string amount, double stay, Control? flyTo = null, int factor = 1)
    {
        IsVisible = true;
        Item.Sprite = sprite;
        Item.Position = default;
        AmountLabel.Text = amount;
        Label.IsVisible = amount != "";
        FactorText.Text = $"×{factor}";
        FactorItem.IsVisible = factor > 1;
        FactorItem.Scale = 0;
        this.Add(ParticlePresets.Flash()).PlayOnce();

        var show = this.Sequence()
            .Append(Item.ScaleTo(1, Pop).From(0).Ease(Ease.OutBack))
            .Join(Label.ScaleTo(1, Pop).From(0).Ease(Ease.OutBack))
            .Join(Light.FadeTo(1, Pop).From(0));
        if (factor > 1) show.Append(FactorItem.ScaleTo(1, Pop).Ease(Ease.OutBack)).Call(ThrowCoins).Wait(1);
        // Leaving starts at Pop plus stay, 1.3 seconds in for a stay of 1; a factor above 1 puts
        // another 1.3 in front of it.
        show.Wait(stay).Append(Label.ScaleTo(0, Pop)).Join(FactorItem.ScaleTo(0, Pop)).Join(Light.FadeTo(0, Pop));
        if (flyTo is null) show.Join(Item.ScaleTo(0, Pop));
        else show.Join(Item.MoveTo(flyTo, Flight).Ease(Ease.InOutQuad)).Join(Item.ScaleTo(0.3, Flight));
        return show.Call(() => IsVisible = false);
    }

    void ThrowCoins()
    {
        Audio.PlayOneShot(Audio.Clip("coin_shower"));
        this.Add(ParticlePresets.Fountain("redChip 🪙")).PlayOnce();
    }
}
