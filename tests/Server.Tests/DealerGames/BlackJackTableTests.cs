/*
 * Plays blackjack at a real table, where watchers stand in for people and record what the server
 * tells them. Dealt seats them, forces the cards and places the bets; the tests then wait for a
 * named message with UntilNext, act, and compare messages and chips. Forced cards must be set
 * after BetStart and before the players are ready. Profits are counted in small blinds: 2 on the
 * main bet and 1 on the pair.
 */
using static Vell.Rules.ActionType;

namespace Vell.Server.Tests;

public class BlackJackTableTests : TableTest
{
    [Fact]
    public void A_round_is_told_in_order_and_keeps_the_hole_card_secret()
    {
        var player = Dealt("Ad 6c", "5d", ["Ts 4h"])[0];
        UntilNext(player, "BlackJackInsuranceStart");
        player.Answer("BlackJackInsurance", 1);
        UntilNext(player, "BlackJackMarkTurn");
        var state = player.Table!.StateFor(player.Account);
        Assert.Equal(("Ad,?", "Ad"), (state.BlackJackInfo!.DealerHand, state.Log!.Cards));
        player.Choose((int)BlackJackHit);
        UntilNext(player, "Clear"); // the next turn runs out

        // The list starts at the deal and stops before UpdateChips. The second Choice is the stand
        // that the timeout makes, and the Card after it opens the hole card.
        Assert.Equal(
            "DealHoles Bonus InsuranceStart Insurance InsuranceComplete CheckBJ InsuranceWinners MarkTurn Choice Card MarkTurn Choice Card BetWinners",
            string.Join(' ', player.Heard.Select(push => push.Name).SkipWhile(name => name != "BlackJackDealHoles").TakeWhile(name => name != "UpdateChips"))
                .Replace("BlackJack", ""));
        // 10 + 4 + 5 = 19 beats the dealer's 17 and wins 2, while the pair and the insurance lose
        // 1 each.
        Assert.Equal(Rich + (2 - 1 - 1) * SmallBlind, player.Account.Info.Chip);
    }

    [Fact]
    public void Choices_out_of_turn_or_beyond_the_hand_or_the_chips_change_nothing()
    {
        var players = Dealt("6d Tc", "2c", ["Ts Th", "8s 8h"]);
        UntilNext(players[0], "BlackJackMarkTurn");
        var chips = players[0].Seat!.Chips;
        // One small blind cannot pay for a split or double of a bet of two. The chips are put back
        // before the table goes on, so the accounts still add up.
        players[0].Seat!.Chips = SmallBlind;
        players[1].Choose((int)BlackJackHit);
        foreach (var choice in new[] { BlackJackSplit, BlackJackDouble, Fold, (ActionType)(-1) }) players[0].Choose((int)choice);
        players[0].Seat!.Chips = chips;
        Step();

        // Five turn messages are the first offer and a repeat after each of his own four refused
        // choices. The hit by the player who is not on turn adds none.
        Assert.Equal((0, 5), (players[0].Count("BlackJackChoice"), players[0].Count("BlackJackMarkTurn")));
        Assert.Equal([false, false], players[0].Last<BlackJackMarkTurn>("BlackJackMarkTurn").Buttons[..2]);
    }

    [Theory]
    [InlineData(1), InlineData(2)]
    public void Who_leaves_in_his_turn_stands_and_is_paid(int count)
    {
        var players = Dealt("7d Tc", "2c", [.. new[] { "Ts 9h", "Ks 8h" }.Take(count)]);
        UntilNext(players[0], "BlackJackMarkTurn");
        Tables.Leave(players[0].Account);
        // The second player lets his turn run out, which stands on 18 against 17. When the only
        // player leaves, nobody is left to wait for and the round must already be paid.
        if (count > 1) UntilNext(players[1], "Clear");

        Assert.All(players, player => Assert.Equal(Rich + (2 - 1) * SmallBlind, player.Account.Info.Chip));
    }

    /// <summary>
    /// The hand starts with 2 + 4 = 6. The first case makes 20 with five cards against 17 and wins
    /// the jackpot prize; the second has five cards but ties at 17; the third wins with 18 but
    /// holds just four.
    /// </summary>
    [Theory]
    [InlineData("2c 3c 9c", true), InlineData("2c 3c 6c", false), InlineData("2c Tc", false)]
    public void Only_a_win_with_five_cards_or_more_takes_from_the_jackpot(string cards, bool wins)
    {
        var player = Dealt("7d Tc", cards, ["2s 4h"], forJackpot: true)[0];
        // One pass more than there are cards: a hit for each of them, then a stand.
        for (var left = cards.Split(' ').Length; left >= 0; left--)
        {
            UntilNext(player, "BlackJackMarkTurn");
            player.Choose((int)(left > 0 ? BlackJackHit : BlackJackStand));
        }
        UntilNext(player, "Clear");
        Assert.Equal(wins, player.Count("JackPotWinner") == 1);
    }

    [Fact]
    public void Bots_play_through_a_whole_shoe_and_every_card_is_told()
    {
        var watcher = Person();
        var table = Tables.OpenExtra(PokerMode.BlackJack, Tables.LobbyItems.Find(game => game.Mode == PokerMode.BlackJack)!.Stakes[0], 3, bots: 2);
        Tables.Join(watcher.Account, table.Info.RoomId, null);
        Until(() => watcher.Count("SeedDeck") == 2);

        var hashes = watcher.All<string[]>("SeedDeck");
        var cards = watcher.All<BlackJackCard>("BlackJackCard");
        // A card marked IsLastOpen was dealt with the holes and is counted there, two to a seat,
        // so it must not count twice.
        var told = cards.Count(card => !card.IsLastOpen) + watcher.All<BlackJackDealHoles>("BlackJackDealHoles").Sum(deal => 2 * deal.Sits.Count);
        // The second hash of one deck must be the first of the next, which ties the decks
        // together.
        Assert.Equal((hashes[0][1], told), (hashes[1][0], cards[^1].Deck!.Current));
        // The round in which the cut is reached is played to its end, hence up to 30 cards beyond
        // it.
        Assert.InRange(told - cards[^1].Deck!.Cut, 0, 30);
    }

    /// <summary>Each bets two small blinds, and one on a pair.</summary>
    TableWatcher[] Dealt(string dealer, string cards, string[] holes, bool forJackpot = false)
    {
        var players = AmongThemselves(PokerMode.BlackJack, [.. holes.Select(_ => 100 * SmallBlind)]);
        UntilNext(players[0], "BetStart");
        players[0].Account.Settings.Jackpot = forJackpot;
        Force(players[0], cards, holes);
        // The dealer's two cards are forced apart from the others, under his own seat number.
        players[0].Table!.Dealer.Deck.ForcedHoles[FairDeck.DealerSeat] = dealer.Split(' ');
        foreach (var player in players) player.Bet(2, 0, 0, 1);
        foreach (var player in players) player.Ready();
        return players;
    }
}
