/*
 * Pins the arithmetic of the small games (mines, higher or lower, coin, spin poker) to
 * hand-checkable numbers, so a changed rule or payout shows up as a changed constant. The tests
 * share no state, and each calls the rules directly with fixed input.
 */
namespace Vell.Rules.Tests;

public sealed class MiniGameRuleTests
{
    [Fact]
    public void A_seed_gives_its_known_mines_and_the_ladder_its_known_rungs()
    {
        Assert.Equal(
            [5, 14, 23],
            MineRules.MineShuffle(Use.Sha256("abc"), 3).Index().Where(cell => cell.Item).Select(cell => cell.Index));
        var fair = new MineConfig { Ratio = 0 };
        // With Ratio 0 a rung is the inverse of the chance to get there: 25/22 = 1.14 for one
        // cell, C(25,3) = 2300 for all 22 free cells.
        Assert.Equal(
            [1.14, 1.30, 1.49, 1.73, 2300],
            new[] { 1, 2, 3, 4, 22 }.Select(found => Math.Round(MineRules.Pay(fair, 3, found), 2)));
        // Nothing found pays nothing, and neither does 23, one more than the free cells.
        Assert.Equal([0, 230_000, 0], new[] { 0, 22, 23 }.Select(found => MineRules.Payout(fair, 100, 3, found)));
    }

    /// <summary>
    /// The last card dealt is the one to beat, and equal ranks win neither way: after 7h, 24 of 51
    /// are higher and 24 lower.
    /// </summary>
    [Theory]
    [InlineData("7h", 47.06, 47.06, 49.02, 50.98)]
    [InlineData("Kd 2d As", 93.88, 0.0, 48.98, 51.02)]
    public void Chances_count_the_unseen_cards_with_the_ace_low(string dealt, params double[] percents) => Assert.Equal(percents,
        Enumerable.Range(0, 4).Select(guess => Math.Round(100 * Hilo2Rules.Chance((Hilo2Choice)guess, dealt.Split(' ')), 2)));

    /// <summary>
    /// Only the first five hex digits count: 0x19cc0 is 105,664.
    /// </summary>
    [Theory]
    [InlineData("19cc0ff", 105_664, 0)]
    [InlineData("744f5ee", 476_405, 1)]
    public void The_coin_follows_from_five_digits(string hash, int number, int winner) =>
        Assert.Equal((number, winner), (new CoinFlipProof(hash).Number, new CoinFlipProof(hash).WinnerIndex));

    [Theory]
    [InlineData("Qh Qd 9c 9s 2h", "Qs Qc 9h 9d", 30, HandIds.FullHouse)]
    [InlineData("Th Jh Qh Kh 2c", "3c 4c 5c 6c", 0, HandIds.RoyalFlush)]
    [InlineData("9h 9d 9c 9s 2h", "3c 4c 5c 6c", 1500, HandIds.FourOfAKind)]
    [InlineData("9h 9d 9c 9s 2h", "As Ah Ad Ac", 1500, HandIds.HighCard)]
    public void A_line_pays_its_hand_and_hopes_for_what_its_last_card_could_make(
        string middleRow, string topRow, long win, int possible)
    {
        var deck = HandEvaluate.ToCardValues($"{topRow} 7d {middleRow} 2s 3s 4d 5d 7s");
        var line = Assert.Single(SpinPokerRules.Eval(new(), deck, line: 0, bet: 10));
        Assert.Equal((win, possible), (line.Win, line.PossibleHandId));
    }

    [Theory]
    [InlineData("")]
    [InlineData(".")]
    [InlineData("..")]
    public void A_seed_that_would_change_a_path_is_replaced(string seed) => Assert.Matches("^[a-z0-9]{10}$", Use.UsableSeed(seed));
}
