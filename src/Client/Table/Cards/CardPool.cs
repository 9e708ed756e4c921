namespace Vell.Client;

/// <summary>Every card on the table. The views are made once and dealt again hand after hand.</summary>
public sealed class CardPool(Panel parking)
{
    /// <summary>The owner of the cards in the middle.</summary>
    public const int Board = -100;

    public const int Dealer = -1;

    const int FullTable = 2 * TablePlaces.MostSeats + 5;
    const double SweepSeconds = 0.35;

    readonly List<CardPoolItem> _items = [];

    /// <summary>Some card has come to show its other side.</summary>
    public event Action? CardTurned;

    public IEnumerable<CardObj> InUse => _items.Where(item => item.IsHeld).Select(item => item.Card);

    /// <summary>The card that an owner holds at an index; else a fresh one, face down and unscaled, at the deal spot and on top of the parent.</summary>
    public CardObj GetCard(int sitNo, int index, Panel parent, int hand = 0)
    {
        if (Find(sitNo, hand, index) is { } held) return held.Card;
        var item = _items.Find(item => item.IsFree) ?? Make();
        item.Give(sitNo, hand, index);
        var card = item.Card;
        card.SetParent(parent, keepPlace: false);
        (card.IsVisible, card.Opacity, card.Scale) = (true, 1, 1);
        card.WorldPosition = TablePlaces.DealSpot;
        return card;
    }

    public void SetCardToIndex(int sitNo, int hand, int index, int toHand, int toIndex) => Find(sitNo, hand, index)?.Give(sitNo, toHand, toIndex);

    public List<CardObj> SitCards(int sitNo) => [.. _items.Where(item => item.SitNo == sitNo).OrderBy(item => item.Index).Select(item => item.Card)];

    /// <summary>Only the cards whose faces are known.</summary>
    public List<Card> SitCardsValue(int sitNo) =>
        [.. SitCards(sitNo).Where(card => card.CardValue.Value != "").Select(card => new Card(card.CardValue.Value))];

    public void CardsClear() => _items.ForEach(Free);

    /// <summary>Takes back the cards of one owner.</summary>
    public void CardsClear(int sitNo) => _items.FindAll(item => item.SitNo == sitNo).ForEach(Free);

    /// <summary>Gathers the cards of one owner, or of all. They are nobody's at once, but are not dealt again before they have gone.</summary>
    public void Sweep(int? sitNo = null)
    {
        foreach (var item in _items.FindAll(item => item.IsHeld && item.SitNo == (sitNo ?? item.SitNo)))
        {
            var card = item.Card;
            if (!card.IsShown || card.Opacity == 0)
            {
                Free(item);
                continue;
            }
            item.Leave();
            card.KillTweens();
            card.SetParent(parking);
            card.Sequence().Append(card.MoveTo(TablePlaces.DealSpot, SweepSeconds).Ease(Ease.InCubic)).Join(card.ScaleTo(0.3, SweepSeconds).Ease(Ease.InQuad))
                .Join(card.FadeTo(0, SweepSeconds).Ease(Ease.InCubic)).OnComplete(() => Free(item));
        }
    }

    /// <summary>Turns every card down and takes them to a tray, one after another by seats. Tells when the last has set off.</summary>
    public double Discard(Point tray, double scale)
    {
        var delay = 0.5;
        foreach (var item in _items.Where(item => item.IsHeld).OrderBy(item => item.SitNo).ToList())
        {
            var card = item.Card;
            item.Leave();
            card.KillTweens();
            card.TurnBack(isAnimate: true);
            card.Sequence().Call(delay, () => card.SetParent(parking)).Insert(delay, card.MoveTo(tray, 0.3)).Join(card.TurnTo(0, 0.2))
                .Join(card.ScaleTo(scale, 0.3)).Insert(delay + 0.1, card.FadeTo(0, 0.3).Ease(Ease.InCubic)).OnComplete(() => Free(item));
            delay += 0.025;
        }
        return delay;
    }

    /// <summary>Makes enough cards for a full table, one a frame, so that neither its opening nor its first deal has to.</summary>
    public void Fill()
    {
        if (_items.Count >= FullTable) return;
        var item = Make();
        item.Card.Opacity = 0;
        parking.Children.Add(item.Card);
        parking.After(Clock.FrameLength, () =>
        {
            if (item.IsFree) item.Card.IsVisible = false;
            Fill();
        });
    }

    CardPoolItem Make()
    {
        CardPoolItem item = new(new CardObj());
        item.Card.Turned += () => CardTurned?.Invoke();
        _items.Add(item);
        return item;
    }

    CardPoolItem? Find(int sitNo, int hand, int index) => _items.Find(item => item.SitNo == sitNo && item.Hand == hand && item.Index == index);

    void Free(CardPoolItem item)
    {
        if (item.IsFree) return;
        var card = item.Card;
        card.KillTweens();
        card.ResetCard();
        card.IsVisible = false;
        card.SetParent(parking, keepPlace: false);
        item.Reset();
    }
}
