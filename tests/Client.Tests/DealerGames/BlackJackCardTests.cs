/*
 * Feeds a blackjack table with single messages, without a server, and checks totals, titles and
 * the cards in sight while the clock is stepped. The constructor must show the table and deliver
 * the first two messages of a recorded hand before it sets the shoe. Deal sends two cards each to
 * seats 0 and 1 and to the dealer, who is seat -1. These cards appear one after another, so later
 * messages can arrive before the deal is finished.
 */
namespace Vell.Client.Tests;

/// <summary>The shoe and the cards of a blackjack table, fed with single messages.</summary>
public class BlackJackCardTests : ReplayTest
{
    public BlackJackCardTests()
    {
        ShowTable();
        HandReplay.Read("blackjack-split").Take(2).ToList().ForEach(Replay.Deliver);
        // 416 - 294 leaves 122 cards. The six cards of a deal bring Current to 300, which is where
        // the cut card lies.
        Table.BlackJackDeck(new() { Count = 416, Cut = 300, Current = 294 });
    }

    BlackJackController Table => (BlackJackController)Room.DealerTable!;
    int CardsInSight => ShownCards.Count(card => card.Opacity > 0);

    /// <summary>
    /// A player's ace shows both totals, while the dealer's shows just the higher. An unknown card
    /// adds nothing. A total of 22 is "Bust" for a player but "Push" for the dealer.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(0, "As 6d", "7/17", null)]
    [InlineData(-1, "As 6d", "17", null)]
    [InlineData(-1, "9s ?", "9", null)]
    [InlineData(0, "As Kd", "Blackjack", null)]
    [InlineData(0, "As Ad", "2/12", "Aces!")]
    [InlineData(0, "As Ad 9c", "11/21", "Perfect!")]
    [InlineData(0, "Ts 5d 7c", "22", "Bust")]
    [InlineData(-1, "Ts 5d 7c", "22", "Push")]
    [InlineData(0, "2s 2d 2c 2h 3s 3d 3c 3h", "20", null)]
    public void A_hand_tells_its_total_and_what_it_is(int sitNo, string cards, string total, string? title)
    {
        foreach (var card in cards.Split(' ')) Table.BlackJackCard(new() { SitNo = sitNo, Card = card });
        Clock.Step(0.6);
        Assert.Equal((total, title), (Table.Area(sitNo).Hands[0].Total, Table.Area(sitNo).Hands[0].Title));
    }

    [AvaloniaFact]
    public void The_deal_goes_round_card_by_card_and_brings_out_the_cut_card()
    {
        Deal();
        // Cards appear 0.3 seconds apart, so starting at 0.15 puts each check midway between two
        // of them.
        Clock.Step(0.15);
        for (var cards = 1; cards <= 6; cards++, Clock.Step(0.3))
            Assert.Equal((cards, $"{122 - cards}", cards == 6), (CardsInSight, Table.Shoe.Deck_CardCount.Text, Table.Shoe.Deck_CutCard.IsVisible));
    }

    [AvaloniaFact]
    public void Messages_that_overtake_the_deal_and_the_sweep_lose_no_card_and_leave_none()
    {
        Deal();
        Table.BlackJackChoice(new() { SitNo = 0, Choice = ActionType.BlackJackSplit });
        Table.BlackJackCard(new() { SitNo = 0, Hand = 1, Card = "Kd" });
        Table.SitOut(1);
        Clock.Step(3);
        Assert.Equal(["11", "21"], Table.Area(0).Hands.Select(hand => hand.Total));
        // Six cards dealt, plus Kd for the split, less the two of seat 1, make 5.
        Assert.Equal(5, CardsInSight);

        Room.Clear();
        Deal();
        Clock.Step(3);
        Assert.Equal((6, "2/12", null), (CardsInSight, Table.Area(0).Hands[0].Total, Table.Area(0).Hands[1].Total));

        Room.Clear();
        Deal();
        // Clears while cards are still to come. None of them may turn up later, and no movement
        // may be left running.
        Clock.Step(0.35);
        Room.Clear();
        Clock.Step(3);
        Assert.Equal((0, false), (CardsInSight, Clock.IsMoving));
    }

    void Deal() => Table.BlackJackDealHoles(new()
    {
        Sits = [new() { SitNo = 0, Cards = ["As", "Ah"] }, new() { SitNo = 1, Cards = ["5c", "9d"] }, new() { SitNo = -1, Cards = ["7h", "?"] }],
    });
}
