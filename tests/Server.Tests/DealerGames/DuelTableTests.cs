/*
 * Plays baccarat and dragon tiger at a table, where cards are dealt without choices by the
 * players. One test follows bots through a whole shoe, the other a player who leaves during the
 * deal.
 */
namespace Vell.Server.Tests;

public class DuelTableTests : TableTest
{
    [Theory]
    [InlineData(PokerMode.Baccarat), InlineData(PokerMode.DragonTiger)]
    public void Bots_play_through_a_whole_shoe_and_finish_the_round_of_the_cut_card(PokerMode mode)
    {
        var watcher = Person();
        var table = Tables.OpenExtra(mode, Tables.LobbyItems.Find(game => game.Mode == mode)!.Stakes[0], 7, bots: 2);
        Tables.Join(watcher.Account, table.Info.RoomId, null);
        Until(() => watcher.Count("SeedDeck") == 2);

        var cards = watcher.All<BlackJackCard>($"{mode}Card");
        Assert.Equal((cards.Count, 0), (cards[^1].Deck!.Current, watcher.Last<BlackJackDeckInfo>($"{mode}Deck").Current));
        // The round that reaches the cut card is finished, which takes at most five more cards.
        Assert.InRange(cards.Count - cards[^1].Deck!.Cut, 0, 5);
        Assert.DoesNotContain(watcher.All<TrioBetInfo>("Bet"), bet => bet.Bet is [> 0, > 0, ..]);
    }

    [Fact]
    public void Who_leaves_in_mid_deal_is_paid_all_the_same()
    {
        var player = AmongThemselves(PokerMode.Baccarat, 100 * SmallBlind)[0];
        UntilNext(player, "BetStart");
        Force(player, "Kh 4s 5c 5d");
        player.Bet(0, 20);
        player.Ready();
        UntilNext(player, "BaccaratCard");
        Tables.Leave(player.Account);

        // K + 5 counts 5 against 4 + 5 = 9, so the second spot wins and pays 19 for 20.
        Assert.Equal(Rich + 19 * SmallBlind, player.Account.Info.Chip);
    }
}
