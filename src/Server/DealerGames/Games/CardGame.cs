namespace Vell.Server;

/// <summary>The rules of a poker game against the house: pure, without time or network.</summary>
abstract class CardGame
{
    public abstract PokerMode Mode { get; }
    public abstract BetLayout Layout { get; }
    public abstract Phase[] Phases { get; }
    public virtual int DealerHoles => 0;
    public virtual int BoardCards => 5;

    /// <summary>How many spots, from spot 0 on, are lost with a fold. Other side bets play on.</summary>
    protected virtual int Forfeits => Layout.Spots;

    /// <summary>The suits of the aces that bring a multiplier.</summary>
    protected virtual string LuckySuits => "s";

    public static CardGame Of(PokerMode mode, ModeConfig pays) => mode switch
    {
        PokerMode.CasinoHoldem => new CasinoHoldem(pays.CasinoHoldem),
        PokerMode.CaribbeanHoldem => new CaribbeanHoldem(pays.CaribbeanHoldem),
        PokerMode.CaribbeanStud => new CaribbeanStud(pays.CaribbeanStud),
        PokerMode.Trio => new Trio(pays.Trio),
        PokerMode.Ultimate => new Ultimate(pays.Ultimate),
        PokerMode.Ridem => new Ridem(pays.Ridem),
        PokerMode.HoldemBonus => new HoldemBonus(pays.HoldemBonus),
        PokerMode.HighCardFlush => new HighCardFlush(pays.HighCardFlush),
        PokerMode.WildCardStud => new WildCardStud(),
        _ => throw new ArgumentOutOfRangeException(nameof(mode)),
    };

    /// <summary>One card at a time to each player and then to the dealer; the board follows.</summary>
    public Deal DealFrom(Queue<Card> deck, IEnumerable<Wager> wagers)
    {
        var deal = new Deal([], []);
        for (var round = 0; round < Mode.HoleCards(); round++)
        {
            foreach (var wager in wagers) wager.Cards.Add(deck.Dequeue());
            if (round < DealerHoles) deal.Holes.Add(deck.Dequeue());
        }
        deal.Board.AddRange(deck.Take(BoardCards));
        return Phases.Contains(Phase.Multiplier) ? deal with { Multiplier = MultiplierOf([.. deck.TakeLast(2)]) } : deal;
    }

    /// <summary>How many cards of the board are face up after a phase.</summary>
    public int OpenAfter(Phase phase, int open) => phase switch
    {
        Phase.Flop => 3,
        Phase.FlopCard or Phase.Street or Phase.River or Phase.UpCard => open + 1,
        Phase.DownCards or Phase.DealerHand => BoardCards,
        _ => open,
    };

    public virtual bool MustDecide(Wager wager) => !wager.IsFolded;

    /// <summary>What may be answered besides <see cref="Choices.Pass"/>.</summary>
    public virtual int[] Bets(int step, Wager wager) => Choices.Bets(Mode, step);

    /// <summary>Where the bet of a decision goes.</summary>
    public virtual int SpotOf(int step) => Layout.Spots - 1;

    /// <summary>The entry of a "Choice" that carries it.</summary>
    public virtual int EntryOf(int step) => 0;

    /// <summary>Folds, unless the game lets a player check in this step.</summary>
    public void Pass(int step, Wager wager)
    {
        if (MayCheck(step)) return;
        wager.IsFolded = true;
        Array.Clear(wager.Stakes, 0, Forfeits);
    }

    /// <summary>For a player who gives no answer.</summary>
    public virtual int Default(Wager wager, List<Card> board) => Choices.Pass;

    /// <summary>Sensible play, from what the player can see.</summary>
    public abstract int Advise(int step, Wager wager, List<Card> board);

    /// <summary>By spot: lost, returned or the chips won. What it says of an empty spot does not count.</summary>
    public abstract long[] Results(Wager wager, Deal deal);

    public virtual JackpotHand? JackpotHand(Wager wager, Deal deal) => null;

    /// <summary>Even money or the given odds for the better hand; equal hands get their stakes back.</summary>
    protected static long Duel(int comparison, long stake, long odds = 1) =>
        comparison > 0 && odds > 0 ? stake * odds : comparison < 0 ? Wager.Lost : Wager.Returned;

    protected static HandResponse Best(params IEnumerable<Card> cards) => HandEvaluate.Evaluate(cards);

    /// <summary>The hole cards make a better kind of hand than the board alone.</summary>
    protected static bool Improves(List<Card> holes, List<Card> board) => Best([.. holes, .. board]).Id > Best(board).Id;

    protected virtual bool MayCheck(int step) => false;

    /// <summary>It comes from the bottom of the deck, so that the seeds fix it too: an ace brings one, and the card above it says how high.</summary>
    int MultiplierOf(Card[] bottom) => bottom[1].Rank != Card.Ace || !LuckySuits.Contains(bottom[1].Suit) ? 1 : bottom[0].Rank switch
    {
        Card.Ace => 5,
        13 => 4,
        12 or 11 => 3,
        _ => 2,
    };
}
