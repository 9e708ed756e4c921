/*
 * Works out what a packet is worth from its side products and fills the inherited card with the
 * headline win, the extras granted at once, the buy key and a mark. The order of calls matters,
 * since ShowExtras empties the extras and sets its own info panel, both of which are adjusted
 * afterwards.
 */
namespace Vell.Client;

/// <summary>The card of a packet that buys a round of picks.</summary>
public sealed class RandomRewardOfferPacket : PacketCard
{
    /// <param name="bought">The id of the packet that is being played; none while they are on sale.</param>
    public void SetPacket(DynamicOfferResponse offer, int packetIndex, OfferScheduleResult schedule, string? bought)
    {
        var packet = offer.Products[packetIndex];
        var product = Use.FindProduct(packet.Id);
        var turns = Reward.Of(Sides(packet.SideProducts)).ChipBoxTurns;
        var atOnce = Reward.Of(Sides(packet.SideProducts.Where(side => side.ProcessType == SideProductProcessType.BuyPurchase)));
        // Chips that can turn up in a box, unlike the BuyPurchase sides above, which are listed as
        // extras.
        var chances = packet.SideProducts.Where(side => side is { ProcessType: SideProductProcessType.OfferIn, Type: SideProductType.Chip });
        var multiplier = Use.Cast<double>(packet.SideProducts.FindLast(side => side.Type == SideProductType.Multiplier)?.Model);
        var chipBase = offer.IsPurchaseInAddBaseValue ? product?.GetValues(offer.IsVipAndLeagueMultiplier, multiplier).FinalValue ?? 0 : 0;

        // DefaultIfEmpty gives 0 for a packet without chip prizes, where Max alone would throw.
        var maxChip = chances.Select(side => Use.Cast<long>(side.Model)).DefaultIfEmpty().Max();
        var factors = packet.SideProducts.Where(side => side.Type == SideProductType.Factor).Sum(side => Use.Cast<int>(side.Model));
        // The best chip prize times the sum of all factors, plus the base chips, which count twice
        // when the packet grants turns. With a best prize of 1,000, factors 2 and 3, a base of 400
        // and some turns: 1,000 × 5 + 400 × 2 = 5,800.
        var winupTo = maxChip * factors + chipBase * (turns > 0 ? 2 : 1);
        // The price is rounded up before it is multiplied: 4.99 gives 500 points.
        var vipPoint = (int)MathF.Ceiling((float)packet.Price) * 100;

        Show(product, packetIndex + 1, Localization.Text("OfferGames/WinUpTo"), winupTo);
        ShowExtras((atOnce with { VipPoints = vipPoint, ChipBoxTurns = turns }).ToModel(), eventId: schedule.EventId);
        // Must follow ShowExtras, which clears this panel first.
        if (chipBase > 0) Extras.Children.Insert(0, BenefitView.Small(Benefit.Chips(chipBase), ExtraSide));
        BuyKey.Sell(product, schedule);
        ShowMark(bought == packet.Id ? Localization.Text("OfferGames/Pick/Pick") : bought is not null || packet.IsLocked ? "🔒" : null);
        // Replaces the panel that ShowExtras has just set, so that the info key lists the prizes
        // in the boxes too.
        OpenInfoPanel = () => Viewers.PacketBenefits.Show(
            new() { VipPoint = vipPoint }, chipBase, PacketBenefits.RowsOf(packet.SideProducts, chipBase), isChipBlast: true, schedule);

        static IEnumerable<SideProduct> Sides(IEnumerable<SideProductResponse> sides) =>
            sides.Select(side => new SideProduct { Type = side.Type, Model = side.Model });
    }
}
