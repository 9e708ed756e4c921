using static Vell.Rules.PokerMode;

namespace Vell.Client;

/// <summary>What the history shows of a game: how many cards a seat gets, what lies in the middle, and the names of the bet spots.</summary>
sealed record LogFamily(int HoleCards, LogFamily.Hand[] Middle, params string[] Spots)
{
    static readonly Hand Board = new("Board", 5);
    static readonly Hand[] BoardAndDealer = [Board, new("Dealer", 2, IsApart: true)];

    public bool HasDealerHoles => Middle == BoardAndDealer;

    public static LogFamily Of(PokerMode mode) => mode switch
    {
        Trio => new(3, [new("Dealer", 3)], "Ante", "PairPlus", "SixCard", "Play"),
        HighCardFlush => new(7, [new("Dealer", 7)], "Ante", "Flush", "StraightFlush", "Call"),
        WildCardStud => new(5, [new("Dealer", 5)], "Ante", "Blind", "Trips", "Play"),
        CaribbeanStud => new(5, [new("Dealer", 5)], "Ante", "FivePlusOne", "Call"),
        Ultimate => new(2, BoardAndDealer, "Ante", "Blind", "Trips", "Play"),
        HoldemBonus => new(2, BoardAndDealer, "Ante", "Flop", "Turn", "River", "Bonus"),
        CasinoHoldem => new(2, BoardAndDealer, "Ante", "AcesBonus", "Call"),
        CaribbeanHoldem => new(2, BoardAndDealer, "Ante", "Call"),
        Ridem => new(3, [new("Board", 3)], "Bet1", "Bet2", "Bet3", "Lucky3", "Lucky6"),
        BlackJack => new(2, [new("Dealer", 2)], "Main", "Hot3", "First3", "Pair", "BustIt"),
        Holdem357 => new(0, [new("Hand3", 3), new("Hand5", 2, Skip: 3), new("Hand7", 2, Skip: 5)], "Hand3", "Hand5", "Hand7"),
        DragonTiger => new(0, [new("Dragon", 1), new("Tiger", 1, IsApart: true)], "Dragon", "Tiger", "Tie"),
        Baccarat => new(0, [new("Player", 2), new("Banker", 2, IsApart: true)], "Player", "Banker", "Tie", "PlayerPair", "BankerPair"),
        _ => new(mode.HoleCards(), [Board]),
    };

    public static string[] Split(string cards) => cards.Split(',', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>With face-down cards for those that are missing.</summary>
    public static string[] FillUp(IEnumerable<string> cards, int count) => [.. cards, .. Enumerable.Repeat(Card.Hidden, Math.Max(0, count - cards.Count()))];

    public static string HandName(long handId, PokerMode mode) => HandEvaluate.HandNameLocalization((int)handId, mode, isMini: mode == Trio);

    /// <summary>Cards in the middle of the table.</summary>
    /// <param name="Count">As many as are dealt at least.</param>
    /// <param name="IsApart">Recorded as <see cref="GameLogDto.DealerCards"/>, not among <see cref="GameLogDto.Cards"/>.</param>
    public sealed record Hand(string Name, int Count, int Skip = 0, bool IsApart = false);
}
