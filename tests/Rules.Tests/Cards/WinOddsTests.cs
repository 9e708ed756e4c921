/*
 * Checks the exact and the estimated poker odds of WinOdds against known counts and against a
 * plain enumeration written here. The exact tests compare whole numbers of wins, ties and losses,
 * while the test against unseen opponents compares a fraction within a tolerance. Every call
 * passes the running test's cancellation token, except the one that cancels a source of its own.
 */
namespace Vell.Rules.Tests;

public class WinOddsTests
{
    static CancellationToken Cancel => TestContext.Current.CancellationToken;

    [Fact]
    public async Task Aces_against_kings_of_the_same_suits()
    {
        var odds = await WinOdds.OfShownHandsAsync(["As Ah", "Ks Kh"], "", "", Cancel);
        // Four known cards leave 48, so the three counts add up to C(48,5) = 1,712,304 boards; the
        // second hand's wins are the first hand's losses.
        Assert.Equal([new(1_410_336, 9_308, 292_660), new(292_660, 9_308, 1_410_336)], odds);
    }

    /// <summary>
    /// With one board card missing, 44 cards are left: nine hearts, three aces and three kings win,
    /// which makes 15. Three dead aces take wins away, not losses: 12 and 29.
    /// </summary>
    [Theory]
    [InlineData("Ah Kh", "Qs Qd", "2h 7h 9c 3s", "", 15, 0, 29)]
    [InlineData("Ah Kh", "Qs Qd", "2h 7h 9c 3s", "As Ad Ac", 12, 0, 29)]
    [InlineData("Ah Kh", "Ad Kd", "2h 7s 9c 3s Tc", "", 0, 1, 0)]
    [InlineData("Xs Kh", "Qs Qd", "2h 7s 9c 3s 4c", "", 1, 0, 0)]
    [InlineData("2d 8d", "Qs Kd", "Xh 7s 9c 3s 2c", "", 1, 0, 0)]
    public async Task Shown_hands_are_counted_exactly(string first, string second, string board, string dead, long wins, long ties, long losses) =>
        Assert.Equal(new(wins, ties, losses), (await WinOdds.OfShownHandsAsync([first, second], board, dead, Cancel))[0]);

    [Theory]
    [InlineData("Th")]
    [InlineData("Th 9h 2d")]
    public async Task Shortcuts_for_boards_of_equal_ranks_lead_to_what_counting_each_would(string board)
    {
        string[] hands = ["Ah Kh", "8h 7h", "Qs Js", "2c 3d"];
        var known = hands.Select(hand => CardSet.Of(HandEvaluate.ToCardValues($"{hand} {board}"))).ToArray();
        var rest = Deck.Holdem.Select(CardSet.Of).Where(card => known.All(hand => (hand & card) == 0)).ToArray();
        var (wins, ties, boards) = (new long[4], new long[4], 0);
        // The board is already part of each known hand, so only the missing cards are dealt:
        // C(43,4) = 123,410 boards after one card, C(41,2) = 820 after three.
        Count(0, 0, 5 - HandEvaluate.ToCardValues(board).Count);
        Assert.Equal(wins.Zip(ties, (won, tied) => new ShowdownOdds(won, tied, boards - won - tied)),
            await WinOdds.OfShownHandsAsync(hands, board, "", Cancel));

        void Count(ulong added, int from, int missing)
        {
            // Going on from next + 1 deals each set of cards once, whatever its order.
            for (var next = from; missing > 0 && next < rest.Length; next++) Count(added | rest[next], next + 1, missing - 1);
            if (missing > 0) return;
            boards++;
            var strengths = known.Select(hand => CardSet.Strength(hand | added)).ToArray();
            var best = strengths.Max();
            var counts = strengths.Count(strength => strength == best) == 1 ? wins : ties;
            for (var hand = 0; hand < 4; hand++) counts[hand] += strengths[hand] == best ? 1 : 0;
        }
    }

    /// <summary>
    /// A tie is worth a half even when three hands share it, as the last row shows.
    /// </summary>
    [Theory]
    [InlineData("As Ah", "", 1, 5, 0.852)]
    [InlineData("Xs Xx", "", 2, 5, 0.735)]
    [InlineData("As Ks Qs Js Ts", "", 2, 5, 1)]
    [InlineData("2d 3c", "As Ks Qs Js Ts", 2, 5, 0.5)]
    public async Task One_hand_against_strangers(string own, string board, int opponents, int boardSize, double chance) =>
        Assert.Equal(chance, await WinOdds.OfHandAsync(own, board, "", opponents, boardSize, Cancel), tolerance: 0.015);

    [Fact]
    public async Task A_computation_can_be_cancelled()
    {
        using var source = new CancellationTokenSource();
        var odds = WinOdds.OfShownHandsAsync(Enumerable.Repeat("", 200), "", "", source.Token);
        await source.CancelAsync();
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => odds);
    }
}
