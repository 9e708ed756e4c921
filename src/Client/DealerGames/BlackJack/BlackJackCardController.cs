/*
 * Deals, splits, reveals and totals the cards of one place at the blackjack table. AddCard counts
 * a card at once and sends it from the shoe; Land puts it in its hand, resizes the rows and starts
 * the reaction. Cards on their way are kept in _dealing, and methods that need the full hand call
 * FinishDeal first. _moving holds the latest layout animation, whose end refreshes the totals.
 */
namespace Vell.Client;

/// <summary>The cards of one seat, or the dealer's: one hand, and two after a split.</summary>
public sealed class BlackJackCardController : Anchored
{
    public const double CardSeconds = 0.3;

    readonly Room _room;
    readonly ShoeDisplay _shoe;
    readonly int _sitNo;
    readonly List<Tween> _dealing = [];
    Tween? _moving;
    (double Whole, double Split) _scale = (1, 1);

    public BlackJackCardController(Room room, ShoeDisplay shoe, int sitNo)
    {
        _room = room;
        _shoe = shoe;
        _sitNo = sitNo;
        IsHitTestVisible = false;
        Hands = [this.Add(new BlackJackHand()), this.Add(new BlackJackHand())];
    }

    public BlackJackHand[] Hands { get; }

    bool IsDealer => _sitNo < 0;
    /// <summary>
    /// Dealt rises before the card lands, so the split layout is already in force when it arrives.
    /// </summary>
    bool IsSplit => Hands[1].Dealt > 0;
    /// <summary>
    /// After a split an ace with a ten is a plain 21.
    /// </summary>
    bool IsBlackJack => !IsSplit && BlackJackValue.IsBlackJack(Hands[0].Faces);
    bool IsPairOfAces => !IsSplit && Hands[0].Faces is [{ Rank: Card.Ace }, { Rank: Card.Ace }];

    public void Place(Point place, double scale, double splitScale)
    {
        // Ended first, or it would go on scaling towards the old size.
        _moving?.Complete();
        (this.Position, _scale, this.Scale) = (place, (scale, splitScale), IsSplit ? splitScale : scale);
    }

    public void AddCard(int hand, string value, double delay = 0, bool playSound = false, bool isAnimate = true)
    {
        // The second hand of a split gets its card after the first.
        if (hand == 1 && _dealing.Exists(deal => deal.IsActive)) delay += CardSeconds;
        // Dealt++ gives the card its index and counts it in one step: the first card of a hand
        // gets 0, the next 1, even while both are in the air.
        _dealing.Add(_shoe.Deal((_sitNo, hand, Hands[hand].Dealt++), value, Hands[hand].Row, isAnimate, Land, isAnimate ? delay : 0));

        void Land(CardObj card)
        {
            Hands[hand].Cards.Add(card);
            SetSizeAnim(isAnimate);
            if (!isAnimate) return;
            // A player's face-down card has no value to react to, so it gets a good-luck call. The
            // dealer's hidden card gets neither call nor reaction.
            if (value == Card.Hidden && !IsDealer) Announce(hand, "BlackJack/GoodLuck", Audio._audio.BlackJackGoodLuck);
            else if (value != Card.Hidden) React(hand, playSound);
        }
    }

    /// <summary>Lets the cards that are still on their way arrive.</summary>
    public void FinishDeal()
    {
        _dealing.ForEach(deal => deal.Complete());
        _dealing.Clear();
    }

    public void OpenLastCard(int hand, string value)
    {
        FinishDeal();
        // Needs at least two landed cards; with fewer nothing is turned.
        if (Hands[hand].Cards is not [_, .., var last]) return;
        last.SetCardValue(value, isAnimate: true, flipInPlace: true);
        _room.PlaySound(Audio._audio.CardFlip);
        React(hand, playSound: true);
    }

    public void Complete(int hand)
    {
        Hands[hand].IsComplete = true;
        EvaluteValues();
    }

    public void Split()
    {
        // Both cards must have landed, or the two-card check below fails.
        FinishDeal();
        _moving?.Complete();
        if (Hands[0].Cards is not [_, var second]) return;
        // Read before the cards move and Dealt changes, since either would make IsPairOfAces
        // false. Split aces are complete at once and show a single total.
        Hands[0].IsComplete = Hands[1].IsComplete = IsPairOfAces;
        _room.CardPool.SetCardToIndex(_sitNo, 0, 1, 1, 0);
        Hands[0].Cards.Remove(second);
        Hands[1].Cards.Add(second);
        // One card each: the next card of either hand gets index 1, and IsSplit becomes true
        // before the layout is worked out.
        Hands[0].Dealt = Hands[1].Dealt = 1;
        second.SetParent(Hands[1].Row);
        SetSizeAnim(isAnimate: true);
    }

    /// <summary>The dealer lifts the hole card and looks under it.</summary>
    public void Peek(bool hasBlackJack)
    {
        FinishDeal();
        if (Hands[0].Cards is not [_, var hole, ..]) return;
        // Lifts the second card by 20, tints it for half a second and lowers it again; the sound
        // at the end plays only when there is no blackjack.
        this.Sequence().Append(hole.MoveYTo(20, 0.3)).Call(() => hole.WinOrUnWin(true)).Wait(0.5).Call(() => hole.ResetColor(isAnim: true))
            .Wait(0.2).Append(hole.MoveYTo(0, 0.3)).Call(() =>
            {
                if (!hasBlackJack) _room.PlaySound(Audio._audio.BlackJackDealerDoesNotHas_BJ);
            });
    }

    /// <summary>Forgets the cards; the table takes them away.</summary>
    public void Clear()
    {
        // Killed rather than completed, so that no card lands in a hand that is being emptied.
        _dealing.ForEach(deal => deal.Kill());
        _dealing.Clear();
        this.KillTweens();
        foreach (var hand in Hands) hand.Clear();
    }

    void SetSizeAnim(bool isAnimate)
    {
        _moving?.Kill();
        // Hand 0 goes right and hand 1 left by the same distance. Two cards in the wider row give
        // 175 / 2 + 14 = 101.5, raised to 125; four give 270 / 2 + 14 = 149.
        var offset = IsSplit ? Math.Max(125, Hands.Max(hand => hand.RowWidth) / 2 + 14) : 0;
        var moving = this.Sequence().Append(this.ScaleTo(IsSplit ? _scale.Split : _scale.Whole, CardSeconds))
            .Join(Hands[0].MoveXTo(offset, CardSeconds)).Join(Hands[1].MoveXTo(-offset, CardSeconds));
        foreach (var hand in Hands) hand.Spread(moving, CardSeconds);
        _moving = moving.Call(EvaluteValues);
        // Completing at once also runs the call at the end, so totals appear without animation
        // too.
        if (!isAnimate) moving.Complete();
    }

    void EvaluteValues()
    {
        foreach (var hand in Hands) hand.ShowTotal(IsDealer, IsBlackJack && hand == Hands[0]);
    }

    /// <summary>
    /// Waits one card time, as long as the row takes to settle. The first case that fits wins:
    /// blackjack, a player's 21, a pair of aces, a bust, and only then the spoken total. A dealer
    /// bust at the DealerTies total is called a tie.
    /// </summary>
    void React(int hand, bool playSound) => this.Sequence().Call(CardSeconds, () =>
    {
        EvaluteValues();
        var (value, audio) = (Hands[hand].Value, Audio._audio);
        if (IsBlackJack) _room.PlaySound(IsDealer ? audio.BlackJackDealerHas_BJ : audio.BlackJack_BJ);
        else if (!IsDealer && value.Best == BlackJackValue.Limit)
            Announce(hand, "BlackJack/Perfect", value.IsSoft ? audio.BlackJack_21 : audio.BlackJackPerfect);
        else if (!IsDealer && IsPairOfAces) Announce(hand, "BlackJack/Aces", audio.BlackJackAces);
        else if (value.IsBust)
            Announce(hand, IsDealer && value.Best == BlackJackValue.DealerTies ? "BlackJack/Tie" : "BlackJack/Bust", audio.BlackJackBust, isGood: false);
        else if (playSound) _room.PlaySound(audio.BlackJackValue(value.Best));
    });

    void Announce(int hand, string key, SoundClip sound, bool isGood = true)
    {
        Hands[hand].ShowTitle(Localization.Text(key), isGood);
        _room.PlaySound(sound);
    }
}
