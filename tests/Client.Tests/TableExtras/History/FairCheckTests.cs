/*
 * Builds a finished hand from known seeds and checks which verdict FairCheck gives when the order
 * of the deal or the announced hash is right, wrong or missing.
 */
namespace Vell.Client.Tests;

public class FairCheckTests
{
    /// <param name="dealt">The seats in the order in which the viewer saw them get their cards.</param>
    [Theory]
    [InlineData("2,0,1", true, FairVerdict.Fair)]
    [InlineData("0,1,2", true, FairVerdict.Failed)]
    [InlineData("2,0,1", false, FairVerdict.Failed)]
    [InlineData("2,0,1", null, FairVerdict.Revealed)]
    [InlineData("", true, FairVerdict.Revealed)]
    public void Cards_are_checked_in_the_order_of_the_deal(string dealt, bool? isAnnounced, FairVerdict verdict)
    {
        // The deck follows from the table's seed and then the players' seeds in seat order:
        // "table" + "a" + "b" + "c".
        var deck = Deck.GetCards(PokerMode.Holdem, 9, Use.Sha256("tableabc"));
        var log = new GameLogDto
        {
            MaxPlayers = 9, IsAllinWar = true, Seed = "table", Cards = string.Join(',', deck[6..11]),
            SeedHashes = [isAnnounced switch { true => Use.Sha512("table"), false => Use.Sha256("another"), null => "-" }],
            Sits = [Seat(0, "a", place: 1), Seat(1, "b", place: 2), Seat(2, "c", place: 0)],
            DealtSits = dealt == "" ? null : [.. dealt.Split(',').Select(int.Parse)],
        };
        Assert.Equal(verdict, new FairCheck(log).Verdict);

        // Three players get one card each, twice around, so place 0 holds cards 0 and 3 and the
        // board starts at 6. Seat 2 has place 0, which makes 2,0,1 the true order.
        LogSitDto Seat(int sitNo, string seed, int place) => new() { SitNo = sitNo, Seed = seed, Cards = [$"{deck[place]},{deck[place + 3]}", ""] };
    }
}
