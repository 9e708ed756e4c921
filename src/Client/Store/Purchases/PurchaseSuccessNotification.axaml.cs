/*
 * Fills a banner from the server's result and slides it in. Show picks title, icon and the row of
 * benefits, then starts the timer that takes the banner away; a click closes it sooner. Benefits
 * yields its figures lazily in display order and may yield null, which Show filters out.
 */
namespace Vell.Client;

/// <summary>The banner that tells what a purchase has brought.</summary>
public sealed partial class PurchaseSuccessNotification : TopBanner
{
    const double StaySeconds = 7;
    const int MostBoosters = 2;

    public PurchaseSuccessNotification()
    {
        InitializeComponent();
        Whole.Click += (_, _) => Close();
    }

    public void Show(PurchaseSuccess result)
    {
        Audio.PlayOneShot(Audio._audio.Common_PurchaseSuccess);
        // A product missing from the list gives neither title nor icon, so the case is logged and
        // nothing is shown.
        if (Use.FindProduct(result.ProductId) is not { } bought)
        {
            Logger.Log("PurchaseScreen product not found", null, Use.ToJson(result));
            Close();
            return;
        }

        // The result's type can differ from the listed one: a product listed as Slot but booked as
        // Chip gets the "InChips" title.
        header.TranslationName = result.ProductType switch
        {
            ProductType.Free => "Purchase/Collected",
            ProductType.Chip when bought.Type != ProductType.Chip => "Purchase/InChips",
            ProductType.GiftChip => "Purchase/GiftSent",
            _ => "Purchase/Success",
        };
        typeIcon.Sprite = ProductSprites.Of(result.ProductType, result.ProductId);
        // A purchase without an offer clears the image that an earlier offer may have left.
        typeIcon.Source = result.OfferId is null ? null : DynamicOffer.ReturnCacheItem(result.OfferId).SuccessImage;
        Granted.DestroyChildren();
        foreach (var benefit in Benefits(result).OfType<Benefit>()) Granted.Add(BenefitView.Figure(benefit, 52));

        SlideIn();
        typeIcon.ScaleTo(1, 0.5).From(0.4).Ease(Ease.OutBack).Delay(0.2);
        Stage.Add(ParticlePresets.Flash()).PlayOnce();
        if (!IsDueToLeave) LeaveAfter(StaySeconds);
    }

    public void Close() => SlideOut();

    static IEnumerable<Benefit?> Benefits(PurchaseSuccess result)
    {
        // Their chips are still to be shown by a spin.
        var hideChipEarning = result.ProductType is ProductType.TrioWheel or ProductType.Slot;
        if (result.PurchaseInChip > 0 && !hideChipEarning)
            yield return Benefit.Chips(result.PurchaseInChip) with { Amount = result.PurchaseInChip.ToShortDollars("0.00") };
        if (result.PurchaseInGold > 0) yield return Benefit.Gold(result.PurchaseInGold);
        if (result.EarningVipPoint > 0) yield return Benefit.VipPoints(result.EarningVipPoint);
        if (result.EventPoint > 0)
            yield return Benefit.EventPoints(result.EventPoint, result.EventId, DynamicOffer.ReturnCacheItem(result.OfferId ?? "").EventIcon);
        if (result.Turn > 0) yield return Benefit.ChipBox(result.Turn);
        // Boosters beyond the second are left out: of five granted, two are shown.
        foreach (var booster in result.Booster.Take(MostBoosters)) yield return Benefit.Boost(booster);
        yield return Benefit.AlbumPack(result.AlbumPack);
    }
}
