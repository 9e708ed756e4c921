/*
 * Pins down how cards are read from text, what each is worth in the different games, and which
 * cards and order a deck has for a mode, a number of seats and a hash.
 */
namespace Vell.Rules.Tests;

public class DeckTests
{
    [Theory]
    [InlineData("Ah", 14, 1, 11, 1)]
    [InlineData("Kd", 13, 13, 10, 10)]
    [InlineData("7c", 7, 7, 7, 7)]
    [InlineData("Xx", -1, -1, -1, -1)]
    [InlineData("?", 0, 0, 0, 0)]
    public void A_card_knows_its_values(string text, int rank, int aceLow, int blackJack, int blackJackLow)
    {
        var card = new Card(text);
        // Rank -1 is what marks a joker, while "?" is a card of rank 0 and none.
        Assert.Equal((rank, aceLow, blackJack, blackJackLow, rank == -1), (card.Rank, card.Rank1, card.BlackJackRank, card.BlackJackRank1, card.IsJoker));
    }

    [Fact]
    public void A_cleared_joker_stays_a_joker()
    {
        var card = new Card("Xs");
        card.Clear();
        Assert.Equal((true, "", -1, 0), (card.IsJoker, card.Value, card.Rank1, card.BlackJackRank1));
    }

    [Fact]
    public void Bad_cards_and_hashes_are_refused()
    {
        Assert.All(["", "A", "Zs"], text => Assert.Throws<FormatException>(() => new Card(text)));
        Assert.All(["", "abcg"], hash => Assert.Throws<FormatException>(() => Deck.GetCards(hash)));
    }

    /// <summary>
    /// The order depends only on mode, seats and hash, so any change to the shuffle shows here.
    /// </summary>
    [Fact]
    public void The_shuffle_gives_the_published_order() => Assert.Equal(
        "Th Qs Jd Kh Jc Ah Qh Ad Qc As Ts Js Tc Ac Qd Ks Jh Td Kc Kd", string.Join(' ', Deck.GetCards(PokerMode.Royal, 5, "abc")));

    [Theory]
    [InlineData(PokerMode.Omaha, 9, 52)]
    [InlineData(PokerMode.VellRoyal, 5, 20)]
    [InlineData(PokerMode.KingRoyal, 7, 24)]
    [InlineData(PokerMode.Joker, 5, 56)]
    [InlineData(PokerMode.WildCardStud, 3, 53)]
    public void Every_mode_has_its_deck(PokerMode mode, int seats, int count) =>
        Assert.Equal(count, Deck.GetCards(mode, seats, "0F").DistinctBy(card => card.Value).Count());
}
