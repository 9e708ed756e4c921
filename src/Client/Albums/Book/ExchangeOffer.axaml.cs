/*
 * Shows what one exchange pays and costs, and lets its key be pressed only when the spare stars
 * cover the price. The click itself is handled by DuplicateCenter.
 */
namespace Vell.Client;

/// <summary>One of the three things that spare stars buy.</summary>
public sealed partial class ExchangeOffer : Surface
{
    public ExchangeOffer() => InitializeComponent();

    /// <summary>
    /// Styles are looked up by this type, so those written for Surface apply here too.
    /// </summary>
    protected override Type StyleKeyOverride => typeof(Surface);

    public void Set(string productId, int price, int spare)
    {
        var offer = Use.GetSideProducts(productId, -1, null, isSegment: true);
        Classes.Set("best", spare >= price);
        ExchangeKey.IsEnabled = spare >= price;
        PriceText.Text = $"{price}";
        Saved.Value = Use.ToShare(spare, price);
        RewardText.Amount = Chips.Amount = AlbumRules.ExchangeReward(offer.Chip, Values.MyInfo.Benefit());
        PackText.Set(offer.AlbumPack);
        Pack.IsVisible = PackText.IsVisible;
        if (Use.ReturnPackModel(offer.AlbumPack) is { } pack) Pack.Show(pack);
        // Set runs again whenever the album changes, so old rows must go first.
        Extras.DestroyChildren();
        if (offer.Gold > 0) Extras.Add(BenefitView.Row(Benefit.Gold(offer.Gold), 40));
        if (offer.FreeSpin > 0) Extras.Add(BenefitView.Row(Benefit.FreeSpins(offer.FreeSpin), 40));
    }
}
