/*
 * Turns the odds of a game into titled rows of hand names and ratios, ready to be shown. Of picks
 * the sections by mode; nearly all go through Section, which reverses the ratios and pairs them
 * with hand numbers that count down from the best. The name of each number comes from a function,
 * as the same number means different hands in different bets.
 */
using static Vell.Rules.HandIds;

namespace Vell.Client;

/// <summary>What one bet pays, the best hand first.</summary>
public sealed record PaySection(string Title, (string Hand, string Pays)[] Rows)
{
    /// <summary>
    /// A section is multiplied only where the factor is handed on to it, so the others show their
    /// plain odds whatever the dial says. Several games take their ratios from rule classes instead
    /// of the given settings, and a mode without a case gives an empty array.
    /// </summary>
    public static PaySection[] Of(PokerMode mode, ModeConfig pays, int multiplier)
    {
        // Each best must fit the last ratio of its list, or all names shift. Ratios 0, 1, 4 with a
        // best of 3 give hand 3 at 4:1 and hand 2 at 1:1; hand 1 is dropped for its 0. That 0 is
        // skipped only after the pairing, so it keeps its number. Two ratios with a best of 8
        // belong to hands 8 and 7, because pairing ends with the shorter list.
        return mode switch
        {
            PokerMode.Trio =>
            [
                Section("Play", pays.Trio.Play.SkipLast(1), Three, multiplier, MiniStraightFlush),
                Section("PairPlus", pays.Trio.PairPlus, Three, multiplier, MiniRoyal),
                Section("SixCard", pays.Trio.SixCard, Five, multiplier),
            ],
            PokerMode.HighCardFlush =>
            [
                Section("Flush", pays.HighCardFlush.Flush, Five, best: 7),
                Section("StraightFlush", pays.HighCardFlush.Straight, id => HandEvaluate.HandNameLocalization(id, mode, isStraight: true), best: 7),
            ],
            PokerMode.Ultimate =>
            [
                Section("Trips", pays.Ultimate.Trips, Five, multiplier), Section("Blind", pays.Ultimate.Blind, Five, multiplier),
                AnyWin("Play"),
            ],
            PokerMode.HoldemBonus => [Section("Bonus", pays.HoldemBonus.Bonus, HandEvaluate.HandNameHoldemBonus, best: 8)],
            PokerMode.Ridem =>
            [
                Section("Ante", pays.Ridem.Ante, id => id == OnePair ? Localization.Text("PayTable/Tens") : Five(id)),
                Section("Lucky3", pays.Ridem.Lucy3, Three, best: MiniRoyal), Section("Lucky6", pays.Ridem.Lucy6, Five),
            ],
            PokerMode.Holdem357 =>
            [
                Section("Hand3", Holdem357Rules.Ratios[0], Three, best: MiniRoyal),
                Section("Hand5", Holdem357Rules.Ratios[1], id => id == OnePair ? Localization.Text("PayTable/Sixes") : Five(id)),
                Section("Hand7", Holdem357Rules.Ratios[2], Five), Section("AllLose", [Holdem357Rules.AllLoseOdds], _ => Localization.Text("Holdem357/Needs/3")),
            ],
            PokerMode.HoldemBet => [Section("Main", HoldemBetRules.Ratios, spot => Localization.Text(HoldemBetController.Facts.Spots[spot].NameKey!), best: 7)],
            PokerMode.BlackJack =>
            [
                Section("Hot3", pays.BlackJack.Hot3, id => Localization.Text($"PayTable/Hot3/{id}"), best: 5),
                Section("First3", pays.BlackJack.First3, id => Localization.Text($"PayTable/First3/{id}"), best: 4),
                Section("Pair", pays.BlackJack.Pair, id => Localization.Text($"PayTable/Pair/{id}"), best: 2),
                Section("BustIt", pays.BlackJack.BustIt, cards => Bust(cards == 8 ? "8+" : $"{cards}"), best: 8),
            ],
            PokerMode.CasinoHoldem =>
            [
                Section("Ante", pays.CasinoHoldem.Ante, Five),
                Section("AcesBonus", pays.CasinoHoldem.Bonus, id => id == OnePair ? Localization.Text("PayTable/Aces") : Five(id)),
            ],
            PokerMode.CaribbeanStud => [Section("Call", pays.CaribbeanStud.Call, Five), Section("FivePlusOne", pays.CaribbeanStud.Bonus, Five)],
            PokerMode.CaribbeanHoldem => [Section("Ante", pays.CaribbeanHoldem.Ante, Five), AnyWin("Call")],
            PokerMode.WildCardStud =>
            [
                Section("Blind", WildCardStudRatios.Blind, Five, best: FiveWilds),
                Section("Trips", WildCardStudRatios.Trips, Five, best: FiveWilds),
            ],
            PokerMode.Baccarat =>
            [
                new(Localization.Text("GameMode/Baccarat"),
                    [.. DuelGame.Baccarat().Round.Spots.Select(spot => (Localization.Text(spot.NameKey!), spot.Field!.Pays))]),
            ],
            _ => [],
        };

        // One row for a bet that pays the same for any hand: 1:1, or 3:1 at a factor of 3. The
        // hand number is ignored, so the default best does no harm.
        PaySection AnyWin(string bet) => Section(bet, [1], _ => Localization.Text("PayTable/AnyWin"), multiplier);
        // Names a hand for the current mode, and Three does so with the short names; cases that
        // need another wording for a single pair check for it before they call this.
        string Five(int id) => HandEvaluate.HandNameLocalization(id, mode);
        string Three(int id) => HandEvaluate.HandNameLocalization(id, mode, isMini: true);
    }

    /// <param name="ratios">From the lowest hand up, where a server may begin with the first that pays; a hand with 0 does not pay.</param>
    /// <param name="best">The hand that the last ratio belongs to.</param>
    static PaySection Section(string bet, IEnumerable<int> ratios, Func<int, string> nameOf, int multiplier = 1, int best = RoyalFlush) => new(
        Localization.Text($"History/Name/{bet}"),
        [.. ratios.Reverse().Zip(Enumerable.Sequence(best, 0, -1)).Where(hand => hand.First > 0)
            .Select(hand => (nameOf(hand.Second), $"{hand.First * multiplier}:1"))]);

    /// <summary>
    /// The count is put into the text through a token, which is shared state: it must be set before
    /// the text is fetched. The rows are built one after the other and keep finished strings, so
    /// the next count does not alter an earlier row.
    /// </summary>
    static string Bust(string cards)
    {
        Localization.SetToken("bustCards", Markup.Isolated(cards));
        return Localization.Text("PayTable/Bust");
    }
}
