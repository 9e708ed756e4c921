namespace Vell.Rules.Tests;

public class WinOddsTests
{
    static CancellationToken Cancel => TestContext.Current.CancellationToken;

    [Fact]
    public async Task Aces_against_kings_of_the_same_suits()
    {
        var odds = await WinOdds.OfShownHandsAsync(["As Ah", "Ks Kh"], "", "", Cancel);
        Assert.Equal([new(1_410_336, 9_308, 292_660), new(292_660, 9_308, 1_410_336)], odds);
    }

    [Theory]
    [InlineData("Ah Kh", "Qs Qd", "2h 7h 9c 3s", "", 15, 0, 29)]
    [InlineData("Ah Kh", "Qs Qd", "2h 7h 9c 3s", "As Ad Ac", 12, 0, 29)]
    [InlineData("Ah Kh", "Ad Kd", "2h 7s 9c 3s Tc", "", 0, 1, 0)]
    [InlineData("Xs Kh", "Qs Qd", "2h 7s 9c 3s 4c", "", 1, 0, 0)]
    [InlineData("2d 8d", "Qs Kd", "Xh 7s 9c 3s 2c", "", 1, 0, 0)]
    public async Task Shown_hands_are_counted_exactly(string first, string second, string board, string dead, long wins, long ties, long losses) =>
        Assert.Equal(new(wins, ties, losses), (await WinOdds.OfShownHandsAsync([first, second], board, dead, Cancel))[0]);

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
