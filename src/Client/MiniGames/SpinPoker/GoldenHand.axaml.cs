/*
 * Shows the golden hand as a fixed row of card slots, the empty ones faint. Show paints a hand at
 * once, while GoldenAnim paints it and then animates the newest card, the payout and the emptying
 * of a full hand. The hand comes from the caller on each call; only the slots are kept here.
 */
namespace Vell.Client;

/// <summary>The golden cards collected so far. Five of them are paid as a hand.</summary>
public sealed partial class GoldenHand : UserControl
{
    readonly PlayingCard[] _slots;

    public GoldenHand()
    {
        InitializeComponent();
        _slots = [.. Enumerable.Range(0, SpinPokerRules.GoldenHandSize).Select(_ => GoldenCards.Add(new PlayingCard { Width = 90, Height = 126 }))];
    }

    public void Show(IReadOnlyList<string> hand)
    {
        foreach (var (place, slot) in _slots.Index())
        {
            slot.Of = hand.ElementAtOrDefault(place);
            slot.Metal = slot.Of is null ? null : SpecialCard.Gold;
            slot.Opacity = slot.Of is null ? 0.35 : 1;
        }
        NamePill.Opacity = hand.Count > 0 ? 1 : 0;
        if (hand.Count > 0) Txt_GoldenHandName.Text = PayList.HandName(HandEvaluate.Evaluate(HandEvaluate.ToCardValues(hand)).Id);
    }

    public void GoldenAnim(SpinPokerGoldenCard? golden)
    {
        // Past this check the hand holds the new card, so Count is at least 1 and Count - 1 is a
        // valid place.
        if (golden?.Card is not { } card || !golden.Hand.Contains(card)) return;
        this.CompleteTweens();
        Show(golden.Hand);
        Audio.PlayOneShot(Audio.Clip("sparkle_high"));
        var show = this.Sequence().Append(_slots.Ratio(golden.Hand.Count - 1).ScaleTo(1, 0.3).From(2).Ease(Ease.OutElastic)).Call(() =>
        {
            if (golden.Payout < 1) return;
            Popup_Card.SpendingAnim($"$ {golden.Payout.ToGrouped()}");
            Audio.PlayOneShot(Audio.Clip("coin_shower"));
        });
        if (golden.Hand.Count < _slots.Length) return;
        // The row is emptied while shrunk to a fifth, which hides the change.
        show.Insert(1.5, GoldenCards.ScaleTo(0.2, 0.5)).Call(() => Show([]))
            .Append(GoldenCards.ScaleTo(1, 0.5).Ease(Ease.OutElastic));
    }
}
