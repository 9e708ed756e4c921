/*
 * Draws one pack from its goods and carries a claim through to the next state. Set derives what is
 * visible from Days and the expiry; the collect button sends a claim through Collect, and Take
 * stores the reply in the goods before Set runs again. While a bought pack has nothing to collect,
 * a timer counts down and then refreshes the offer.
 */
namespace Vell.Client;

/// <summary>One pack of the weekly offer: for sale, or with today's part to collect, or waiting for tomorrow's.</summary>
public sealed partial class WeeklyPacket : UserControl
{
    readonly OfferGoods _goods;
    readonly DynamicOfferResponse _content;
    readonly OfferScheduleResult _offer;

    public WeeklyPacket(OfferGoods goods, DynamicOfferResponse content, OfferScheduleResult offer, int grade)
    {
        InitializeComponent();
        _goods = goods;
        _content = content;
        _offer = offer;

        Name = goods.Product.Id;
        Ground.Colour = ProductArt.ColourOf(grade - 3);
        Art.Show(goods.Product, grade);
        buyButton.Sell(goods.Product, offer);
        collectButton.Click += (_, _) => Collect();
        Set();
    }

    /// <summary>
    /// Empty stands for not bought; a list longer than DayCount, such as 8 days for 7, is treated
    /// the same.
    /// </summary>
    List<DayOfferState> Days => _goods.Listed.SeriesOffer?.Days is { } days && days.Count <= _content.DayCount ? days : [];

    /// <summary>A bought pack keeps the worth that it had then, though its purchase may have raised the VIP level.</summary>
    long Payout => Days.Count > 0 && _goods.Listed.SeriesOffer is { Payout: > 0 and var agreed } ? agreed : _goods.Chips.FinalValue;

    /// <summary>
    /// Whole division drops the rest: 100 over 7 days gives 14 a day. A day count of zero gives 0
    /// instead of throwing.
    /// </summary>
    long Part => _content.DayCount > 0 ? Payout / _content.DayCount : 0;

    void Set()
    {
        var isBought = Days.Count > 0;
        var isExpired = _content.ExpireTime < 1;
        totalText.Text = Payout.ToShortDollars();
        dailyText.Text = Localization.Text("Offers/Weekly/Daily", ("chips", Markup.Isolated(Part.ToShortDollars())));
        enbChip.Label.Text = Localization.Text("General/Percent", ("number", _goods.Chips.FinalPercent));
        dayCheckPanel.Show(Days, _content.DayCount);

        enbChip.IsVisible = !isBought;
        Ground.IsBest = isBought;
        buyButton.IsVisible = !isBought && !isExpired;
        locked.IsVisible = !isBought && isExpired;
        collectButton.IsVisible = Days is [.., DayOfferState.Collectable];
        refreshButton.IsVisible = isBought && !collectButton.IsVisible;
        // Reached only with days present, so SeriesOffer is not null in WaitForNextDay.
        if (refreshButton.IsVisible) WaitForNextDay();
    }

    void WaitForNextDay() => Timer.StartNew(new()
    {
        TimerName = "WeeklyPacketTimer_" + _goods.Product.Id,
        TimeLeft = _goods.Listed.SeriesOffer!.CollectableTime,
        StartOnTick = true,
        destroyCheck = this,
        OnTick = left => refreshTimeLeft.Time = $"{TimeSpan.FromSeconds((long)left)}",
        OnEnd = _ => DynamicOffer.Instance?.Refresh(),
    });

    void Collect() => new Claim<SeriesCollectResult>(collectButton)
    {
        Ask = (reply, failed) => Api.Bonus.SeriesOfferCollect(_offer.OfferId, _offer.ScheduleId, _goods.Product.Id, reply, failed),
        Take = Take,
        From = dayCheckPanel.Children.ElementAtOrDefault(Days.Count - 1),
        Denied = () => DynamicOffer.Instance?.Refresh(),
    }.Send();

    Reward? Take(SeriesCollectResult reply)
    {
        if (reply.SeriesOffers.Find(pack => pack.ProductId == _goods.Product.Id) is not { } mine) return null;

        // Both are read before SeriesOffer is replaced, since Part depends on it; the agreed
        // payout is carried over so that later days are reckoned from the same sum.
        var (part, agreed) = (Part, _goods.Listed.SeriesOffer?.Payout ?? 0);
        _goods.Listed.SeriesOffer = reply.IsLast ? null : new() { Days = mine.Days, CollectableTime = mine.CollectableTime, Payout = agreed };
        NoteWhatIsLeft();
        // If the control has gone meanwhile, only the drawing is skipped; the data is updated and
        // the chips are still returned.
        if (this.IsGone) return new() { Chips = part };

        Set();
        if (reply.IsLast) new WeeklyOfferCollect().Show(mine.Days, part);
        return new() { Chips = part };
    }

    void NoteWhatIsLeft()
    {
        if (_offer.Model is not { } model) return;
        // Looks at all packs of the offer, as another one may still have a day to collect after
        // this one is done.
        model.IsCollectable = _content.Products.Exists(pack => pack.SeriesOffer?.Days is [.., DayOfferState.Collectable]);
        _offer.O = model;
        OfferSchedules.Announce();
    }
}
