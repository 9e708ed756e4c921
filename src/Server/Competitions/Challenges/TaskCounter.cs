/*
 * Works out how far one result moves a task of a given type, with 0 for no progress; Challenges
 * calls it for each task that counts at the table. Yes-or-no conditions go through One, while
 * chips, cards, knockouts and side bets can add more than 1. The code relies on the order of
 * ChallengeTargetType, as it uses ranges of it and distances between its values.
 */
using static Vell.Rules.ChallengeTargetType;

namespace Vell.Server;

/// <summary>What a hand or a tournament adds to each kind of task.</summary>
static class TaskCounter
{
    /// <summary>
    /// Play counts every finished tournament; the win is asked for only with Win, as &amp;&amp;
    /// binds before ||.
    /// </summary>
    public static long Count(ChallengeTargetType type, FinishedTournament result) => One(type == Play || type == Win && result.IsWonFromTown);

    /// <summary>
    /// Distances from the first type of a range pick the case: Aces + 2 looks for the rank two
    /// below the ace, and Flush4Plus asks for 4 where the next type asks for 5.
    /// </summary>
    public static long Count(ChallengeTargetType type, FinishedHand hand) => type switch
    {
        WinChips => hand.IsTournament ? 0 : Math.Max(0, hand.TownProfit),
        PlayHands => 1,
        WinHands => One(hand.Mode.IsDealerTable() ? hand.Profit > 0 : hand.IsWonFromTown),
        Raise => One(hand.HasRaised),
        Allin => One(hand.IsAllIn),
        Jackpot => One(hand.Jackpot > 0),
        >= Spades and <= Diamonds => hand.Cards.Count(card => !card.IsJoker && card.Suit[0] == "shcd"[type - Spades]),
        >= HighCard and <= FullHouse => One(Made(hand) == type),
        >= Aces and <= Jacks => hand.Cards.Count(card => card.Rank == Card.Ace - (type - Aces)),
        BlackJack => One(hand.Mode.IsBlackJack() && BlackJackValue.IsBlackJack(hand.Cards)),
        Joker => hand.Cards.Count(card => card.IsJoker),
        Flush4Plus or Flush5Plus => One(hand.Mode.IsHighCardFlush() && hand.Rank.Id >= 4 + (type - Flush4Plus)),
        StraightFlush3Plus or StraightFlush4Plus => One(hand.Mode.IsHighCardFlush() && hand.Rank.Straight.Count >= 3 + (type - StraightFlush3Plus)),
        Knockout => hand.IsTournament && hand.IsWithTown ? hand.Knockouts : 0,
        PlaySideBet => SideBets(hand).Count(),
        WinSideBet => SideBets(hand).Count(spot => hand.Results[spot] > 0),
        _ => 0,
    };

    static long One(bool happened) => happened ? 1 : 0;

    /// <summary>The hand that the player held at the end; none after a fold or before the flop.</summary>
    static ChallengeTargetType? Made(FinishedHand hand)
    {
        // Null equals no type, so such a hand adds nothing.
        if (hand.IsFolded || hand.Cards is [] || hand.Mode is PokerMode.BlackJack or PokerMode.HighCardFlush) return null;
        // Only the exact hand counts, so a flush does not move a task for a pair, and anything
        // above a full house moves none of these.
        if (!hand.Mode.IsTrio()) return hand.Cards.Count + hand.Board.Count >= 5 && hand.Rank.Id <= HandIds.FullHouse ? HighCard + hand.Rank.Id : null;
        return hand.Rank.Id switch
        {
            HandIds.HighCard => HighCard,
            HandIds.OnePair => OnePair,
            HandIds.MiniFlush => Flush,
            HandIds.MiniStraight => Straight,
            HandIds.MiniTrips => ThreeOfAKind,
            _ => null,
        };
    }

    /// <summary>
    /// Only spots with a stake are listed, so two side bets in one hand count as 2.
    /// </summary>
    static IEnumerable<int> SideBets(FinishedHand hand) =>
        hand.Table.Dealer is HouseDealer dealer ? dealer.Layout.SideBets.Where(spot => hand.Stakes[spot] > 0) : [];
}
