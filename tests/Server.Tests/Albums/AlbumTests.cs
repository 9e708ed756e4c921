/*
 * Tests the card album by calling its rules directly on the server's objects: opening packs,
 * collecting sets, exchanging spare cards and sending them to players at the table. Counts are
 * often written straight into a player's album to reach an edge case. The seated tests read what
 * the server sent to each player, and need Step to run before they look at it.
 */
namespace Vell.Server.Tests;

public sealed class AlbumTests : TableTest
{
    Albums Albums => World.Get<Albums>();
    Album Album => World.Catalogues.Album;

    [Fact]
    public void A_pack_holds_what_it_promises_and_opens_once_and_only_for_its_owner()
    {
        var (player, other) = (Person().Account, Person().Account);
        for (var round = 0; round < 40; round++)
        {
            var pack = World.Cashier.Grant(player, new() { AlbumPacks = [CardPacks.Legendary(AlbumPackWinType.Purchase)] }).AlbumPacks[0];
            // A stranger's attempt must not use the pack up, since the owner opens the same one
            // next.
            Assert.Equal(0, Albums.Open(other, pack.Id).Success);
            var stars = Albums.Open(player, pack.Id).Items.ConvertAll(card => Album.Card(card)!.Star);
            // A legendary pack holds twelve cards, none under two stars and the last one with
            // five.
            Assert.Equal((12, 5, true), (stars.Count, stars[^1], stars.Min() >= 2));
            Assert.Equal(0, Albums.Open(player, pack.Id).Success);
        }
        var mine = Albums.Of(player);
        // Forty packs of twelve cards make 480, so duplicates are counted and not dropped.
        Assert.Equal((480, 0), (mine.Items.Sum(), mine.Packs.Count));
        Assert.Equal(Enumerable.Range(0, 200).Where(card => mine.Items[card] > 0), mine.News.Order());
    }

    [Fact]
    public void A_full_set_and_the_full_album_pay_once_with_the_players_shares()
    {
        var player = Person().Account;
        player.Info.VipInfo.VipLevel = 2;
        World.Commands.Run("albumcards 19");
        // Nineteen cards complete set 0 alone; the next set, the whole album and numbers outside
        // the range are refused.
        Assert.All(new[] { 1, AlbumRules.Whole, -1, 21 }, choice => Assert.Equal(0, Albums.Collect(player, choice).Success));
        Assert.Equal(120_000_000, Albums.Collect(player, 0).Chip);

        World.Commands.Run("albumcards 200");
        // Set 0 was paid before the album was filled, and more cards do not make it payable again.
        Assert.Equal(0, Albums.Collect(player, 0).Success);
        Assert.Equal(30_000_000_000, Albums.Collect(player, AlbumRules.Whole).Chip);
        Assert.Equal(0, Albums.Collect(player, AlbumRules.Whole).Success);
        Assert.Contains(AlbumRules.Badge, World.Get<Trophies>().ItemsOf(player));
        Assert.Equal(Rich + 30_120_000_000, player.Info.Chip);
    }

    [Fact]
    public void An_exchange_takes_the_lowest_spare_cards_and_never_the_last_of_one()
    {
        var player = Person().Account;
        var mine = Albums.Of(player);
        var (oneStar, fiveStars) = (Album.AllCards().First(card => card.Star == 1).Index, Album.AllCards().First(card => card.Star == 5).Index);
        mine.Items[oneStar] = 51;
        mine.Items[fiveStars] = 2;
        // One card of each kind must stay, so the spares are worth 50 * 1 + 1 * 5 = 55 stars, too
        // few for offer 0. The other two offers do not exist.
        Assert.All(new[] { 0, -1, 3 }, offer => Assert.Equal(0, Albums.Exchange(player, offer).Success));

        mine.Items[fiveStars] = 6;
        var reply = Albums.Exchange(player, 0);
        // With five spare five-star cards, the 50 single stars go first and two fives make it 60.
        // That leaves 51 - 50 = 1 and 6 - 2 = 4.
        Assert.Equal((1, 4), (mine.Items[oneStar], mine.Items[fiveStars]));
        Assert.Equal((Rich + reply.Chip, AlbumPackWinType.Duplicate), (player.Info.Chip, Assert.Single(mine.Packs).Type));
    }

    [Fact]
    public void A_spare_card_goes_once_to_a_neighbour_and_to_three_a_day()
    {
        var seated = AmongThemselves(PokerMode.Holdem, [.. Enumerable.Repeat(20 * BigBlind, 5)]);
        var sender = seated[0].Account;
        // Refused because the sender has no spare card yet; the refusals after the next line have
        // other causes: oneself, someone not at the table, and nobody.
        Refused(seated[1].Account);
        Albums.Of(sender).Items[37] = 9;
        Refused(sender);
        Refused(Person().Account);
        Refused(null);

        Albums.Send(sender, seated[1].Account);
        Refused(seated[1].Account);
        Albums.Send(sender, seated[2].Account);
        Albums.Send(sender, seated[3].Account);
        // The card is still there to spare and this neighbour has received nothing, so only the
        // limit of three a day can refuse.
        Refused(seated[4].Account);
        Step();
        // Nine less three sent leaves six. The fifth player, who took no part, is still told of
        // all three gifts.
        Assert.Equal((6, 1), (seated[0].Last<AlbumUser>("UpdateAlbum").Items[37], seated[1].Last<AlbumUser>("UpdateAlbum").Items[37]));
        Assert.Equal([(0, 1, 37), (0, 2, 37), (0, 3, 37)], seated[4].All<SendedAlbumItem>("SendedAlbumItem").Select(sent => (sent.From, sent.To, sent.Index)));

        void Refused(Account? receiver) => Assert.Throws<WebRefusal>(() => Albums.Send(sender, receiver));
    }

    [Fact]
    public void A_few_hands_win_a_pack_and_event_points()
    {
        var player = AmongThemselves(PokerMode.Holdem, 20 * BigBlind, 20 * BigBlind)[0];
        Until(() => player.Count("UpdateChips") == 4, person => person.Act(ActionType.Fold));
        Step();

        Assert.Contains(player.Last<AlbumPackItem>("WinAlbumPack").Id, Albums.Of(player.Account).Packs.Select(pack => pack.Id));
        var running = World.Get<PokerEvents>().Of(player.Account)[0];
        var earned = player.All<EventPointEarned>("EventPoint").FindAll(news => news.EventId == running.Event.Id);
        Assert.True(running.UserEvent.Point > 0);
        Assert.Equal(running.UserEvent.Point, earned.Sum(news => news.Rewarded));
        // The targets of the finished levels plus the progress in the present one must equal all
        // that was earned, so nothing is lost when a level is passed.
        var passed = Enumerable.Range(0, earned[^1].Level).Sum(running.Event.Config.Target);
        Assert.Equal(earned.Sum(news => news.Reward), passed + earned[^1].Current);
    }
}
