/*
 * Shows the card album's screens, packs and table panels as named samples. Showing and the table
 * samples call Prepare, which fills the shared Values with a made-up player and album, and only
 * then open something, since the screens are fed from there. Album shows the main screen, while
 * Open and OpenNew put a pack through AlbumPacks. Server answers are written by hand and given to
 * Receive, so the order of opening first and answering second matters throughout.
 */
namespace Vell.Client;

static class AlbumSamples
{
    /// <summary>
    /// A long, so that products such as 25,000 * M, far above the range of int, are worked out
    /// without overflow.
    /// </summary>
    const long M = 1_000_000;

    [Sample("album")] static Control Sets() => Showing(() => Album());
    [Sample("album-empty")] static Control Empty() => Showing(() => Album(new() { IsShowTutorial = true }));
    [Sample("album-set")] internal static Control Set() => Showing(() => Album().OpenSet(1));
    [Sample("album-set-legend")] static Control LegendSet() => Showing(() => Album().OpenSet(12));
    [Sample("album-card")] static Control Card() => Showing(() => new AlbumCardInfo().Show(80));
    [Sample("album-duplicates")] static Control Duplicates() => Showing(() => new DuplicateCenter().Show());
    [Sample("album-reward")] static Control Prize() => Showing(() => new AlbumPrizePanel().ShowSet(AlbumRules.Whole, new() { Chip = 25_000 * M }, () => { }));
    [Sample("album-help")] static Control Help() => Showing(AlbumTutorial.Show);
    [Sample("album-pack")] static Control Pack() => Showing(() => OpenNew(CardPacks.Large(AlbumPackWinType.LevelUp)));
    [Sample("album-pack-open")] static Control Opening() => Showing(() => Open([4, 17, 26, 33, 80]));
    [Sample("album-pack-twelve")] internal static Control Twelve() => Showing(() => Open([1, 12, 23, 34, 45, 56, 67, 78, 89, 101, 121, 190]));

    [Sample("album-help-cards")]
    static Control HelpCards() => Showing(() =>
    {
        // Show has to come first: the cast takes whatever popup is on top to be the one just
        // opened.
        AlbumTutorial.Show();
        ((EventInfo)PopupView.Top!).Pages.GoTo(3);
    });

    /// <summary>The album's video: a pack is opened, its last card fills a set, and the set pays.</summary>
    [Sample("album-lesson")]
    static Control Lesson() => Showing(() =>
    {
        // Read inside the callback, so Prepare has already run and these changes are made to its
        // player.
        var mine = Values.AlbumUser!;
        // Cards 10 to 19 are all given once, and the next line takes card 10 away again, so set 1
        // lacks just that card. Prepare had set 2 whole as well; clearing card 29 and its mark
        // leaves set 1 as the one to be completed.
        Array.Fill(mine.Items, 1, 10, 10);
        mine.Items[10] = mine.Completed[2] = mine.Items[29] = 0;
        Viewers.AlbumScreen.ShowsChips = Viewers.AlbumScreen.ShowsGold = false;
        var album = Album();
        album.Sequence()
            .Call(2, () => Open([4, 33, 10]))
            .Call(9, () =>
            {
                // The card, the news and the mark on set 1 are written before the pack closes and
                // Announce is called, so both find the finished state. The pack's popup must still
                // be on top at this moment, or the cast fails.
                mine.Items[10] = 1;
                mine.News = [10];
                mine.Completed[1] = (int)AlbumState.Completed;
                ((OpenAlbumPackAnimation)PopupView.Top!).Close();
                AlbumPacks.Announce();
            })
            .Call(10.5, () => album.OpenSet(1))
            .Call(13.5, () => new AlbumPrizePanel().ShowSet(1, new() { Chip = 200 * M }, () => { }));
    });

    [Sample("album-table")]
    static Control AtTable() => TablePanelSamples.AtTable(room =>
    {
        // Prepare must run first, since the packs shown next are read from the player it makes.
        Prepare();
        Viewers.RoomAlbumPanel.Show(Values.AlbumUser!.Packs[0]);
        RoomAlbumGift.SendCard(room, new() { From = 0, To = 2, Index = 10 });
    });

    [Sample("album-table-open")]
    static Control OpenAtTable() => TablePanelSamples.AtTable(_ =>
    {
        Prepare();
        Viewers.RoomAlbumPanel.Show(Values.AlbumUser!.Packs[1]);
        Viewers.RoomAlbumPanel.Receive(new() { Success = 1, Items = [4, 17, 26, 33, 40] });
    });

    /// <summary>An empty stage, over which the screens of a player with an album open.</summary>
    internal static Control Showing(Action open)
    {
        // The data is ready at once, but the screen opens 0.1 later, when the stage has been
        // handed back to the caller. Every sample that comes through here starts from a fresh
        // player, whatever an earlier one changed.
        var stage = new Panel();
        Prepare();
        stage.After(0.1, open);
        return stage;
    }

    static AlbumScreen Album(AlbumUser? mine = null)
    {
        // Puts the given player in before the screen is shown; null is passed on as it is.
        AlbumPacks.Replace(mine);
        Viewers.AlbumScreen.Show();
        return Viewers.AlbumScreen;
    }

    static void Open(List<int> cards)
    {
        // The last number follows from the card count by whole division: 12 cards give 3, five
        // give 1 and three give 0.
        OpenNew(CardPacks.Of([[cards.Count, 1, 5, cards.Count / 4]], AlbumPackWinType.HandWin));
        var opening = (OpenAlbumPackAnimation)PopupView.Top!;
        // The tear is only planned here, for 1.2 later, so the cards from Receive are already
        // there when it comes.
        opening.After(1.2, opening.Tear);
        opening.Receive(new() { Success = 1, Items = cards });
    }

    static void OpenNew(AlbumPackItem pack)
    {
        // The pack joins the player's packs before it is opened.
        AlbumPacks.Add(pack);
        AlbumPacks.Open(pack);
    }

    static void Prepare()
    {
        // A fixed seed gives the same cards on each showing. The draws are taken in order, Items
        // before EventItems, so one more draw in between would change all that follow.
        var dice = new Random(5);
        var mine = new AlbumUser
        {
            IsShowTutorial = true,
            Items = [.. Enumerable.Range(0, AlbumRules.Cards).Select(card => card is < 10 or (>= 20 and < 30) ? 1 : Math.Max(0, dice.Next(-2, 4)))],
            EventItems = [.. Enumerable.Range(0, 20).Select(_ => dice.Next(3))],
            News = [12, 44, 47],
            Packs = [.. new[] { 0, 1, 0, 3 }.Select(size => CardPacks.OfSize(size, AlbumPackWinType.HandWin))],
        };
        // Chance may have left these out, yet samples rely on them: card 12 is listed as news and
        // card 80 is opened by itself.
        mine.Items[12] = mine.Items[120] = mine.Items[80] = 1;
        // Sets 0 and 2 are marked as done to agree with cards 0 to 9 and 20 to 29, which are given
        // exactly once above. Other cards draw from -2 to 3, and anything below zero becomes zero,
        // so about half are missing.
        mine.Completed[0] = (int)AlbumState.Collected;
        mine.Completed[2] = (int)AlbumState.Completed;
        Values.MyInfo.Chip = 1_864_025_000;
        Values.MyInfo.Gold = 128;
        Values.BonusState = new() { IsReady = true, Album = mine, Events = [EventSamples.HeatWave(BoxStatus.Ready)] };
        // Each offer doubles the chips of the one before: offers 0, 1 and 2 give 30, 60 and 120
        // million. Whole division keeps gold and free spins at zero for the first two; offer 2
        // gives 5 gold and 1 spin.
        Values.SideProducts = [.. AlbumRules.ExchangeProducts.SelectMany((product, offer) => new Reward
        {
            Chips = (30 * M) << offer,
            Gold = offer / 2 * 5,
            FreeSpins = offer / 2,
            AlbumPacks = [CardPacks.OfSize(offer + 1, AlbumPackWinType.Duplicate)],
        }.ToSideProducts(product))];
        // Set rewards rise by 100 million a set, so set 1 pays 200 million, the sum that the
        // lesson shows by hand.
        Values.Album = new()
        {
            EndTime = long.MaxValue,
            Reward = 25_000 * M,
            ExchangePrice = [60, 120, 360],
            AlbumEvent = new() { RewardChip = 2_000 * M, RewardAlbumPack = CardPacks.Legendary(AlbumPackWinType.AlbumEvent) },
            Sets = [.. Enumerable.Range(0, AlbumRules.Sets).Select(set => new AlbumSet
            {
                Index = set,
                Reward = (set + 1) * 100 * M,
                Items = [.. Enumerable.Range(set * AlbumRules.SetSize, AlbumRules.SetSize).Select(CardOf)],
            })],
        };
    }

    /// <summary>
    /// The last digit of the index is the place in the set, and stars fall by one every two places:
    /// 0 and 1 have five, 8 and 9 have one. Only the first two places can be special. The Legend
    /// case must stay before Limited, because card 80 meets both conditions.
    /// </summary>
    static AlbumItem CardOf(int index) => new()
    {
        Index = index,
        Star = 5 - index % 10 / 2,
        Type = (index % 10, index) switch
        {
            (0, >= 80) => AlbumItemType.Legend,
            (0, >= 40) or (1, >= 120) => AlbumItemType.Limited,
            _ => AlbumItemType.Normal,
        },
    };
}
