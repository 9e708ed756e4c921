using static Vell.Rules.HoldemBetRules;

namespace Vell.Client;

/// <summary>Hold'em bet: everybody bets on two open hands that share a board.</summary>
public sealed class HoldemBetController : DealerTableController
{
    internal static readonly DealerGame Facts = new(
    [
        Duel(Tie, "Tie", new(0, 92), new(680, 84)),
        Duel(Left, "LeftHand", new(-572, -22), new(236, 240)), Duel(Right, "RightHand", new(572, -22), new(236, 240)),
        Hand(HandIds.Flush, new(-132, -187), new(256, 150)), Hand(HandIds.FullHouse, new(132, -187), new(256, 150)),
        Hand(HandIds.FourOfAKind, new(-357, -96), new(178, 224)), Hand(HandIds.StraightFlush, new(357, -96), new(178, 224)),
        Hand(HandIds.RoyalFlush, new(0, -46), new(520, 108)),
    ])
    {
        BetEntries = 8,
        TotalEntry = 5,
        ResumesWindow = false,
        HasAutoAnte = false,
        IsQuiet = true,
        CountdownPlace = TablePlaces.BesideTray,
    };

    /// <summary>Seconds from one losing stack to the next.</summary>
    const double SweepBeat = 0.02;

    readonly Dictionary<(int Slot, int Spot), Point> _landed = [];

    /// <summary>Unknown to who has come after it.</summary>
    HoldemBetCardInfo? _deal;

    /// <summary>The deal that the strip was last told of, which a rejoin shows once more.</summary>
    string? _lastDeal;

    int _roomId;

    public HoldemBetController(Room room) : base(room, Facts)
    {
        Hands = Layer.Add(new TwoHands(room));
        LastWins = Layer.Add(new LastWins(), new Point(0, 440));
        Layer.Add(new Crowd(room), LoneSeat.Others.Sit);
        Layer.Add(new LocalizedText { TranslationName = "HoldemBet/WinsWith", Classes = { "rule", "centred" } }, new Point(0, 33));
    }

    public TwoHands Hands { get; }
    public LastWins LastWins { get; }

    public override void Show(TableState state)
    {
        base.Show(state);
        if (_roomId != Room.Info!.RoomId) LastWins.Clear();
        _roomId = Room.Info.RoomId;
        if (Card.Split(state.Cards) is { Length: DealtCards } cards) Open(Deal(cards), animate: false);
    }

    public override void BetStart(int timeLeft, int step)
    {
        Audio.PlayOneShot(Audio._audio.BlackJackPlaceYourBets);
        OpenWindow(timeLeft, step: 0);
    }

    public void HoldemBetCards(HoldemBetCardInfo info)
    {
        Open(info, animate: true);
        PlayWithSharedCards();
    }

    public override void Choice(TrioBetInfo choice) { }

    /// <summary>The cards tell which fields have won, and a result only the seat's total. What has won lies there until the round is cleared.</summary>
    public override void Winners(List<TrioBetInfo> winners)
    {
        if (_deal is null)
        {
            Settle(winners);
            return;
        }
        foreach (var result in winners) Book(result.SitNo, result.SitInChip, result.ChipAmount, show: false);
        var lost = Bets.InUse.Select(bet => bet.Spot).OfType<(int SitNo, int Spot)>().Where(bet => Odds(bet.Spot, _deal) == 0);
        foreach (var (order, (sitNo, spot)) in lost.OrderBy(bet => bet.Spot).Index())
            After(sitNo, (order + 1) * SweepBeat, () => Bets.Fold(sitNo, spot));
    }

    public override void Clear(bool isAll)
    {
        base.Clear(isAll);
        _deal = null;
        Hands.Clear();
        _landed.Clear();
    }

    /// <summary>A seat's chips on a field lie where its first bet of the round has landed.</summary>
    public override (Point Place, double Scale) SpotPlace(int slot, int spot)
    {
        var scale = Room.CurrentUserIsSit && slot == Room.Info!.MaxPlayers / 2 ? 0.8 : TrioBet.HeapScale;
        if (!_landed.TryGetValue((slot, spot), out var place)) place = _landed[(slot, spot)] = Scattered(spot, scale);
        return (place, scale);
    }

    /// <summary>The crowd's chips fall where they like. The viewer's stay together, so that their amount can be read.</summary>
    public override Point? StrayPlace(int sitNo, int spot) => IsOwn(sitNo) ? null : Scattered(spot, TrioBet.HeapScale);

    static Point Scattered(int spot, double scale) => Facts.Spots[spot].Field!.Clear(TablePlaces.Scattered(spot), scale);

    static BetSpot Duel(int spot, string name, Point middle, Size size) => Spot(spot, $"History/Name/{name}", middle, size, LastWins.Tints[spot]);

    static BetSpot Hand(int handId, Point middle, Size size) =>
        Spot(handId - HandOffset, HandEvaluate.HandNameKey(handId, PokerMode.Holdem), middle, size, "ActionBlind");

    static BetSpot Spot(int spot, string nameKey, Point middle, Size size, string tint) =>
        new(nameKey, SpotKind.Main) { Field = new(middle, size, tint, $"{HoldemBetRules.Ratios[spot]}:1") };

    void Open(HoldemBetCardInfo deal, bool animate)
    {
        _deal = deal;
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
