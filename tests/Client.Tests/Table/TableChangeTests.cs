/*
 * Plays on a real server through one table screen, and checks that screen, balance and experience
 * agree with it after a change of game, an abandoned bet, a cut line or a boosted round.
 * PlayingRoundsTest supplies the joining, playing and server commands. Messages arrive in their
 * own time, so the tests wait for a state with Until, GoOnUntil or PlayUntil before they act or
 * compare.
 */
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>One table screen goes from game to game, against the real server.</summary>
public class TableChangeTests : PlayingRoundsTest
{
    [AvaloniaTheory]
    [InlineData(PokerMode.Holdem, PokerMode.BlackJack, PokerMode.Omaha, PokerMode.Baccarat, PokerMode.KingOfTable)]
    [InlineData(PokerMode.Trio, PokerMode.DragonTiger, PokerMode.HighCardFlush, PokerMode.Ultimate, PokerMode.Holdem)]
    public void A_game_that_is_left_with_cards_on_the_table_leaves_nothing_to_the_next(params PokerMode[] modes)
    {
        Join(modes[0]);
        // Kept to prove below that the same Room serves every game in the row.
        var room = Room;
        foreach (var mode in modes.Skip(1))
        {
            // Leaves only when there is something to leave behind: cards in use and chips at the
            // seat. Where the game has a board, the viewer must also be in the round.
            PlayUntil(() => Room.CardPool.InUse.Any() && Room.CurrentUserSitChip > 0 && (Room.CurrentUserIsInRound || Room.Facts.BoardSize == 0));
            var left = Room.Info;
            AskForSeat(mode);
            // The flag rises during the change and falls once the new table is ready, so the old
            // parts are looked for in between.
            Until(() => Connection.RoomMessagesAdder);
            // The "or" list is one type pattern, so IsShown applies to every type in it; hidden
            // parts may stay in the tree.
            Assert.DoesNotContain(Room.GetVisualDescendants().OfType<Control>(),
                view => view.IsShown && view is CardObj or Pot or TrioBet or TurnRing or BetCountdown or BettingPanel or BetSpots or ShoeDisplay or Sit);
            GoOnUntil(() => Room.Info != left && Room.CurrentUserIsSit && !Connection.RoomMessagesAdder);

            Assert.Equal((room, mode, mode.IsDealerTable()), (Room, Room.Info!.Mode, Room.DealerTable is not null));
            Assert.Equal((mode.IsDealerTable() ? 1 : 0, Room.Info.MaxPlayers), (Room.DealerKeys.Children.Count, Room.Sits.Count(sit => sit.IsShown)));
            PlayRound();
            Assert.Equal((ChipsOnServer, mode), (Values.MyInfo.Chip, DealerChat.Last!.Type));
        }
        Assert.Empty(Reports);
    }

    [AvaloniaTheory]
    [InlineData(false), InlineData(true)]
    public void Bets_that_are_left_behind_reach_the_balance_at_the_next_table(bool areInPlay)
    {
        Join(PokerMode.Baccarat);
        GoOnUntil(() => Room.DealerTable is DealerTableController { IsOpening: true });
        var before = Values.MyInfo.Chip;
        // Fixes the cards so that the bet on the first spot wins, which lets the last check tell a
        // payout from a returned bet.
        Command("board Kh 4s 9c 2d");
        Connection.Bet([1, 0, 0, 0, 0]);
        Until(() => Values.MyInfo.Chip < before);
        if (areInPlay) GoOnUntil(() => Room.CardPool.InUse.Any());
        Watch(PokerMode.Holdem);
        // Gives the round that was left 25 s on the client's clock to finish and settle.
        var later = Clock.Now + 25;
        GoOnUntil(() => Clock.Now > later);
        Assert.Equal(ChipsOnServer, Values.MyInfo.Chip);
        // A bet left before any card was dealt comes back in full; one in play is played out and
        // pays more than it cost.
        Assert.True(areInPlay ? Values.MyInfo.Chip > before : Values.MyInfo.Chip == before);
    }

    [AvaloniaFact]
    public void The_dealers_open_cards_and_their_name_come_back_after_a_cut_line()
    {
        Join(PokerMode.Ultimate);
        PlayUntil(() => Room.DealerHand.Cards.Count > 0 && Room.CurrentUserIsInRound);
        var before = Open();
        Rejoin();
        Assert.Equal(before, Open());
        Assert.All(Room.CardPool.SitCards(CardPool.Dealer), card => Assert.True(card.IsFaceUp));
        Assert.Equal(HandEvaluate.HandNameLocalization(DealerChat.Last!.HandId, PokerMode.Ultimate), Room.DealerHand.DealerHandType);

        // Range(-1, 4) yields the owners -1, 0, 1 and 2. Each has its own place in the text, so a
        // card that returned to the wrong owner would show.
        static string Open() => string.Join(" | ", Enumerable.Range(-1, 4).Select(owner => Use.ParseHand(Room.CardPool.SitCardsValue(owner))));
    }

    [AvaloniaFact]
    public void Boosted_experience_is_the_same_on_both_sides()
    {
        Join(PokerMode.CasinoHoldem);
        // Moves the end of the level far away, so that the round cannot complete it and the Xp
        // values compare directly.
        OnServer(account => account.Info.LevelInfo.EndXp = 1_000_000);
        Command("booster Xp");
        PlayRound();
        CatchUp();
        var told = Json.Read<XpEarneds>(Pushed("EarnedXp").Last())!;
        // Without a real boost, the equality below would say nothing about boosted experience.
        Assert.True(told.XpEarnedBoost > told.XpEarned);
        Assert.Equal(OnServer(account => account.Info.LevelInfo.Xp), Values.MyInfo.LevelInfo.Xp);
    }
}
