/*
 * Sells packets of chips as gifts to the player whose profile is shown. Show lists the gift
 * products by price, and the slider's step is the index into that list, from which OnSliderChange
 * sets the price and the amounts. A press on the buy button stores the receiver in BoughtFor,
 * against which PurchaseSuccess checks the profile on view before it adds the chips and plays the
 * flight.
 */
namespace Vell.Client;

/// <summary>Buys a packet of chips as a gift for the player of the profile.</summary>
public sealed partial class ChipSendSystem : ProfilePanel
{
    const int Flights = 10;
    List<Product> _products = [];
    /// <summary>
    /// The last step that had a product, kept between openings; -1 until there was one.
    /// </summary>
    int _lastSliderIndex = -1;

    public ChipSendSystem()
    {
        InitializeComponent();
        Slider.Moved += OnSliderChange;
        Less.Click += (_, _) => SliderArrow(isLeft: true);
        More.Click += (_, _) => SliderArrow(isLeft: false);
        BuyChipButton.Click += (_, _) => SetUserId();
        this.FollowPurchases(LoadPurchase);
        this.WhenPurchased(ProductType.GiftChip, reply => PurchaseSuccess(reply.Result!.PurchaseInChip));
    }

    public string? ToUserId { get; private set; }

    /// <summary>Whom the purchase that was begun last is for.</summary>
    string? BoughtFor { get; set; }

    public void Show()
    {
        BuyChipButton.toUserId = ToUserId = Shown.UserId;
        Receiver.With(("name", $"<b>{Markup.Isolated(Shown.Username)}</b>"));
        _products = [.. (Values.Products ?? []).Where(product => product.Type == ProductType.GiftChip).OrderBy(product => product.Price)];
        var last = Math.Max(0, _products.Count - 1);
        // With five products and no earlier choice the slider starts at 5 / 2 = 2 of 0 to 4. A
        // remembered 6 is cut to 4, and an empty list gives 0.
        Slider.Reset(last, Math.Min(last, _lastSliderIndex < 0 ? _products.Count / 2 : _lastSliderIndex));
        OnSliderChange();
        LoadPurchase(LoadPurchaseType.CloseLoader);
    }

    public void SliderArrow(bool isLeft) => Slider.Step = Math.Clamp(Slider.Step + (isLeft ? -1 : 1), 0, Slider.Steps);

    void SetUserId() => BuyChipButton.toUserId = BoughtFor = ToUserId;

    void OnSliderChange()
    {
        var product = _products.ElementAtOrDefault((int)Slider.Step);
        if (product is not null) _lastSliderIndex = (int)Slider.Step;
        var chips = product?.GetValues(isVl: false, Use.GetSideProducts(product.Id, isSegment: true).Multiplier).FinalValue ?? 0;
        BuyChipButton.Sell(product);
        ChipText.Amount = chips;
        LeftStack.Amount = chips / 3;
        // The right stack takes what the division drops, so both add up: 100 becomes 33 and 67.
        RightStack.Amount = chips - chips / 3;
        VipText.With(("points", (product?.VipPoint ?? 0).ToGrouped()));
        Gift.PunchScale(0.08, 0.25, vibrato: 4);
    }

    void LoadPurchase(LoadPurchaseType type)
    {
        Loader.IsVisible = type == LoadPurchaseType.ShowLoader;
        // Reads _products, so Show must fill the list before it calls this.
        BuyChipButton.IsEnabled = Slider.IsEnabled = Less.IsEnabled = More.IsEnabled = !Loader.IsVisible && _products.Count > 0;
    }

    void PurchaseSuccess(long chipAmount)
    {
        var receiver = Shown;
        if (receiver.UserId != BoughtFor) return;
        var counter = PlayerCard.TxtChipAmount;
        var total = receiver.Chip += chipAmount;
        var chips = ParticlePresets.Collect(CollectItemAnimate.Pref_Chips, counter, Flights);
        // Whole division drops the rest: of 1,005 chips each arrival adds 100, and Finished then
        // sets the exact total.
        chips.Arrived += () => Count(counter.Amount + chipAmount / Flights);
        chips.Finished += () => Count(total);
        Viewer.Burst(chips, Gift);

        void Count(long amount)
        {
            // The flight can outlast the view of this profile, and the counter may by then belong
            // to another player.
            if (!Viewer.Page.Shows(receiver)) return;
            counter.CompleteTweens();
            counter.PunchScale(0.2, 0.3);
            counter.Amount = amount;
        }
    }
}
