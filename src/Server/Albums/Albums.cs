/*
 * Keeps each player's album in the account's AlbumOwner state and reaches it through Of. Packs
 * come from play through Win and from rewards through Grant; Open turns a pack into cards, and Put
 * counts each card and marks a set, or the whole album, as completed. Collect pays for what is
 * completed, Exchange trades spare cards for a reward, and Send gives a spare to someone at the
 * same table. Tell pushes the album to the player when it changes outside a reply that carries it.
 */
using Microsoft.AspNetCore.Http;

namespace Vell.Server;

/// <summary>The card album: packs and their cards, the rewards of sets, the exchange of duplicates and cards as gifts.</summary>
sealed partial class Albums(World world) : Feature
{
    /// <summary>
    /// MostUnopened limits only the packs that come through Win; other rewards can take the pile
    /// beyond it. SendWait is a day in seconds.
    /// </summary>
    const int HandsPerPack = 25, LevelsPerPack = 5, MostUnopened = 30, MostRemembered = 200, SendWait = 86_400;
    const double PackForAWin = 0.03;

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Refusable("GET /bonus/OpenAlbumPack/*", call => Open(call.Account, call[0]), _ => new OpenAlbumResponse()),
        Operation.Refusable("GET /bonus/AlbumReward/*", call => Collect(call.Account, call.Value<int>(0)), _ => new BonusResponse()),
        Operation.Refusable("GET /bonus/ExchangeAlbumItem/*", call => Exchange(call.Account, call.Value<int>(0)), _ => new BonusResponse()),
        Operation.Noting("GET /bonus/SendAlbumItem/*", call => Send(call.Account, world.Accounts.Find(call[0]))),
        Operation.Noting("GET /bonus/AlbumShowed", call => Of(call.Account).IsShowTutorial = true),
        Operation.Noting("POST /bonus/ClearNewAlbumItem", call => Of(call.Account).News.RemoveAll(call.Body<List<int>>().Contains)),
    ];

    Album Album => world.Catalogues.Album;

    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        catalogues.Album = AlbumDefinition.Create();
        catalogues.Items.Add(new() { Id = AlbumRules.Badge, Name = "Album", File = "Album", IsEnable = true });
        // Products and exchanges are paired by position, and Exchange finds its reward by that
        // same position, so both lists must keep one order.
        foreach (var (product, exchange) in AlbumRules.ExchangeProducts.Zip(AlbumDefinition.Exchanges))
            catalogues.SideProducts.AddRange(exchange.Reward.ToSideProducts(product));
    }

    public override void AddToState(Account account, BonusStateResponse state) => state.Album = Of(account);

    public override void Grant(Account account, Reward reward)
    {
        if (reward.AlbumPacks.Count == 0 || account.IsBot) return;
        Of(account).Packs.AddRange(reward.AlbumPacks);
        Tell(account);
    }

    public override void Purchased(Purchase purchase)
    {
        if (purchase.Reward.AlbumPacks.Count > 0) purchase.Result.Album = Of(purchase.Buyer);
    }

    public override void HandFinished(FinishedHand hand)
    {
        var owner = hand.Account.State<AlbumOwner>();
        // The count starts at 4 and is then set to 25, so the fourth hand brings the first pack
        // and every 25th hand after it another. On such a hand the chance of a pack for a win is
        // not drawn, so one hand never wins two.
        if (--owner.HandsToPack <= 0)
        {
            owner.HandsToPack = HandsPerPack;
            Win(hand.Account, CardPacks.Small(AlbumPackWinType.HandPlay));
        }
        else if (hand.TownProfit > 0 && hand.IsShown && Random.Shared.NextDouble() < PackForAWin)
            Win(hand.Account, CardPacks.Medium(AlbumPackWinType.HandWin));
    }

    public override void LevelRose(Account account, LevelUpInfo news)
    {
        // Whole division shows whether a multiple of five was reached: a rise from 9 to 11
        // compares 2 with 1 and wins a pack, one from 6 to 9 compares 1 with 1 and does not.
        // Passing several multiples at once still wins a single pack.
        var hasPassedOne = news.Level / LevelsPerPack > (news.Level - news.LevelUp) / LevelsPerPack;
        if (hasPassedOne && !account.IsBot) Win(account, CardPacks.Medium(AlbumPackWinType.LevelUp));
    }

    public AlbumUser Of(Account account)
    {
        // This is the stored album itself and not a copy, so whatever a caller changes in it stays
        // with the account.
        var mine = account.State<AlbumOwner>().Album;
        mine.Name = Album.Name;
        return mine;
    }

    public OpenAlbumResponse Open(Account account, string packId)
    {
        var mine = Of(account);
        if (mine.Packs.Find(pack => pack.Id == packId) is not { } pack) return new();
        mine.Packs.Remove(pack);
        // The best come last.
        List<int> cards = [.. CardDraw.Of(pack.Packs, [.. Album.AllCards()]).OrderBy(card => card.Star).Select(card => card.Index)];
        cards.ForEach(card => Put(mine, card));
        return new() { Success = 1, Items = cards, Album = mine };
    }

    /// <param name="choice">A set, or <see cref="AlbumRules.Whole"/>.</param>
    public BonusResponse Collect(Account account, int choice)
    {
        var mine = Of(account);
        // Only Completed gets past this, and it becomes Collected before the chips are granted, so
        // asking again pays nothing.
        if (mine.StateOf(choice) != AlbumState.Completed) return new();
        mine.Completed[choice] = (int)AlbumState.Collected;
        var isWhole = choice == AlbumRules.Whole;
        var chips = AlbumRules.SetReward(isWhole ? Album.Reward : Album.Sets[choice].Reward, account.Info.Benefit(world.Settings));
        world.Cashier.Grant(account, new() { Chips = chips, ProfileItemId = isWhole ? "Album" : null });
        return new() { Success = 1, Chip = chips, Album = mine };
    }

    public BonusResponse Exchange(Account account, int offer)
    {
        var mine = Of(account);
        if (offer < 0 || offer >= Album.ExchangePrice.Length || mine.SpareStars(Album) < Album.ExchangePrice[offer]) return new();
        var owed = Album.ExchangePrice[offer];
        foreach (var card in Album.AllCards().OrderBy(card => card.Star))
        {
            // Spares with the fewest stars go first, and one copy of each card stays. The last
            // card taken may exceed the price: with 5 owed and spares of 1, 3 and 3 stars, owed
            // runs 4, 1, -2 and stops.
            for (; owed > 0 && mine.Items[card.Index] > 1; owed -= card.Star)
                mine.Items[card.Index]--;
        }
        var reward = world.Catalogues.RewardOf(AlbumRules.ExchangeProducts[offer]);
        // The with expression changes a copy, so the chips in the catalogue's reward stay as they
        // are for the next player.
        return Pay(account, reward with { Chips = AlbumRules.ExchangeReward(reward.Chips, account.Info.Benefit(world.Settings)) });
    }

    /// <summary>Grants a reward and answers with it and the album.</summary>
    public BonusResponse Pay(Account account, Reward reward)
    {
        var paid = world.Cashier.Grant(account, reward).ToModel();
        return new() { Success = 1, Chip = paid.Chip, Gold = paid.Gold, FreeSpin = paid.FreeSpin, AlbumPack = paid.AlbumPack, Album = Of(account) };
    }

    /// <summary>A spare card goes to someone who sits at the same table.</summary>
    public void Send(Account sender, Account? receiver)
    {
        var (mine, table) = (Of(sender), world.Tables.TableOf(sender));
        if (receiver is null || receiver == sender || !mine.IsSendable(receiver.Id, world.Now)
            || table?.SeatOf(sender) is not { } from || table.SeatOf(receiver) is not { } to)
            throw new WebRefusal(StatusCodes.Status409Conflict, "No card can be sent to this player now.");

        // Each card held more than once is equally likely to go, however many spares there are of
        // it.
        var card = Enumerable.Range(0, AlbumRules.Cards).Where(index => mine.Items[index] > 1).Shuffle().First();
        mine.Items[card]--;
        mine.Sended.Add(new() { UserId = receiver.Id, Time = world.Now + SendWait });
        // Entries are added at the end, so the first is the oldest.
        if (mine.Sended.Count > MostRemembered) mine.Sended.RemoveAt(0);
        Tell(sender);
        Hand(table, from, to, card);
    }

    void Hand(GameTable table, TableSeat from, TableSeat to, int card)
    {
        table.Push("SendedAlbumItem", new SendedAlbumItem { From = from.SitNo, To = to.SitNo, Index = card });
        // The table is shown the gift before this, so one to a bot is still seen, but no card is
        // stored.
        if (to.Account.IsBot) return;
        Put(Of(to.Account), card);
        Tell(to.Account);
    }

    void Put(AlbumUser mine, int card)
    {
        // The test reads the count before it is raised, so only a first copy goes on. Exchange and
        // Send always leave one copy, which keeps a collected set from being marked Completed
        // again here.
        if (mine.Items[card]++ > 0) return;
        mine.News.Add(card);
        // Cards are numbered set by set: with 10 to a set, card 37 is in set 3.
        var set = card / AlbumRules.SetSize;
        if (mine.Owned(Album.Sets[set].Items) == AlbumRules.SetSize) mine.Completed[set] = (int)AlbumState.Completed;
        if (!mine.Items.Contains(0)) mine.Completed[AlbumRules.Whole] = (int)AlbumState.Completed;
    }

    /// <summary>A pack from play. One who never opens any gets no endless pile.</summary>
    void Win(Account account, AlbumPackItem kind)
    {
        if (Of(account).Packs.Count >= MostUnopened) return;
        // The client is told of the pack that the cashier returns, not of the kind passed in.
        account.Push("WinAlbumPack", world.Cashier.Grant(account, new() { AlbumPacks = [kind] }).AlbumPacks[0]);
    }

    void Tell(Account account) => account.Push("UpdateAlbum", Of(account));
}
