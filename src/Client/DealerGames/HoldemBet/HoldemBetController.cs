using static Vell.Rules.HoldemBetRules;

namespace Vell.Client;

/// <summary>Hold'em bet: everybody bets on two open hands that share a board.</summary>
public sealed class HoldemBetController : DealerTableController
{
    internal static readonly DealerGame Facts = new(
    [
        Duel(Tie, "Tie", x: 0, width: 300), Duel(Left, "LeftHand", x: -402, width: 480), Duel(Right, "RightHand", x: 402, width: 480),
        .. Enumerable.Range(HandIds.Flush, 5).Select(Hand),
    ])
    {
        LastStep = 0,
        BetEntries = 8,
        TotalEntry = 8,
        Beat = 0.02,
        ResumesWindow = false,
        HasAutoAnte = false,
        IsQuiet = true,
        CountdownPlace = new(0, 226),
    };

    /// <summary>The deal that the strip was last told of, which a rejoin shows once more.</summary>
    string? _lastDeal;

    int _roomId;

    public HoldemBetController(Room room) : base(room, Facts)
    {
        Hands = Layer.Add(new TwoHands(room));
        LastWins = Layer.Add(new LastWins(), new Point(0, 440));
        Layer.Add(new Crowd(room), LoneSeat.Others.Sit);
        Layer.Add(new LocalizedText { TranslationName = "HoldemBet/WinsWith", Classes = { "rule", "centred" } }, new Point(0, -46));
    }

    public TwoHands Hands { get; }
    public LastWins LastWins { get; }

    public override void Show(TableState state)
    {
        base.Show(state);
        if (_roomId != Room.Info!.RoomId) LastWins.Clear();
        _roomId = Room.Info.RoomId;
        if (state.Cards != "") Open(Deal(Card.Split(state.Cards)), animate: false);
    }

    public override void BetStart(int timeLeft, int step)
    {
        Audio.PlayOneShot(Audio._audio.BlackJackPlaceYourBets);
        base.BetStart(timeLeft, step: 0);
    }

    public void HoldemBetCards(HoldemBetCardInfo info)
    {
        Open(info, animate: true);
        PlayWithSharedCards();
    }

    public override void Choice(TrioBetInfo choice) { }

    public override void Clear(bool isAll)
    {
        base.Clear(isAll);
        Hands.Clear();
    }

    static BetSpot Duel(int spot, string name, double x, double width) => Spot(spot, $"History/Name/{name}", new(x, 46), width, LastWins.Tints[spot]);

    static BetSpot Hand(int handId) =>
        Spot(handId - HandOffset, HandEvaluate.HandNameKey(handId, PokerMode.Holdem), new((handId - HandIds.FourOfAKind) * 192, -140), 184, "ActionBlind");

    static BetSpot Spot(int spot, string nameKey, Point middle, double width, string tint) =>
        new(nameKey, SpotKind.Main) { Field = new(middle, new(width, 156), tint, $"{HoldemBetRules.Ratios[spot]}:1") };

    void Open(HoldemBetCardInfo deal, bool animate)
    {
        Hands.Lay(deal, animate);
        if (animate) Room.Motion.After(TwoHands.OpenSeconds, Judge);
        else Judge();

        void Judge()
        {
            Hands.Judge(deal);
            foreach (var (spot, key) in Felt.Keys.Index()) key.HasWon = Odds(spot, deal) > 0;
            var cards = string.Concat([.. deal.P1, .. deal.P2, .. deal.Cards]);
            if (cards != _lastDeal) LastWins.Add(deal.Win[0]);
            _lastDeal = cards;
        }
    }
}
