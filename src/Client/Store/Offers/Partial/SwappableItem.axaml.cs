/*
 * A card that holds either a pack to buy or a gift to collect. Set tells the two apart by the
 * product's id, fills the card through ShowPack or ShowGift, and then sets the keys, ground, lock
 * and bobbing. The buying key is handed its product, whereas a press on Collect only raises
 * FreeAsked, which SwappableOffer answers. Set is called again on the same card when the row
 * slides, so it has to put back whatever the former product changed.
 */
namespace Vell.Client;

/// <summary>A card of the swappable offer. Its picture bobs while it can be taken.</summary>
public sealed partial class SwappableItem : UserControl
{
    const double BobHeight = 60;
    const int PaidGrade = 4, FreeGrade = 1, LockedGrade = 0;

    public SwappableItem()
    {
        InitializeComponent();
        Collect.Click += (_, _) => FreeAsked?.Invoke();
    }

    public event Action? FreeAsked;

    public string prodId { get; private set; } = "";
    /// <summary>
    /// The id alone decides, and case counts: an id with "free" in it is a gift, any other is for
    /// sale.
    /// </summary>
    public bool IsBuy => !prodId.Contains("free", StringComparison.Ordinal);
    public bool IsLocked { get; private set; }

    /// <param name="goods">None for a product that the store does not have.</param>
    public void Set(DynamicProduct product, OfferGoods? goods, OfferScheduleResult offer, bool isTaken)
    {
        prodId = product.Id;
        IsLocked = product.IsLocked;
        Buy.IsVisible = chipIcon.IsVisible = IsBuy;
        Collect.IsVisible = Gift.IsVisible = !IsBuy;
        // Without goods the comparison with null is false, so the flag stays hidden.
        Bonus.IsVisible = IsBuy && goods?.Multiplier > 0;
        // Undoes what an earlier gift with a card pack may have left, since ShowPack touches
        // neither of the two.
        albumPack.IsVisible = false;
        centerText.IsVisible = true;
        if (IsBuy) ShowPack(goods, offer);
        else ShowGift(product);

        Buy.IsEnabled = !IsLocked && goods is not null;
        Collect.IsEnabled = !IsLocked;
        Ground.Colour = ProductArt.ColourOf(IsLocked ? LockedGrade : IsBuy ? PaidGrade : FreeGrade);
        Ground.IsBest = Ground.HasRays = !IsLocked;
        lockIcon.IsVisible = IsLocked;
        lockIcon.Of = isTaken ? "✅" : "🔒";
        SetNext();
    }

    void ShowPack(OfferGoods? goods, OfferScheduleResult offer)
    {
        Buy.Sell(goods?.Product, offer);
        if (goods is null) return;

        chipIcon.Show(goods.Product, PaidGrade);
        Bonus.Label.Text = goods.BonusText;
        centerText.Text = goods.Chips.FinalValue.ToDollars();
        subText.Text = $"+ {Benefit.VipPoints(goods.VipPoints).Line}";
    }

    void ShowGift(DynamicProduct product)
    {
        var gifts = product.SideProducts.Select(side => Benefit.Of(side.Type, side.Model)).OfType<Benefit>().ToList();
        Gift.Sprite = gifts.FirstOrDefault()?.Sprite ?? "🎁";
        // With cards, the pack takes the middle and the other gifts are listed beneath. Otherwise
        // the first gift is split, its amount in the middle and its word beneath, followed by the
        // full lines of the rest.
        if (gifts.Find(gift => gift.Pack is not null) is { } cards)
        {
            albumPack.Set(cards.Pack);
            gifts.Remove(cards);
            subText.Text = string.Join(" + ", gifts.Select(gift => gift.Line));
        }
        else
        {
            centerText.Text = gifts.FirstOrDefault()?.Amount;
            subText.Text = string.Join(" + ", gifts.Select((gift, index) => index == 0 ? gift.Word : gift.Line));
        }
        // The pack and the text share the middle, so exactly one of them is visible.
        centerText.IsVisible = !albumPack.IsVisible;
    }

    void SetNext()
    {
        // The bobbing runs for ever and would go on beside the new movement, so it is stopped
        // first. A locked card then settles at 0.
        animPivot.KillTweens();
        if (IsLocked) animPivot.MoveYTo(0, 0.3);
        else animPivot.MoveYTo(BobHeight, 1).From(0).Ease(Ease.InOutSine).Forever(Loop.Yoyo);
    }
}
