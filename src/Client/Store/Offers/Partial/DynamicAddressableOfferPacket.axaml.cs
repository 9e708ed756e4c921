/*
 * Draws one card of a packet offer, with its art, chips, worth, extras and buying key. Set is
 * called once on a new card: it appends to Extras, adds a class to the key and subscribes to Info,
 * and takes none of this back. A press on Info opens the list of benefits for the same goods.
 */
namespace Vell.Client;

public sealed partial class DynamicAddressableOfferPacket : UserControl
{
    public DynamicAddressableOfferPacket() => InitializeComponent();

    /// <param name="isSegmented">A locked packet is then one for other players, not one that has been bought.</param>
    public void Set(OfferGoods goods, OfferScheduleResult offer, int grade, bool isSegmented)
    {
        Ground.Colour = ProductArt.ColourOf(grade);
        // The caller gives the top grade to the dearest packet, so that one gets the best ground
        // and, further down, the gold key.
        Ground.IsBest = grade == ProductArt.TopGrade;
        Art.Show(goods.Product, grade);
        // Points need both an event and an amount above zero; otherwise the product's art stays in
        // sight.
        if (offer.EventId is { } eventId && goods.EventPoints > 0) ShowPoints(eventId, goods.EventPoints);

        chip.Amount = goods.Chips.FinalValue;
        discounted.Text = $"<s>{goods.Chips.BaseValue.ToDollars()}</s>";
        discountAmount.Label.Text = goods.BonusText;
        discountPriceAmount.Text = Localization.Text("Offers/Worth", ("price", OfferGoods.WorthOf(goods.Product)));
        foreach (var extra in goods.Extras(offer.EventId)) Extras.Add(BenefitView.Small(extra, 60));

        buyButton.Sell(goods.Product, offer);
        buyButton.Classes.Add(Ground.IsBest ? "gold" : "go");
        enable.IsVisible = !goods.Listed.IsLocked;
        disable.IsVisible = goods.Listed.IsLocked;
        Mark.Of = isSegmented ? "🔒" : "✅";
        Why.TranslationName = isSegmented ? "Offers/Locked" : "Offers/Purchased";

        Info.Click += (_, _) => OpenPacketBenefits(goods, offer);
    }

    /// <summary>In an event's own offer they are the main thing.</summary>
    void ShowPoints(string eventId, long points)
    {
        // Made transparent rather than invisible, so the art keeps its place in the layout.
        Art.Opacity = 0;
        Points.IsVisible = true;
        PointPicture.Of = RunningEvents.PointPicture(eventId);
        PointAmount.Amount = points;
    }

    static void OpenPacketBenefits(OfferGoods goods, OfferScheduleResult offer)
    {
        var summary = new SideProductModel { Chip = goods.Chips.FinalValue, VipPoint = (int)goods.VipPoints };
        Viewers.PacketBenefits.Show(summary, 0, PacketBenefits.RowsOf(goods.Listed.SideProducts, summary.Chip), offer: offer);
    }
}
