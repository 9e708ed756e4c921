/*
 * Plays hands with a bingo card in progress and compares what the client shows with what the
 * server has recorded. Buy takes a card through the on-screen keys, and Choose waits for each key
 * to become clickable before it goes on to the next. The client's card is the static
 * Bingo.BingoCard, which changes as the server answers, so tests copy what they need before a
 * round. OnServer and Ask reach the server's side directly. The rule about which cards count is
 * tested without a table.
 */
namespace Vell.Client.Tests;

/// <summary>Table bingo against the real server.</summary>
public class BingoTests : PlayingRoundsTest
{
    static Bingo Panel => Viewers.Bingo;
    static BingoBuyInScreen Shop => Panel.BingoBuyInScreen;

    /// <summary>
    /// The number is the most cards one hand can cover, such as 2 + 5 for Holdem and 4 + 5 for
    /// Omaha.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(PokerMode.Holdem, 7), InlineData(PokerMode.Omaha, 9), InlineData(PokerMode.CasinoHoldem, 7), InlineData(PokerMode.Ridem, 6)]
    [InlineData(PokerMode.Trio, 6), InlineData(PokerMode.WildCardStud, 5), InlineData(PokerMode.HighCardFlush, 7), InlineData(PokerMode.BlackJack, 20)]
    [InlineData(PokerMode.HoldemBet, 5), InlineData(PokerMode.Holdem357, 7), InlineData(PokerMode.Baccarat, 6), InlineData(PokerMode.DragonTiger, 2)]
    public void What_a_hand_marks_on_the_table_is_what_the_server_covers(PokerMode mode, int mostCards)
    {
        Join(mode);
        Buy();
        // Goes on until at least two hands are played and three cards covered, so a run without
        // any hit cannot pass unnoticed.
        for (var (hands, covered) = (0, 0); hands < 2 || covered < 3; hands++)
        {
            var (before, hits) = (Bingo.BingoCard, new HashSet<string>());
            PlayRound(meanwhile: () =>
            {
                Assert.Equal(Room.Btn_Bingo.Marks.Hits,
                    Room.CardPool.InUse.Where(card => card.Bingo.IsVisible).Select(card => card.CardValue.Value).ToHashSet());
                // Gathers the hits while the hand runs, so that they can be compared with the card
                // once the hand is over.
                hits.UnionWith(Room.Btn_Bingo.Marks.Hits);
            });
            Assert.Equal(before.Life - 1, Bingo.BingoCard.Life);
            // A hand costs one life, and the codes it hit, and no others, turn into "?".
            Assert.Equal(before.Cards.Select(code => hits.Contains(code) ? "?" : code), Bingo.BingoCard.Cards);
            Assert.InRange(hits.Count, 0, mostCards);
            covered += hits.Count;
        }

        // A card that comes when the hand has been counted gets nothing from it.
        Bingo.CheckCard(new() { State = BingoCardState.InProgress, Cards = [.. Deck.Holdem.Select(card => card.Value)] });
        // The card carries all the codes of Deck.Holdem, so any table card still being counted
        // would show up as a hit.
        Assert.Empty(Room.Btn_Bingo.Marks.Hits);
    }

    /// <summary>
    /// Kd is in the second list. It counts for Holdem, for Trio only with the six card bet, and not
    /// for CaribbeanStud or BlackJack. HighCardFlush counts the two hearts and drops 2c. Both sides
    /// are sorted because the order does not matter.
    /// </summary>
    [Theory]
    [InlineData(PokerMode.Holdem, false, "Ah 9h 2c Kd"), InlineData(PokerMode.Trio, true, "Ah 9h 2c Kd"), InlineData(PokerMode.Trio, false, "Ah 9h 2c")]
    [InlineData(PokerMode.CaribbeanStud, true, "Ah 9h 2c"), InlineData(PokerMode.BlackJack, true, "Ah 9h 2c")]
    [InlineData(PokerMode.HighCardFlush, true, "Ah 9h")]
    public static void The_game_decides_which_cards_count(PokerMode mode, bool hasSixCardBet, string counted) =>
        Assert.Equal(counted.Split(' ').Order(), BingoRules.Counted(mode, [new("Ah"), new("9h"), new("2c")], [new("Kd")], hasSixCardBet).Order());

    [AvaloniaFact]
    public void A_card_is_followed_through_a_cut_line_with_the_keys_in_reach_and_collected_once()
    {
        Join(PokerMode.Holdem);
        Buy();
        // The first card was free: the gold is untouched, and the wait for the next free one
        // stands at 12 hours in seconds.
        Assert.Equal((50, 12 * 3600, 0), (Values.MyInfo.Gold, Values.BonusState.FreeBingo, Room.Btn_Bingo.Badge.IsVisible ? 1 : 0));
        PlayRound();
        // Stops in the middle of a hand, on the player's turn, so the connection is cut while hits
        // may already be marked.
        GoOnUntil(() => Room.ActionController.IsShown && Room.CurrentUserIsInRound && Room.OwnHand.HandName != "-");
        Assert.True(Panel.IsOpen && Room.BackToGame is null);
        var (cards, hits) = (Bingo.BingoCard.Cards, Room.Btn_Bingo.Marks.Hits);
        Rejoin();
        Assert.Equal(cards, Bingo.BingoCard.Cards);
        // The hand can move on during the rejoin, so new marks are allowed, but none of the
        // earlier ones may be lost.
        Assert.Superset(hits, Room.Btn_Bingo.Marks.Hits);

        Command("bingo 1");
        while (Bingo.BingoCard.State != BingoCardState.Complete) PlayRound();
        Panel.Show();
        Clock.Step(0.4);
        // Taken before collecting, so a prize that is paid twice or not at all shows as a wrong
        // balance.
        var expected = Values.MyInfo.Chip + Bingo.BingoCard.Prize;
        Until(() => Click(Panel.CollectBtn));
        Assert.False(Panel.CollectBtn.IsEnabled);
        Until(() => Bingo.BingoCard.State == BingoCardState.WaitPurchase);
        // Goes round the disabled key and asks the server directly. It answers -1 and pays nothing
        // more.
        Assert.Equal(-1, Ask<long>(Connection.BingoCardCollect));
        Assert.Equal((expected, expected), (Values.MyInfo.Chip, ChipsOnServer));
        Leave();
    }

    [AvaloniaFact]
    public void A_running_card_is_replaced_only_when_the_player_agrees_and_has_the_gold()
    {
        Command("gold 7");
        Until(() => Values.MyInfo.Gold == 7);
        Join(PokerMode.WildCardStud);
        Buy();
        var free = Bingo.BingoCard.Cards;
        Assert.DoesNotContain(free, code => code[0] == '2');

        Choose(Panel.Btn_ShowPacks1);
        Assert.True(Shop.Item.Wait.IsShown && !Shop.Item.BuyWithGoldBtn.IsShown && !Shop.Item.Btn_Dec.IsEnabled);
        // Declines the first time and agrees the second, but the larger purchase costs more than
        // the 7 gold, so the chip store opens and the free card stays.
        Choose(Shop.Item.Btn_Inc, Shop.Item.BuyWithGoldBtn, Shop.No, Shop.Item.Btn_Inc, Shop.Item.BuyWithGoldBtn, Shop.Yes);
        Assert.IsType<ChipStore>(PopupView.Top).Close();
        Assert.Equal(free, OnServer(account => account.State<Server.BingoPlayer>().Card.Cards));

        Choose(Shop.Item.Btn_Dec, Shop.Item.BuyWithGoldBtn, Shop.Yes);
        Until(() => !Shop.IsVisible);
        // The cards follow from the hash of the shop item, so the client can draw them again and
        // compare. The purchase takes 5 of the 7 gold.
        Assert.Equal(BingoRules.Draw(Shop.Item.Hash), Bingo.BingoCard.Cards);
        Assert.Equal((2, 2), (Values.MyInfo.Gold, OnServer(account => account.Info.Gold)));

        // The server knows better.
        Values.MyInfo.Gold = 5;
        // The client believes it has 5 gold while the server holds 2. The server refuses, the shop
        // item comes back and neither balance moves.
        Choose(Panel.Btn_ShowPacks1, Shop.Item.BuyWithGoldBtn, Shop.Yes);
        Until(() => Shop.Item.IsShown);
        Assert.Equal((5, 2), (Values.MyInfo.Gold, OnServer(account => account.Info.Gold)));
    }

    [AvaloniaFact]
    public void The_free_card_is_offered_again_when_its_wait_ends()
    {
        Join(PokerMode.Holdem);
        Values.BonusState.FreeBingo = 3;
        // Starts the countdown from the 3 seconds just set, and the step of 4 below runs past its
        // end.
        VellEventHandler.NextFreeBingo();
        Choose(Room.Btn_Bingo, Panel.Btn_ShowPacks);
        Assert.False(Shop.Item.BuyWithGoldBtn.IsShown);
        Clock.Step(4);
        Assert.True(Shop.Item.BuyWithGoldBtn.IsShown && Room.Btn_Bingo.Badge.IsShown);
    }

    void Buy()
    {
        Choose(Room.Btn_Bingo, Panel.Btn_ShowPacks, Shop.Item.BuyWithGoldBtn);
        Until(() => Bingo.BingoCard.State == BingoCardState.InProgress);
    }

    /// <summary>Each key once it has slid into reach.</summary>
    void Choose(params Control[] keys) => Array.ForEach(keys, key => GoOnUntil(() => Click(key)));
}
