/*
 * Checks the baccarat table by calling its controller directly, with no server round behind it.
 * The constructor shows the table, delivers the first two recorded messages and sets the shoe.
 * Each test then deals through Deal and steps the clock, because totals, outcome and won fields
 * follow the cards' landing and not the messages.
 */
namespace Vell.Client.Tests;

/// <summary>A baccarat table, fed with single messages.</summary>
public class DuelTests : ReplayTest
{
    public DuelTests()
    {
        ShowTable();
        HandReplay.Read("baccarat").Take(2).ToList().ForEach(Replay.Deliver);
        Table.Shoe.DeckSet(new() { Count = 416, Cut = 300, Current = 100 });
    }

    DuelController Table => (DuelController)Room.DealerTable!;
    int CardsInSight => ShownCards.Count(card => card.Opacity > 0);

    [AvaloniaFact]
    public void A_total_follows_its_cards_as_they_land_and_the_fields_tell_the_outcome()
    {
        Deal("7h");
        // At 0.3 seconds the card is still in flight and has no total; at 0.5 it has landed.
        Clock.Step(0.3);
        Assert.Null(Table.Cards.Total(0));
        Clock.Step(0.2);
        Assert.Equal(("Player  7", null), (Table.Cards.Total(0), Table.Cards.Total(1)));

        // Player gets 7, 7 and a queen, 14 and so 4; banker gets a king and 4, also 4. The tie
        // returns the bets on both sides, hence null, while the pair of sevens wins.
        Deal("Ks 7c 4d Qs");
        Assert.Null(Table.Cards.Outcome);
        Clock.Step(1);
        Assert.Equal(("Player  4", "Banker  4", null), (Table.Cards.Total(0), Table.Cards.Total(1), Table.Cards.Duel.NextSide));
        Assert.Equal([null, null, true, false, true], Table.Felt.Keys.Select(key => key.HasWon));
    }

    [AvaloniaFact]
    public void The_cards_stay_when_a_seat_is_left_and_a_clear_in_mid_flight_leaves_nothing()
    {
        Deal("9h 2s Kc 3d");
        Clock.Step(0.2);
        Room.SitOut(new() { SitNo = 1 });
        Clock.Step(0.3);
        Assert.Equal(4, CardsInSight);

        Room.Clear();
        // Cleared before it lands: a landing that still ran would bring back a card or a total
        // within the 3 seconds.
        Deal("9h");
        Room.Clear();
        Clock.Step(3);
        Assert.Equal((0, null, null, false), (CardsInSight, Table.Cards.Total(0), Table.Cards.Outcome, Clock.IsMoving));
        Assert.All(Table.Felt.Keys, key => Assert.Null(key.HasWon));
    }

    [AvaloniaFact]
    public void Both_sides_stop_inviting_with_a_bet_on_one_and_a_round_without_bets_is_not_repeated()
    {
        Table.BetStart(10, 0);
        Assert.All(Table.Felt.Keys, key => Assert.True(key.IsPulsing));
        Table.Bet(Room.Info!.SmallBlind, Room.CurrentUserSitNo, 1);
        Assert.Equal([false, false, true, true, true], Table.Felt.Keys.Select(key => key.IsPulsing));
        // The first pass follows a round with a bet, the second one without.
        foreach (var mayRepeat in new[] { true, false })
        {
            Table.BetStop();
            Room.Clear();
            Table.BetStart(10, 0);
            Assert.Equal(mayRepeat, Table.Panel.AgainButton.IsVisible);
        }
    }

    void Deal(string cards)
    {
        // The next side is asked for each card, since it depends on those before. It is null once
        // the deal is complete, so a surplus card throws.
        foreach (var card in cards.Split(' ')) Table.Deal(new() { Hand = Table.Cards.Duel.NextSide!.Value, Card = card });
    }
}
