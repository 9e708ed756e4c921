namespace Vell.Client;

/// <summary>The cards in the middle.</summary>
sealed class BoardCards(Room room, Panel layer)
{
    readonly PossibleHand _hint = layer.Add(new PossibleHand());

    /// <summary>As the server has told them, whether or not they have been turned yet.</summary>
    public List<Card> Cards { get; } = [];

    public void Clear()
    {
        Cards.Clear();
        _hint.Stop();
    }

    public void ShowHint(PossibleHandItem? item)
    {
        if (item is null) _hint.Stop();
        else _hint.Show(item, TableLayout.BoardCard(Cards.Count));
    }

    public void Lay(string[] cards, List<SpecialCards> special)
    {
        foreach (var (index, text) in cards.Index())
        {
            var card = Take(index, text);
            card.Position = TableLayout.BoardCard(index);
            card.SetCardValue(text, golds: special);
        }
    }

    public void Deal(int street, string[] cards, List<SpecialCards> special)
    {
        _hint.Stop();
        room.PlaySound(Audio._audio.Deal);
        var dealing = room.Motion.Sequence();
        BoardStep[] steps = [.. HandTimeline.Board(street, cards)];
        foreach (var (index, text, spreadsAt, flipsAt) in steps)
        {
            var (card, place) = (Take(index, text), TableLayout.BoardCard(index));
            card.Scale = 0;
            dealing.Insert(0, card.ScaleTo(1, HandTimeline.BoardFlight))
                .Join(card.MoveTo(spreadsAt is null ? place : TableLayout.BoardCard(0), HandTimeline.BoardFlight).Ease(Ease.OutQuart))
                .Call(flipsAt, () => card.SetCardValue(text, isAnimate: true, golds: special));
            if (spreadsAt is { } at) dealing.Insert(at, card.MoveTo(place, HandTimeline.Spreading).Ease(Ease.OutQuart));
        }
        if (steps is [.., var last]) room.Motion.After(last.FlipsAt, () => room.PlaySound(Audio._audio.CardFlip));
    }

    CardObj Take(int index, string text)
    {
        if (text != Card.Hidden && !Cards.Exists(known => known.Value == text)) Cards.Add(new(text));
        return room.CardPool.GetCard(CardPool.Board, index, layer);
    }
}
