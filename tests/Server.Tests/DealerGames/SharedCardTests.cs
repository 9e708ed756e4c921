/*
 * Checks the pay of both games in two ways. The theory forces known cards on a real table, bets
 * the same on all spots and compares the message and the balance with the odds. The explicit test
 * leaves the table out: it shuffles millions of decks, asks the rules for their odds and sums up
 * what a bet gets back over time.
 */
namespace Vell.Server.Tests;

/// <summary>Hold'em 3-5-7 and hold'em bet, where the whole table bets on the same cards.</summary>
public class SharedCardTests : TableTest
{
    /// <param name="odds">By spot.</param>
    [Theory]
    [InlineData(PokerMode.Holdem357, "5h 5c Kd 9s 2h Jh Qs", new[] { 1, 0, 0, 0 })]
    [InlineData(PokerMode.Holdem357, "6h 2c Kd 9s 6d Kh Qs", new[] { 0, 1, 0, 0 })]
    [InlineData(PokerMode.Holdem357, "5h 2c Kd 9s 5d Kh Qs", new[] { 0, 0, 0, 1 })]
    [InlineData(PokerMode.Holdem357, "Ah 2c 3d 9s Jd 4h 5s", new[] { 6, 0, 4, 0 })]
    [InlineData(PokerMode.Holdem357, "Ah Kh Qh Jh Th 2c 2d", new[] { 100, 2000, 500, 0 })]
    [InlineData(PokerMode.HoldemBet, "Ah As Kd Qd Ac 9s 7h 4d 2c", new[] { 0, 1, 0, 0, 0, 0, 0, 0 })]
    [InlineData(PokerMode.HoldemBet, "2h 9c 3d 8d 7c 6s 5h Kd Kc", new[] { 0, 0, 1, 0, 0, 0, 0, 0 })]
    [InlineData(PokerMode.HoldemBet, "Ah Qs Jh Qd 9h Qc 4h 4s 7h", new[] { 0, 0, 1, 0, 19, 0, 0, 0 })]
    [InlineData(PokerMode.HoldemBet, "2c 3c 2d 3d Ah Kh Qh Jh Th", new[] { 23, 0, 0, 0, 0, 0, 0, 16_000 })]
    public void Every_spot_is_paid_by_the_cards(PokerMode mode, string cards, int[] odds)
    {
        var player = AmongThemselves(mode, 100 * SmallBlind)[0];
        // The balance checked at the end counts the spots alone, so the jackpot is switched off.
        player.Account.Settings.Jackpot = false;
        Force(player, cards);
        UntilNext(player, "BetStart");
        player.Bet([.. odds.Select(_ => 2L)]);
        player.Ready();
        UntilNext(player, "UpdateChips");

        var paid = player.Last<TrioBetInfo[]>("BetWinners")[0].Bet;
        // The message is checked for five spots at most, followed by the sum over all of them.
        // With eight spots, a win on the last one shows only in that sum.
        var total = Math.Min(odds.Length, 5);
        Assert.Equal(odds.Take(total).Append(odds.Sum()).Select(ratio => 2 * SmallBlind * ratio), paid[..(total + 1)]);
        // Odds are the profit, and a spot with odds 0 loses its bet: 6, 0, 4, 0 makes 6 - 1 + 4 -
        // 1 = 8 bets.
        Assert.Equal(Rich + 2 * SmallBlind * odds.Sum(ratio => ratio > 0 ? ratio : -1), player.Account.Info.Chip);
    }

    /// <summary>Takes minutes: for whoever changes a pay table. The figures are the spots of 3-5-7, those of hold'em bet, and the jackpot.</summary>
    [Fact(Explicit = true)]
    public void With_the_tables_own_shuffle_every_bet_returns_most_but_not_all()
    {
        const int Rounds = 8_000_000;
        // Places 0 to 3 are the spots of 3-5-7, 4 to 11 those of hold'em bet, and the last is the
        // jackpot.
        var (back, rules) = (new long[13], JackpotRules.Of(PokerMode.Holdem357)!);
        for (var round = 0; round < Rounds; round++)
        {
            // The round's number is the seed, so a run can be repeated exactly, and both games
            // read the same deck.
            var cards = Deck.GetCards(Use.Sha256($"{round}"));
            var deal = HoldemBetRules.Deal(cards.Select(card => card.Value));
            for (var spot = 0; spot < 12; spot++)
                back[spot] += Wager.Proceeds(1, spot < 4 ? Holdem357Rules.Odds(spot, cards) : HoldemBetRules.Odds(spot - 4, deal));
            // The jackpot bet is 100 instead of 1, so dividing by the rounds already gives
            // percent; the spots need the factor 100 below.
            back[^1] += rules.Prize(new(Holdem357Rules.Hand(2, cards).Id), 50 * (rules.Least + rules.Most), bet: 100);
        }
        double[] returns = [.. back[..^1].Select(chips => 100.0 * chips / Rounds), (double)back[^1] / Rounds];

        TestContext.Current.TestOutputHelper!.WriteLine(string.Join(' ', returns.Select(percent => $"{percent:0.0}")));
        Assert.All(returns, percent => Assert.InRange(percent, 90, 99.5));
    }
}
