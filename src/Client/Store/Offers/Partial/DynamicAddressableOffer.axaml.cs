/*
 * Shows the first products of an offer as cards on the shared stage, beside the player's picture.
 * Initialize discards the former cards and makes new ones from the reply, and
 * DynamicAddressableOfferPacket draws and sells each.
 */
namespace Vell.Client;

/// <summary>Up to three packets side by side, picked for the player whose face it shows.</summary>
[ScreenAddress(OfferScreens.Packets)]
public sealed partial class DynamicAddressableOffer : DynamicPartialOffer
{
    const int MostPackets = 3;

    public DynamicAddressableOffer() => InitializeComponent();

    public override void Initialize(DynamicOfferResponse response, OfferScheduleResult offerScheduleResult, bool purchaseSuccess)
    {
        Stage.Dress(offerScheduleResult);
        upc.UserId = Values.MyInfo.UserId;
        Use.Download(Face, Values.MyInfo.PictureUrl);

        // OfType drops each position for which there are no goods, so there may be fewer cards
        // than ProductCount.
        var all = Enumerable.Range(0, Math.Clamp(response.ProductCount, 0, MostPackets))
            .Select(index => OfferGoods.At(response, index)).OfType<OfferGoods>().ToList();
        Packets.DestroyChildren();
        foreach (var goods in all)
        {
            // One grade is lost for each dearer product: prices of 5, 10 and 20 get the top grade
            // less 2, less 1 and less 0. Equal prices share a grade.
            var grade = ProductArt.TopGrade - all.Count(other => other.Product.Price > goods.Product.Price);
            Packets.Add(new DynamicAddressableOfferPacket()).Set(goods, offerScheduleResult, grade, response.IsSegmented);
        }
    }
}
