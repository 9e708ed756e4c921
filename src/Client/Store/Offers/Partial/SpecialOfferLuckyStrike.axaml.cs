/*
 * Sells the first product of the reply on the shared stage and plays a short entrance. Initialize
 * fills in the chips, extras and card pack and keeps the icon of a booster, if the product grants
 * one. OnShown lets a bolt fall on the prize, and the kept icon decides whether a fountain joins
 * the flash.
 */
namespace Vell.Client;

/// <summary>One pack of chips with a great bonus, beside what it would be without.</summary>
public sealed partial class SpecialOfferLuckyStrike : DynamicPartialOffer
{
    string? _boostIcon;

    public SpecialOfferLuckyStrike() => InitializeComponent();

    public override void Initialize(DynamicOfferResponse response, OfferScheduleResult offerScheduleResult, bool purchaseSuccess)
    {
        Stage.Dress(offerScheduleResult);
        var goods = OfferGoods.At(response, 0);
        // Stands before the null check, so the key is set even when there are no goods.
        Buy.Sell(goods?.Product, offerScheduleResult);
        Extras.DestroyChildren();
        if (goods is null) return;

        chipText.Amount = goods.Chips.FinalValue;
        // The struck-out amount appears only where the final chips exceed the listed value; at
        // equal amounts the text is empty.
        discountedText.Text = chipText.Amount > goods.Listed.Value ? $"<s>{goods.PlainChips.ToDollars()}</s>" : "";
        foreach (var extra in goods.Extras(offerScheduleResult.EventId).Where(extra => extra.Pack is null)) Extras.Add(BenefitView.Small(extra, 88));
        _boostIcon = goods.Listed.SideProducts.Find(side => side.Type == SideProductType.Boost)?.Model is { } boost
            ? Benefit.IconOf(Use.Cast<Booster>(boost)!)
            : null;
        // Card packs are kept out of the row of extras and shown here. Of several, only the last
        // is shown.
        Pack.Set(goods.Extras(offerScheduleResult.EventId).Select(extra => extra.Pack).LastOrDefault(pack => pack is not null));
    }

    protected override void OnShown()
    {
        // The bolt starts from (260, 340) and ends where it already stood; sound, punch and
        // particles wait until it lands.
        Bolt.MoveTo(Bolt.Position, 0.25).From(new Point(260, 340)).Ease(Ease.InQuad).Delay(0.3).OnComplete(() =>
        {
            Audio.PlayOneShot("sparkle_high");
            Prize.PunchScale(0.08, 0.5);
            var scene = (Panel)Prize.Parent!;
            scene.Add(ParticlePresets.Flash(), new(130, 80)).PlayOnce();
            if (_boostIcon is not null) scene.Add(ParticlePresets.Fountain(_boostIcon), new(20, 60)).PlayOnce();
        });
    }
}
