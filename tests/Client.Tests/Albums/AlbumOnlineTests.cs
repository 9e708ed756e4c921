/*
 * Plays the album's packs, claims and trades against the test server and checks what the player
 * sees and owns afterwards. The tests first tell the server what the player is to have, then open
 * the album through the lobby or take the panel used at a table, and press its keys as the shows
 * bring them up. Two tests about new cards hand a made-up reply straight to the view instead.
 * Tests that change what the account holds mostly end by comparing the client's books with the
 * server's.
 */
namespace Vell.Client.Tests;

public class AlbumOnlineTests : CollectingTest
{
    [AvaloniaFact]
    public void Packs_open_one_after_the_other_also_after_a_refusal_and_their_cards_are_new_until_their_page_was_seen()
    {
        Tell("albumpack 3");
        // The order of the two packs matters: the loop below expects 12 cards from the first and 3
        // from the second, 15 in all.
        Tell("albumpack 0");
        Assert.Equal(2, Album.Packs.Count);
        var screen = Open();
        Press(screen.OpenPackKey);
        var opening = Shown<OpenAlbumPackAnimation>();
        // Sent before the press, so that the refusal meets the request which that press makes; the
        // retry then asks anew.
        Command("refuse");
        Press(opening.BlackBgButton);
        Watch(() => opening.FailedText.IsVisible);
        Press(opening.RetryButton);
        // One view serves both packs: after the first Collect it must offer its background key
        // again, and it goes away after the second.
        foreach (var cards in new[] { 12, 3 })
        {
            Watch(() => opening.BlackBgButton.IsVisible);
            Press(opening.BlackBgButton);
            Watch(() => opening.SkipButton.IsVisible);
            Press(opening.SkipButton);
            Assert.Equal(cards, opening.Fan.Children.OfType<AlbumCollectionItem>().Count(card => card.DetailPanel.IsVisible));
            Press(opening.CollectButton);
        }
        Watch(() => opening.IsGone);
        Assert.Equal((15, false), (Album.Items.Sum(), screen.PackIcon.IsVisible));

        // The list is copied because seeing a page changes the album's own one. A card's set is
        // its number divided by ten, so card 37 lies in set 3.
        var (news, set) = (Album.News.ToList(), Album.News[0] / 10);
        screen.OpenSet(set);
        screen.Dismiss();
        AssertBooksAgree();
        // Seeing one page clears the news of its ten cards and leaves the rest, on the server too.
        // The one Dismiss has left the page but not the screen.
        Assert.Equal(news.Where(card => card / 10 != set), OnServer(account => account.State<Server.AlbumOwner>().Album.News));
        Assert.True(screen.IsOpen);
    }

    [AvaloniaFact]
    public void A_pack_that_was_opened_without_an_answer_makes_way_for_the_next()
    {
        // Three packs are needed: the first loses its reply, the second is opened in its place,
        // and the third is the single one left for the panel at the table.
        for (var pack = 0; pack < 3; pack++) Tell("albumpack 0");
        Press(Open().OpenPackKey);
        var opening = Shown<OpenAlbumPackAnimation>();
        Command("losereply 2");
        Press(opening.BlackBgButton);
        Watch(() => opening.FailedText.IsVisible);
        AnswerAgain();
        Watch(() => opening.BlackBgButton.IsVisible);
        Press(opening.BlackBgButton);
        Watch(() => opening.SkipButton.IsVisible);
        CloseAll();

        var panel = Viewers.RoomAlbumPanel;
        panel.Show(Album.Packs.Single());
        Command("losereply 2");
        Press(panel.OpenKey);
        Until(() => ApiRequest.UnderWay == 0);
        AnswerAgain();
        // Nobody closes the panel here: once the state has been answered, it must go by itself.
        Watch(() => panel.IsGone);
        AssertBooksAgree();

        void AnswerAgain()
        {
            Ask<BonusStateResponse>((reply, failed) => Api.Bonus.State(reply, failed));
            CatchUp();
        }
    }

    [AvaloniaFact]
    public void Both_copies_of_a_card_that_was_not_owned_are_new()
    {
        Tell("albumpack 0");
        Press(Open().OpenPackKey);
        var opening = Shown<OpenAlbumPackAnimation>();
        // Handing in the reply makes the pair certain: card 7 comes twice, and the second copy
        // must be marked as new like the first.
        opening.Receive(new() { Success = 1, Items = [7, 7, 8], Album = Album });
        opening.Tear();
        Watch(() => opening.CollectButton.IsVisible);
        Assert.Equal([true, true, true], opening.Fan.Children.OfType<AlbumCollectionItem>().Select(card => card.IsNew));
    }

    [AvaloniaFact]
    public void At_a_table_every_copy_of_a_card_is_new_until_its_page_was_seen()
    {
        Tell("albumpack 0");
        var panel = Viewers.RoomAlbumPanel;
        panel.Show(Album.Packs[0]);
        (Album.Items[7], Album.News) = (3, [7]);
        // Here the mark follows the album's news and not the number owned: 7 is listed and new in
        // both copies although three are owned, while 8 is not listed and so not new.
        panel.Receive(new() { Success = 1, Items = [7, 7, 8], Album = Album });
        Watch(() => panel.SweetButton.IsVisible);
        Assert.Equal([true, true, false], panel.Cards.Children.OfType<AlbumCollectionItem>().Select(card => card.IsNew));
    }

    [AvaloniaFact]
    public void A_second_press_claims_and_trades_nothing_and_a_reply_after_closing_is_still_booked()
    {
        var (screen, chips) = (Open(), Values.MyInfo.Chip);
        screen.OpenSet(0);
        Tell("albumcards 20 6");
        Watch(() => screen.Page!.TotalText.Text == "10 / 10");
        screen.Dismiss();
        screen.OpenCollectionCollect(0);
        // Comes while the claim of set 0 is still being settled and must do nothing: the sum below
        // grows by one prize of 100,000,000.
        screen.OpenCollectionCollect(1);
        var prize = Shown<AlbumPrizePanel>();
        // The prize is in the player's books at once, but the purse on show keeps the old sum
        // until Collect is pressed.
        Assert.Equal((chips + 100_000_000, chips), (Values.MyInfo.Chip, Purse.Chips));
        Press(prize.CollectKey);
        Watch(() => Purse.Chips == Values.MyInfo.Chip);

        Press(screen.DuplicateKey);
        var centre = Shown<DuplicateCenter>();
        centre.ExchangeDuplicateItem(0);
        centre.ExchangeDuplicateItem(0);
        Press(Shown<AlbumPrizePanel>().CollectKey);
        Press(screen.OpenPackKey); // before the show of the prize offers the same pack
        Clock.Step(5);
        Assert.Single(PopupView.Opened.OfType<OpenAlbumPackAnimation>());
        Assert.Single(Album.Packs);

        // Set 1 is claimed at last and everything closed before the reply is in; the reply must
        // still be booked. This prize and the one trade make up the 230,000,000 above the first
        // prize.
        screen.OpenCollectionCollect(1);
        CloseAll();
        AssertBooksAgree();
        Assert.Equal(chips + 330_000_000, Values.MyInfo.Chip);
    }

    [AvaloniaFact]
    public void A_full_album_brings_a_badge_to_wear_and_the_dearest_trade_leads_over_its_pack_to_the_lucky_wheel()
    {
        Tell("albumcards 200 3");
        var screen = Open();
        Press(screen.CollectAlbumKey);
        var prize = Shown<AlbumPrizePanel>();
        Press(prize.BadgeKey);
        Watch(() => Values.MyInfo.Item == AlbumRules.Badge);
        Assert.Equal(AlbumRules.Badge, OnServer(account => account.Info.Item));
        Press(prize.CollectKey);

        // The prize has to be gone before the key below it is pressed, since Press does not notice
        // a popup lying over a key.
        Watch(() => PopupView.Top == screen);
        Press(screen.DuplicateKey);
        Shown<DuplicateCenter>().ExchangeDuplicateItem(2);
        Press(Shown<AlbumPrizePanel>().CollectKey);
        Press(Shown<OpenAlbumPackAnimation>().LaterButton);
        Shown<LuckyBonusV2>();
        CloseAll();
        AssertBooksAgree();
    }

    /// <summary>
    /// Goes through the lobby as a player would, then lets half a second pass for the screen to
    /// come up before handing it out.
    /// </summary>
    static AlbumScreen Open()
    {
        Album.IsShowTutorial = true;
        Values.Scripts.Lobby!.OpenAlbum();
        Clock.Step(0.5);
        return Viewers.AlbumScreen;
    }
}
