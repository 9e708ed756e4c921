/*
 * Lays two cards from the room's CardPool on a layer, turns them over and names the hand above
 * them. DealerDealCards places them, Open gives them their values and deals first if none lie
 * there, and ShowName sets the label. Clear only empties the list and hides the label, and leaves
 * the pool's cards alone.
 */
namespace Vell.Client;

/// <summary>The dealer's two cards in the games that give him some, and the name of his hand in all.</summary>
sealed class DealerHand(Room room, Panel layer)
{
    const double CardScale = 0.74, TurnPace = 0.1;

    Border? _label;

    /// <summary>Empty until they are shown.</summary>
    public List<Card> Cards { get; private set; } = [];

    /// <summary>
    /// Null while the label is hidden, so after Clear even the same name counts as new.
    /// </summary>
    public string? DealerHandType => _label is { IsVisible: true, Child: RichText name } ? name.Text : null;

    /// <param name="pace">When the first card leaves and how long after it the second; none to lay them down at once.</param>
    public void DealerDealCards((double Delay, double RoundTime)? pace)
    {
        var dealing = room.Motion.Sequence();
        for (var index = 0; index < 2; index++)
        {
            // With a Delay of 1 and a RoundTime of 0.2 the cards leave at 1 and 1.2; without a
            // pace the sum is null and becomes 0.
            var (card, at) = (room.CardPool.GetCard(CardPool.Dealer, index, layer), pace?.Delay + index * pace?.RoundTime ?? 0);
            var (place, angle) = TablePlaces.DealerCard(index);
            (card.Scale, card.Angle) = (0, angle);
            dealing.Insert(at, card.ScaleTo(CardScale, 0.3)).Join(card.MoveTo(place, HandTimeline.CardFlight));
            if (pace is not null) room.Motion.After(at, () => room.PlaySound(Audio._audio.Deal));
        }
        if (pace is null) dealing.Complete();
    }

    public void Open(IReadOnlyList<string> texts, bool animate)
    {
        Cards = HandEvaluate.ToCardValues(texts);
        if (room.CardPool.SitCards(CardPool.Dealer) is []) DealerDealCards(pace: null);
        // Zip stops at the shorter side, so a card without a text is not turned.
        foreach (var (index, (card, text)) in room.CardPool.SitCards(CardPool.Dealer).Zip(texts).Index())
        {
            card.SetCardValue(text, animate, delay: index * TurnPace);
            if (animate) room.Motion.After(index * TurnPace, () => room.PlaySound(Audio._audio.CardFlip));
        }
    }

    public void ShowName(string name)
    {
        // Naming the hand that already shows must not start the bounce again.
        if (name == DealerHandType) return;
        _label ??= layer.Add(new Border
        {
            Classes = { "pill", "precious" },
            ZIndex = 1,
            Child = new RichText { Classes = { "number", "centred" }, FontSize = 25, MaxWidth = 210, MinFontSize = 16 },
        });
        (((RichText)_label.Child!).Text, _label.Position, _label.IsVisible) = (name, TablePlaces.DealerHandName(room.Facts), true);
        _label.KillTweens();
        _label.ScaleTo(1, 0.5).From(0).Ease(Ease.OutBounce);
    }

    public void Clear()
    {
        Cards = [];
        _label?.IsVisible = false;
    }
}
