namespace Vell.Client;

/// <summary>The key at which every purchase begins.</summary>
public class StoreBuyChipButton : Button
{
    /// <summary>Without one the key is off.</summary>
    public Product? product
    {
        get;
        set
        {
            field = value;
            IsEnabled = value is not null;
            if (ShowsPrice) Content = value?.LocalizedPriceText ?? "-";
        }
    }

    public string? offerId { get; set; }
    public string? offerScheduleId { get; set; }

    /// <summary>Who gets the chips of a gift.</summary>
    public string? toUserId { get; set; }

    /// <summary>False leaves the content alone.</summary>
    public bool ShowsPrice { get; set; } = true;

    protected override Type StyleKeyOverride => typeof(Button);

    public void Sell(Product? sold, OfferScheduleResult? offer = null)
    {
        product = sold;
        offerId = offer?.OfferId;
        offerScheduleId = offer?.ScheduleId;
    }

    public void OnClickLogic()
    {
        if (product is null) Logger.Note("Product NULL");
        else Purchaser.Instance.Buy(product, new(offerId, offerScheduleId, toUserId));
    }

    protected override void OnClick()
    {
        base.OnClick();
        OnClickLogic();
    }
}
