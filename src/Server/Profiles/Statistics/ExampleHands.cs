/*
 * Makes up plausible cards for hands that were never dealt. Best picks the kinds to show for a
 * game, and the public Of takes the kind from a recorded win. Both end in the private Of, which
 * has Pattern write the hand with placeholder suits and then swaps in real ones. All chance comes
 * from the Random passed along, so equal seeds give equal cards as long as the order of draws is
 * kept.
 */
using static Vell.Rules.HandIds;

namespace Vell.Server;

/// <summary>Cards that make a given hand, for the past of the townsfolk. In a pattern, the suits a to d stand for four different ones.</summary>
static class ExampleHands
{
    /// <summary>
    /// Ordered from low to high, because Run cuts its straights out of it. For five cards it starts
    /// between the 3 and the 9, so the highest is 9 to K.
    /// </summary>
    const string Ranks = "23456789TJQKA";

    public static string[] Of(SpecialWinner win)
    {
        var kind = new HandSelectorInfo(win.HandId) { isTrioMini = win.IsTrioMini, isStraightFlush = win.IsStraightFlush, isJackpot = win.IsJackpot };
        // The time of the win is the seed, so the same win shows the same cards on every call.
        return Of(win.Mode, kind, new((int)win.Time));
    }

    /// <summary>The best hands of a game's statistics: the rarest that were reached, else modest ones.</summary>
    public static string[][] Best(PokerMode mode, HandSelectorInfo[] reached, Random random)
    {
        // For blackjack the number is a count of cards: 5 with up to two kinds reached, 6 with
        // three to five, 7 with six to eight.
        HandSelectorInfo[] kinds = mode switch
        {
            PokerMode.DragonTiger or PokerMode.Baccarat => [],
            PokerMode.Trio or PokerMode.Ridem => [Rarest(new(MiniStraight) { isTrioMini = true }), Rarest(new(FullHouse))],
            PokerMode.HighCardFlush => [Rarest(new(5)), Rarest(new(3) { isStraightFlush = true })],
            PokerMode.BlackJack => [new(5 + reached.Length / 3) { isJackpot = true }],
            PokerMode.HoldemBonus => [new(FullHouse + reached.Length)],
            _ => [Rarest(new(FullHouse))],
        };
        // Hold'em bonus is dealt as plain hold'em, since its own patterns in Pattern are only hole
        // cards.
        return [.. kinds.Select(kind => Of(mode == PokerMode.HoldemBonus ? PokerMode.Holdem : mode, kind, random))];

        // Takes the first match, so reached must list the rarest first. Both flags have to agree,
        // which keeps a three-card hand from standing in for a five-card one.
        HandSelectorInfo Rarest(HandSelectorInfo modest) =>
            reached.FirstOrDefault(kind => kind.isTrioMini == modest.isTrioMini && kind.isStraightFlush == modest.isStraightFlush, modest);
    }

    /// <summary>A hand that wins a share of a game's jackpot, near to the given one.</summary>
    public static HandSelectorInfo JackpotKind(PokerMode mode, HandSelectorInfo near) => mode switch
    {
        PokerMode.BlackJack => new(5),
        PokerMode.HighCardFlush => new(5) { isStraightFlush = true },
        PokerMode.Holdem357 when near.isTrioMini => new(FullHouse),
        _ => near,
    };

    static string[] Of(PokerMode mode, HandSelectorInfo kind, Random random)
    {
        // The letters a to d index the shuffled suits: if these are d, h, s, c, then "Qa Ka Aa"
        // becomes "Qd Kd Ad".
        var suits = "shdc".ToCharArray();
        random.Shuffle(suits);
        return [.. Pattern(mode, kind, random).Split(' ').Select(card => $"{card[0]}{suits[card[1] - 'a']}")];
    }

    static string Pattern(PokerMode mode, HandSelectorInfo kind, Random random)
    {
        var ranks = Ranks.ToCharArray();
        random.Shuffle(ranks);
        // Taken from a shuffled list, so the two ranks always differ.
        var (one, other) = (ranks[0], ranks[1]);
        // The first matching arm wins, so the order matters: jackpot hands precede the other
        // blackjack hands, and the three-card hands precede the general ones. What HandId means
        // depends on the game: for high card flush it is the number of cards, at most seven. The
        // blackjack jackpot hands all add up to 21, such as 3, 5, 2, 4 and 7.
        return (mode, kind.HandId) switch
        {
            (PokerMode.HighCardFlush, var size) => kind.isStraightFlush ? Run(size) : string.Join(' ', "AQT8643"[..size].Select(rank => $"{rank}a")),
            (PokerMode.BlackJack, var count) when kind.isJackpot =>
                count switch { 5 => "3a 5b 2c 4a 7d", 6 => "2a 4b Ac 3a 5d 6b", _ => "2a 3b Ac 2d 4a 3c 6b" },
            (PokerMode.BlackJack, 1) => Run(3),
            (PokerMode.BlackJack, 2) => $"{one}a {one}a {one}a",
            (PokerMode.BlackJack, 3) => "7a 7b 7c",
            (PokerMode.BlackJack, 4) => "7a 7a 7a",
            (PokerMode.BlackJack, var count) => count switch { 6 => "2a 3b 4c 2d 5a Kb", 7 => "2a 2b 3c 2d 3a 4b Qc", _ => "2a 2b 3c 2d 3a Ab 3d 9c" },
            (PokerMode.HoldemBonus, var bonus) => bonus switch { 6 => "Aa Ka", 7 => "Aa Ab", _ => "Aa Ab Ac Ad" },
            (PokerMode.DragonTiger, _) => $"{one}a {one}a",
            (PokerMode.Baccarat, _) => $"{one}a {one}b",
            (PokerMode.WildCardStud, FiveWilds) => "Xa Xb Xc Xd Xa",
            (PokerMode.WildCardStud, FiveOfAKind) => $"{one}a {one}b {one}c {one}d Xa",
            (_, MiniRoyal) when kind.isTrioMini => "Qa Ka Aa",
            (_, MiniStraightFlush) when kind.isTrioMini => Run(3),
            (_, MiniTrips) when kind.isTrioMini => $"{one}a {one}b {one}c",
            (_, MiniStraight) when kind.isTrioMini => "9a Tb Jc",
            (_, >= RoyalFlush) => "Ta Ja Qa Ka Aa",
            (_, StraightFlush) => Run(5),
            (_, FourOfAKind) => $"{one}a {one}b {one}c {one}d {other}a",
            _ => $"{one}a {one}b {one}c {other}a {other}d",
        };

        // Never up to the ace, which would be a royal one.
        string Run(int length) => string.Join(' ', Ranks.Substring(random.Next(1, Ranks.Length - length), length).Select(rank => $"{rank}a"));
    }
}
