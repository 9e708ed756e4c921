/*
 * Lays out the nine cards of a deal and shows which hand won. Lay takes the cards from the room's
 * pool and sends them to fixed places; Judge then names the hands and marks the cards, so it has
 * to come after Lay. Clear hides the labels and the shine before the next deal, but leaves the
 * cards alone.
 */
namespace Vell.Client;

/// <summary>The left hand, the board and the right hand of hold'em bet.</summary>
public sealed class TwoHands : Anchored
{
    /// <summary>From the deal until the cards can be read.</summary>
    public const double OpenSeconds = 1;

    const int HoleCards = 4;
    const double CardScale = 0.8, Row = 222, HandX = 470, Pitch = 102;

    /// <summary>
    /// The order is that in which Lay joins the cards: 0 and 1 left, 2 and 3 right, 4 to 8 the
    /// board.
    /// </summary>
    static readonly Point[] Places = [.. RowOf(2, -HandX), .. RowOf(2, HandX), .. RowOf(5, 0)];

    readonly Room _room;
    readonly Rays _shine = new() { Width = 440, Height = 260, IsVisible = false };

    public TwoHands(Room room)
    {
        (_room, IsHitTestVisible) = (room, false);
        this.Add(_shine);
        foreach (var place in Places) this.Add(new Border { Classes = { "slot" }, Width = 118 * CardScale, Height = 165 * CardScale }, place);
        // The raised ZIndex keeps the names above cards that are added later.
        HandName = [.. ((double[])[-HandX, HandX]).Select(x => this.Add(new HandLabel { IsVisible = false, ZIndex = 1 }, new Point(x, 146)))];
    }

    /// <summary>Of the left and the right hand.</summary>
    public IReadOnlyList<HandLabel> HandName { get; }

    public void Lay(HoldemBetCardInfo deal, bool animate)
    {
        var dealing = _room.Motion.Sequence();
        foreach (var (index, (text, place)) in deal.P1.Concat(deal.P2).Concat(deal.Cards).Zip(Places).Index())
        {
            var card = _room.CardPool.GetCard(index < HoleCards ? CardPool.Dealer : CardPool.Board, index, this);
            card.Scale = 0;
            // The cards set off together and only their values are staggered, by 0.03 each, so the
            // last, index 8, comes 0.24 after the first.
            card.SetCardValue(text, animate, delay: HandTimeline.BoardFlight + 0.03 * index);
            dealing.Insert(0, card.ScaleTo(CardScale, HandTimeline.BoardFlight)).Join(card.MoveTo(place, HandTimeline.CardFlight).Ease(Ease.OutQuart));
        }
        if (animate) _room.PlaySound(Audio._audio.Deal);
        else dealing.Complete();
    }

    /// <summary>Names both hands and lights the five cards of the better one; in a tie none.</summary>
    public void Judge(HoldemBetCardInfo deal)
    {
        var ((left, right), winner) = (HoldemBetRules.Hands(deal), deal.Win[0]);
        foreach (var (label, hand, spot) in HandName.Zip([left, right], [HoldemBetRules.Left, HoldemBetRules.Right]))
        {
            label.IsVisible = true;
            label.Show(HandEvaluate.HandNameLocalization(hand.Id, PokerMode.Holdem), hasWon: winner == spot);
        }
        // A tie still names both hands, but marks no card and leaves the shine hidden, as Clear
        // has left it.
        if (winner == HoldemBetRules.Tie) return;
        var (best, x) = winner == HoldemBetRules.Left ? (left, -HandX) : (right, HandX);
        // Goes through all nine cards, so those outside the best five, the loser's included, are
        // marked as not winning.
        foreach (var card in Children.OfType<CardObj>()) card.WinOrUnWin(best.GetCards.Contains(card.CardValue.Value));
        (_shine.Position, _shine.IsVisible) = (new(x, Row), true);
        _shine.FadeTo(1, 0.3).From(0);
    }

    public void Clear()
    {
        // Stops a fade still under way before the shine is hidden.
        _shine.KillTweens();
        foreach (var mark in (Control[])[_shine, .. HandName]) mark.IsVisible = false;
    }

    /// <summary>
    /// Centres the cards on x: two around -470 lie at -521 and -419, five around 0 run from -204 to
    /// 204.
    /// </summary>
    static IEnumerable<Point> RowOf(int cards, double x) => Enumerable.Range(0, cards).Select(index => new Point(x + (index - (cards - 1) / 2.0) * Pitch, Row));
}
