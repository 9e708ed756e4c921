/*
 * Places the shared cards, either at once with Lay or as a timed deal with Deal. Both get their
 * views from the room's CardPool through Take, which also notes each known card in Cards. The hint
 * for a possible hand uses that list to find the next free place.
 */
namespace Vell.Client;

/// <summary>The cards in the middle.</summary>
sealed class BoardCards(Room room, Panel layer)
{
    readonly PossibleHand _hint = layer.Add(new PossibleHand());

    /// <summary>As the server has told them, whether or not they have been turned yet.</summary>
    public List<Card> Cards { get; } = [];

    /// <summary>
    /// Forgets the cards and stops the hint; the views stay with the pool, which has its own
    /// clearing.
    /// </summary>
    public void Clear()
    {
        Cards.Clear();
        _hint.Stop();
    }

    public void ShowHint(PossibleHandItem? item)
    {
        // The count of known cards is the index of the next place: after three cards the hint
        // stands at index 3, the fourth place.
        if (item is null) _hint.Stop();
        else _hint.Show(item, PlaceOf(Cards.Count), CardScale);
    }

    public void Lay(string[] cards, List<SpecialCards> special)
    {
        foreach (var (index, text) in cards.Index())
        {
            var card = Take(index, text);
            (card.Position, card.Scale) = (PlaceOf(index), CardScale);
            card.SetCardValue(text, golds: special);
        }
    }

    /// <summary>A card that already lies face down is only turned. Returns the time at which the last one turns.</summary>
    public double Deal(string type, string[] cards, List<SpecialCards> special)
    {
        _hint.Stop();
        room.PlaySound(Audio._audio.Deal);
        // The lying cards must be listed before the loop, because Take hands new ones to the board
        // and they would then count as lying too.
        var (dealing, lying) = (room.Motion.Sequence(), room.CardPool.SitCards(CardPool.Board));
        BoardStep[] steps = [.. HandTimeline.Board(type, cards, room.Info!.Mode)];
        foreach (var (index, text, spreadsAt, flipsAt, leavesAt) in steps)
        {
            var (card, place) = (Take(index, text), PlaceOf(index));
            dealing.Call(flipsAt, () => card.SetCardValue(text, isAnimate: true, golds: special));
            if (lying.Contains(card)) continue;
            card.Scale = 0;
            dealing.Insert(leavesAt, card.ScaleTo(CardScale, HandTimeline.BoardFlight))
                .Join(card.MoveTo(spreadsAt is null ? place : PlaceOf(0), HandTimeline.BoardFlight).Ease(Ease.OutQuart));
            // A card with a spreading time first flies to place 0 and moves to its own place only
            // now.
            if (spreadsAt is { } at) dealing.Insert(at, card.MoveTo(place, HandTimeline.Spreading).Ease(Ease.OutQuart));
            // Cards that leave at time 0 are covered by the sound played at the start.
            if (leavesAt > 0) room.Motion.After(leavesAt, () => room.PlaySound(Audio._audio.Deal));
        }
        // Steps whose card is still hidden do not count, as nothing is turned for them.
        var turnsAt = steps.LastOrDefault(step => step.Card != Card.Hidden).FlipsAt;
        if (turnsAt > 0) room.Motion.After(turnsAt, () => room.PlaySound(Audio._audio.CardFlip));
        return turnsAt;
    }

    double CardScale => TablePlaces.BoardCard(room.Info!.Mode, 0).Scale;

    Point PlaceOf(int index) => TablePlaces.BoardCard(room.Info!.Mode, index).Place;

    CardObj Take(int index, string text)
    {
        // Hidden cards are not noted, and a card told twice is noted once, so laying the same
        // board again leaves the list unchanged.
        if (text != Card.Hidden && !Cards.Exists(known => known.Value == text)) Cards.Add(new(text));
        return room.CardPool.GetCard(CardPool.Board, index, layer);
    }
}
