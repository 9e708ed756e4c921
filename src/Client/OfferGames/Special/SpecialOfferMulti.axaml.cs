/*
 * Sells one Multi product as a row of packets that share a single buy chip. SetOffer finds the
 * product, rebuilds the cards from the purchase counter and slides the chip to the current card;
 * it runs on show, after a purchase and when the bonuses are renewed. Show begins the offer only
 * if SetOffer succeeds, and otherwise gives up under the same closing event.
 */
namespace Vell.Client;

/// <summary>A ladder of five packets at one price: each purchase leads to a richer one, and after the fifth it begins again.</summary>
public sealed partial class SpecialOfferMulti : OfferPage
{
    const string ClosedEvent = "MultiPageClosed";

    /// <summary>
    /// The x of each card and of the chip below it, by packet; it needs an entry for every packet.
    /// </summary>
    static readonly double[] BuyPosition = [-704, -357, -11, 335, 713];

    public SpecialOfferMulti()
    {
        InitializeComponent();
        this.WhenPurchased(_ => SetOffer());
        Bonuses.WhenRenewed(this, () => SetOffer());
    }

    public void Show(bool isUserCall)
    {
        if (SetOffer()) Begin(ProductType.Multi, isUserCall ? "MultiButtonClick" : "SpecialOfferMultiPageAutoView", ClosedEvent);
        else GiveUp(ClosedEvent);
    }

    /// <summary>False when there is nothing to sell.</summary>
    bool SetOffer()
    {
        if (Use.SegmentProduct(ProductType.Multi) is not [var product, ..]) return false;
        // The remainder restarts the ladder: 7 purchases over five packets give 2, the third card.
        var current = Values.BonusState.PurchaseMultiSpecial % OfferRules.MultiPackets;
        Packets.DestroyChildren();
        for (var packet = 0; packet < OfferRules.MultiPackets; packet++) AddPacket(product, packet, current);
        BuyChip.product = product;
        BuyChip.MoveXTo(BuyPosition.Ratio(current), 0.3);
        return true;
    }

    void AddPacket(Product product, int packet, int current)
    {
        var isLegend = packet == OfferRules.MultiPackets - 1;
        var total = product.GetValues(isVl: true).FinalValue;
        var extras = Use.GetSideProducts(product.Id, packet);
        extras.Chip = OfferRules.MultiChips(Ratios, total, packet);
        extras.VipPoint = product.VipPoint;

        var height = 560 + 28 * packet;
        // Centre less half the height is -360 for every card, so they share one edge: the fifth is
        // 672 high and centred at -24.
        var card = Packets.Add(new PacketCard { Width = isLegend ? 384 : 330, Height = height }, new(BuyPosition[packet], height / 2 - 360));
        card.Show(null, packet + 1, packet == current ? $"<s>{total.ToShortDollars()}</s>" : $"×{Ratios.SOMulti.ElementAtOrDefault(packet)}", extras.Chip);
        card.Amount.Format = "0.#"; // all five alike
        card.ShowExtras(extras);
        card.ShowMark(packet < current ? "✅" : packet > current ? "🔒" : Localization.Text("OfferGames/Multi/Now"));
        card.Ground.IsBest = isLegend || packet == current;
        if (packet < current) card.Opacity = 0.5;
    }
}
