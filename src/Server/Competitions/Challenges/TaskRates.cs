using static Vell.Rules.ChallengeTargetType;
using Rate = (Vell.Rules.ChallengeTargetType Type, double PerHand);

namespace Vell.Server;

/// <summary>The kinds of task that can be done in each game, and about how far an ordinary hand brings them. Chips are counted in small blinds.</summary>
static class TaskRates
{
    static readonly Rate[] SevenCards = [(OnePair, 0.22), (TwoPair, 0.12), (ThreeOfAKind, 0.03), (Straight, 0.025), (Flush, 0.016), (FullHouse, 0.014)];

    public static IEnumerable<Rate> Of(PokerMode mode) =>
        [(PlayHands, 1), .. Winning(mode), .. Betting(mode), .. Dealt(mode), .. Made(mode), .. Watching(mode)];

    static Rate[] Winning(PokerMode mode) => mode switch
    {
        PokerMode.SitNGo => [(WinHands, 0.25), (Play, 0.06), (Win, 0.02), (Knockout, 0.05)],
        _ => [(WinHands, mode.IsDealerTable() ? 0.35 : 0.25), (WinChips, 3)],
    };

    static Rate[] Betting(PokerMode mode) => mode switch
    {
        PokerMode.Any or PokerMode.CaribbeanHoldem or PokerMode.Holdem357 => [],
        _ when mode.IsDealerTable() => [(PlaySideBet, 0.6), (WinSideBet, 0.07)],
        _ => [(Raise, 0.35), (Allin, 0.06)],
    };

    /// <summary>Videos belong to no game. A task never asks for more than a day has.</summary>
    static Rate[] Watching(PokerMode mode) => mode == PokerMode.Any ? [(Video, 0.12)] : [];

    /// <summary>One suit and one rank, so that they do not crowd out the rest.</summary>
    static Rate[] Dealt(PokerMode mode)
    {
        if (mode is PokerMode.Any or PokerMode.Baccarat or PokerMode.DragonTiger || mode.HoleCards() == 0) return [];
        var (cards, ranks) = (mode.HoleCards(), Deck.Of(mode, maxPlayers: 9).Count / 4.0);
        return [(Spades + Random.Shared.Next(4), cards / 4.0), (Aces + Random.Shared.Next(4), cards / ranks)];
    }

    static Rate[] Made(PokerMode mode) => mode switch
    {
        PokerMode.Any or PokerMode.Baccarat or PokerMode.DragonTiger or PokerMode.Holdem357 or PokerMode.HoldemBet => [],
        PokerMode.Royal or PokerMode.VellRoyal or PokerMode.KingRoyal or PokerMode.KingVellRoyal => [(TwoPair, 0.2), (Straight, 0.08), (FullHouse, 0.1)],
        PokerMode.Omaha => [(OnePair, 0.14), (TwoPair, 0.18), (ThreeOfAKind, 0.045), (Straight, 0.06), (Flush, 0.035), (FullHouse, 0.03)],
        PokerMode.Joker => [.. SevenCards, (Joker, 0.14)],
        PokerMode.BlackJack => [(BlackJack, 0.047)],
        PokerMode.Trio => [(HighCard, 0.35), (OnePair, 0.17), (Flush, 0.05), (Straight, 0.03)],
        PokerMode.CaribbeanStud or PokerMode.Ridem => [(OnePair, 0.35), (TwoPair, 0.045), (ThreeOfAKind, 0.02)],
        PokerMode.WildCardStud => [(OnePair, 0.35), (ThreeOfAKind, 0.12), (Joker, 0.45)],
        PokerMode.HighCardFlush => [(Flush4Plus, 0.22), (Flush5Plus, 0.03), (StraightFlush3Plus, 0.08), (StraightFlush4Plus, 0.01)],
        _ => SevenCards,
    };
}
