/*
 * Plays the board's animations: the deal, the shuffle, the final hand and the return from it. Each
 * starts with Begin, which puts its sequence in _currentSequence; while that field is set, IsIdle
 * is false and the keys wait. The callers change _game first, because the Refresh at the end of a
 * sequence draws whatever state it then finds.
 */
namespace Vell.Client;

// The deal, the shuffle and the final hand.
public sealed partial class LuckyGame
{
    const double Slide = 0.5, Fade = 0.3;

    static readonly Point PacketPlace = new(0, -306);

    Sequence Begin()
    {
        // Only one sequence runs at a time, so two animations don't move the same slots.
        _currentSequence?.Kill();
        return _currentSequence = this.Sequence().OnComplete(() =>
        {
            // Cleared before Refresh, which reads it through IsIdle and would otherwise leave the
            // keys disabled.
            _currentSequence = null;
            Refresh();
        });
    }

    void DealAnim(Metal metal)
    {
        PacketGround.Background = new SolidColorBrush(metal.Colour);
        Packet.Position = PacketPlace;
        Packet.Opacity = 1;
        Packet.IsVisible = true;
        foreach (var slot in _cards) slot.IsVisible = false;

        var deal = Begin();
        // Cards with an index outside the board are skipped. The rest set off 0.1 apart, so the
        // twentieth starts at 2.4.
        foreach (var (order, card) in _game.Deck.Where(card => card.Index is >= 0 and < SlotCount).Index())
        {
            deal.Call(0.5 + 0.1 * order, () =>
            {
                var slot = _cards[card.Index];
                slot.IsVisible = true;
                slot.Position = PacketPlace;
                slot.MoveTo(slot.Home, 0.4);
                slot.Card.SetCardValue(card.Value, isAnimate: true, 0.5, flipInPlace: true);
                cardsUntilNextGame.Text = CardsUntil(SlotCount - order);
                Audio.PlayOneShot(Audio.Clip("card_deal1"));
            });
        }
        deal.Append(Packet.FadeTo(0, Fade)).Wait(0.7).Call(() =>
        {
            Packet.IsVisible = false;
            Audio.PlayOneShot(Audio.Clip("bell"));
        });
    }

    void ShuffleAnim()
    {
        var shuffle = Begin().Call(1.5, () => Audio.PlayOneShot(Audio.Clip("card_shuffle")));
        Audio.PlayOneShot(Audio.Clip("cards_clear"));
        foreach (var (index, slot) in _cards.Index())
        {
            // The two halves close in from opposite ends, half a step apart: slots 0, 19, 1 and 18
            // start at 0, 0.05, 0.1 and 0.15. The last, slot 10, starts at 0.95 and lands at 1.5 +
            // 0.95 + 0.5 = 2.95, before the cards go home at 3.5.
            var gathered = index < SlotCount / 2 ? 0.1 * index : 0.1 * (SlotCount - 1 - index) + 0.05;
            slot.Card.TurnBack(isAnimate: true);
            shuffle.Insert(0.5, slot.MoveTo(index <= SlotCount / 2 ? -150 : 150, index % 10, Slide))
                .Insert(1.5 + gathered, slot.MoveTo(0, 0, Slide))
                .Insert(3.5, slot.MoveTo(slot.Home, Slide));
        }
    }

    void SelectCardAnim(bool isInstant = false)
    {
        var hand = Ranked();
        var show = Begin();
        foreach (var slot in _cards)
        {
            // The place in the ranked hand, or -1 for a card outside it, which fades out. Places 0
            // to 4 become x from -304 to 304, with place 2 in the middle.
            var place = Array.IndexOf(hand.GetCards, slot.Card.CardValue.Value);
            show.Insert(0.5, place < 0 ? slot.FadeTo(0, Fade) : slot.MoveTo((place - 2) * MiniGameCard.Pitch, 85, Slide));
        }
        // The empty call at 2 does nothing but lengthen the sequence, so the keys wait until the
        // result has been seen.
        show.Call(1, () =>
        {
            selectHandText.Text = $"{PayList.HandName(hand.Id)}\n<{Palette.Hex("InkGain")}>{PrizeText(hand.Id)}";
            selectHandText.IsVisible = true;
            CardNeon.IsVisible = !isInstant;
            if (!isInstant && hand.Id > HandIds.Trips) Celebrate();
            else if (!isInstant) Audio.PlayOneShot(Audio.Clip("complete"));
        }).Insert(1, selectHandText.FadeTo(1, Fade).From(0)).Call(2, () => { });
        // For a hand restored from the server: jumps to the end, without neon or sound.
        if (isInstant) show.Complete();
    }

    /// <summary>
    /// Undoes SelectCardAnim: the caption goes, and the slots that faded or moved into the row come
    /// back face down.
    /// </summary>
    void ReselectAnim()
    {
        var show = Begin().Append(selectHandText.FadeTo(0, Fade)).Call(1, () => selectHandText.IsVisible = false);
        Audio.PlayOneShot(Audio.Clip("card_shuffle"));
        CardNeon.IsVisible = false;
        payouts.Select(null);
        foreach (var slot in _cards)
        {
            slot.Card.TurnBack(isAnimate: true);
            show.Insert(0, slot.FadeTo(1, Fade)).Insert(0, slot.MoveTo(slot.Home, Slide));
        }
    }
}
