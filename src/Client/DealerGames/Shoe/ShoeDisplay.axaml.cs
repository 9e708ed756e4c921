namespace Vell.Client;

/// <summary>The shoe of blackjack, baccarat and dragon tiger: it deals the table's cards, counts them, and takes them back into its tray.</summary>
public partial class ShoeDisplay : View
{
    const double CardScale = 0.72, Sliding = 0.1;
    static readonly Point Slide = new(0, -80);

    readonly Room _room;

    public ShoeDisplay(Room room)
    {
        _room = room;
        InitializeComponent();
        Deck_CutCard.Background = new SolidColorBrush(Colors.BlackJackCutCard);
    }

    /// <summary>As the server told it last, with the cards dealt since.</summary>
    public BlackJackDeckInfo DeckInfo { get; private set; } = new();

    double Used => DeckInfo is { Count: > 0, Cut: > 0 } ? Math.Min(1, (double)DeckInfo.Current / DeckInfo.Cut) : 0;

    public void DeckSet(BlackJackDeckInfo deck)
    {
        DeckInfo = new() { Count = deck.Count, Cut = deck.Cut, Current = deck.Current };
        DeckSetValues();
        DeckOutCardsSet();
        Deck_CutCard.KillTweens();
        Deck_CutCard.IsVisible = false;
    }

    /// <summary>
    /// Draws a card of the pool out of the shoe and hands it to a row, face up unless it is "?"; <paramref name="drawn"/> moves it to its place there.
    /// Without animation that happens at once, and the shoe does not count the card.
    /// </summary>
    public Tween Deal((int SitNo, int Hand, int Index) key, string value, Panel row, bool isAnimate, Action<CardObj> drawn, double delay = 0)
    {
        var card = _room.CardPool.GetCard(key.SitNo, key.Index, CardRefferance, key.Hand);
        (card.Position, card.Scale, card.Opacity) = (default, CardScale, 0);
        var dealing = _room.Motion.Sequence().Call(delay, Appear).Insert(delay, card.MoveTo(Slide, Sliding)).Call(HandOver);
        if (!isAnimate) dealing.Complete();
        return dealing;

        void Appear()
        {
            card.Opacity = 1;
            if (isAnimate) DeckDecrement();
        }

        void HandOver()
        {
            card.SetParent(row);
            card.SetCardValue(value, isAnimate, flipInPlace: true);
            if (isAnimate) _room.PlaySound(Audio._audio.BlackJackCardMove);
            drawn(card);
        }
    }

    /// <summary>Takes every card off the table.</summary>
    public void Sweep(bool isAnimate)
    {
        this.KillTweens();
        if (isAnimate) this.Sequence().Call(_room.CardPool.Discard(EndCardRefferance.WorldPosition, CardScale * 0.9), DeckOutCardsSet);
        else _room.CardPool.CardsClear();
    }

    void DeckDecrement()
    {
        if (++DeckInfo.Current == DeckInfo.Cut) CutCardAnim();
        DeckSetValues();
    }

    void DeckSetValues()
    {
        var (count, left) = (DeckInfo.Count, Math.Max(0, DeckInfo.Count - DeckInfo.Current));
        Deck_Count.With(("Decks", count / Deck.Holdem.Count));
        (Deck_CardCount.Text, Box.Used) = ($"{left}", Used);
        Deck_BlueFiller.ScaleXTo(count > 0 ? (double)left / count : 0, 0.2);
        Deck_BlackFiller.ScaleXTo(count > 0 ? (double)(count - DeckInfo.Cut) / count : 0, 0.2);
    }

    void DeckOutCardsSet()
    {
        EndCardRefferance.KillTweens();
        if (DeckInfo.Current < 1) EndCardRefferance.Used = 0;
        else EndCardRefferance.To(DiscardTray.UsedProperty, Used, 0.3);
    }

    /// <summary>It is held up for all to see, and then lies beside the shoe until that is shuffled.</summary>
    void CutCardAnim()
    {
        var (card, mouth) = (Deck_CutCard, CardRefferance.Position);
        card.KillTweens();
        card.Position = mouth;
        card.Scale = 1;
        card.Angle = 0;
        card.Opacity = 0;
        card.IsVisible = true;
        card.Sequence().Insert(0.3, card.MoveTo(mouth + Slide, Sliding)).Join(card.FadeTo(1, Sliding))
            .Insert(0.405, card.MoveTo(mouth + new Point(0, 110), 0.3)).Join(card.ScaleTo(1.3, 0.3))
            .Insert(2.405, card.MoveTo(mouth + new Point(112, -12), 0.3)).Join(card.ScaleTo(0.5, 0.3)).Join(card.TurnTo(-75, 0.3));
    }
}
