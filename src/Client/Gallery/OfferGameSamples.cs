/*
 * Opens the special offer pages, their result panels and the lottery with made-up data. Most
 * samples go through Page, which fills the shared Values with ratios and products, registers the
 * purchaser and only then runs the sample's own callback. Packet and Draw make the offers and
 * lottery rounds that the samples put on show. Values is static, so what one sample writes stays
 * there until something overwrites it.
 */
namespace Vell.Client;

static class OfferGameSamples
{
    const long B = 1_000_000_000;

    [Sample("offergames-trio-packets")]
    static Control TrioPackets() => Page<SpecialTrioWheel>(page => page.Show(true));

    [Sample("offergames-trio")]
    internal static Panel Trio() => Page<SpecialTrioWheel>(page =>
    {
        // The packet goes into Values before Show is called, and WinValue is set on that same
        // packet.
        Values.BonusState.TrioWheel.Data = TrioRules.Packet(36 * B);
        Values.BonusState.TrioWheel.Data.WinValue = 11 * B;
        page.Show(true);
    });

    [Sample("offergames-trio-bought")]
    static Control TrioBought() => Page<TrioPurchaseSuccess>(panel => panel.StartPanel(TrioRules.Packet(36 * B)));

    /// <summary>
    /// The hash is computed from the same text as the first list. The three rows hold 8, 8 and 12
    /// values, as many as the rows of SOTrioWheel in Page.
    /// </summary>
    [Sample("offergames-fair")]
    static Control Fair() => FairSteps.PageOf(["ab"], ["c"], Use.Sha256("ab"), [[-1, -1, B, B, B, B, B, 3 * B], new long[8], new long[12]], TrioRules.Path);

    [Sample("offergames-win")]
    static Control Win() => new WinPanel("OfferGames/Lottery/YouWon", 987_654_321_098_765, new() { Boost = [new() { Second = 7200 }] });

    [Sample("offergames-mini-slot")]
    static Control MiniSlots() => Page<SpecialMiniSlot>(page => page.Show(true));

    [Sample("offergames-multi")]
    static Control Multi() => Page<SpecialOfferMulti>(page => page.Show(true));

    [Sample("offergames-season")]
    static Control Season() => Page<SpecialOfferPascal>(page => page.Show(true));

    [Sample("offergames-seven-days")]
    static Control SevenDays() => Page<ThreeSevenMain>(page => page.Show());

    /// <summary>
    /// Opens the page first, then calls what follows a closed purchase message, with 7 as its
    /// argument.
    /// </summary>
    [Sample("offergames-seven-days-bought")]
    static Control SevenDaysBought() => Page<ThreeSevenMain>(page =>
    {
        page.Open();
        page.PurchaseSuccessClosed(7);
    });

    [Sample("offergames-slots-event")]
    static Control SlotsEvent() => Page<SlotsEventMain>(page => page.Open());

    [Sample("offergames-lottery")]
    static Control Lottery() => Page<SpecialLottery>(page =>
    {
        Values.BonusState.LotteryPacket = new() { Jackpot = 40 * B, Info = Draw(players: 6) };
        page.Show(true);
    });

    /// <summary>The places fill and the lottery is drawn. scripts/record-lesson.sh makes its tutorial video of it.</summary>
    [Sample("lottery-lesson")]
    static Control LotteryLesson() => Page<SpecialLottery>(page =>
    {
        // Runs from 4 to 10 players, one more every 0.6 seconds: 4 at 0 seconds, 5 at 0.6 and 10
        // at 3.6. The winner banner at 4.5 seconds therefore comes after the last place is filled.
        foreach (var players in Enumerable.Range(4, 7))
        {
            page.After((players - 4) * 0.6, () =>
            {
                // SetValues and FillPlayers take no arguments, so the new round must be in Values
                // before they are called.
                Values.BonusState.LotteryPacket = new() { Jackpot = 40 * B, Info = Draw(players) };
                page.SetValues();
                page.FillPlayers();
            });
        }
        page.Open();
        // The banner is added to the page's parent, which must be a Panel by then. It needs ten
        // players, because Draw gives the prize to place 7.
        page.After(4.5, () => ((Panel)page.Parent!).Add(new LotteryWinnerNotif()).Show(Draw(players: 10)));
    });

    [Sample("offergames-lottery-draw")]
    static Control Drawn() => Page<LotteryWinnerNotif>(banner => banner.Show(Draw(players: 10)));

    [Sample("offergames-lottery-fair")]
    static Control LotteryFair() => new LotteryProvably([Draw(players: 10)], 0);

    [Sample("offergames-boxes")]
    static Control Boxes() => StoreSamples.Partial<RandomRewardOffer>("boxes", Packet(5), Packet(10), Packet(25));

    [Sample("offergames-cups")]
    static Control Cups() => StoreSamples.Partial<ShellGameOffer>("cups", Packet(5), Packet(10), Packet(25));

    [Sample("offergames-magic")]
    internal static Anchored Magic() => StoreSamples.Partial<SpecialMagicSlot>("magic", Packet(5), Packet(10), Packet(25));

    /// <summary>
    /// Prepares the shared settings inside the callback of StoreSamples.Opened, where GameSettings
    /// and Products must already be set. The sample's open runs last, so that the page finds ratios
    /// and products in place.
    /// </summary>
    static Panel Page<T>(Action<T> open) where T : Control, new() => StoreSamples.Opened<T>(screen =>
    {
        var ratios = Values.GameSettings!.Config.Ratios;
        ratios.SOMulti = [1.2, 1.5, 2, 2.5, 4];
        ratios.SOSlot = [1.1, 2, 1.25, 3, 1.5, 2.5, 1.75, 5];
        ratios.SOTrioWheel = [[0, 0, 1, 1.5, 2, 1.2, 2.5, 3], [0, 3.5, 5, 4, 6, 4.5, 7.5, 5.5], [50, 8, 15, 10, 20, 9, 30, 11, 17.5, 12.5, 25, 14]];
        Values.BonusState.PurchaseMultiSpecial = 7;
        foreach (var type in (ProductType[])[ProductType.Multi, ProductType.Slot, ProductType.TrioWheel, ProductType.Easter])
        {
            // Makes 11 products in all: three prices for each of three types and two for Easter,
            // with ids such as Multi_5.
            int[] prices = type == ProductType.Easter ? [5, 25] : [5, 10, 25];
            Values.Products!.AddRange(prices.Select(dollars => StoreSamples.Priced(type, $"{type}_{dollars}", dollars)));
        }
        Purchaser.Instance.Register();
        open(screen);
    });

    /// <summary>
    /// Scales the offer with its price. For 5 dollars it costs 4.99 and holds 1 and 5 billion
    /// chips, and 25 and 5 gold. Model is an object, so the number keeps its type when boxed: chips
    /// are long, gold is int and the multiplier is double.
    /// </summary>
    static DynamicProduct Packet(int dollars)
    {
        (SideProductType Type, object Model)[] prizes =
        [
            (SideProductType.Chip, dollars * B / 5), (SideProductType.Chip, dollars * B), (SideProductType.Gold, 5 * dollars), (SideProductType.Factor, 4),
            (SideProductType.Boost, new Booster { Second = 7200 }), (SideProductType.Gold, dollars), (SideProductType.Multiplier, 1.5),
        ];
        return new()
        {
            Id = $"offer_{dollars}",
            Price = dollars - 0.01,
            SideProducts =
            [
                .. prizes.Select(prize => new SideProductResponse { Type = prize.Type, Model = prize.Model, ProcessType = SideProductProcessType.OfferIn }),
            ],
        };
    }

    /// <summary>
    /// Makes a round with the given number of players, whose types cycle through the values 0 to 3.
    /// Only place 7 wins, so a round needs at least 8 players to have a winner; with 6 it looks
    /// like one still open.
    /// </summary>
    static LotteryInfoResponse Draw(int players) => new()
    {
        Seed = "Zq81LmT0aVx47KdPwE2s9HbNcR5yUjG3",
        Players = [.. Enumerable.Range(0, players).Select(place => new LotteryPlayerResponse
        {
            UserId = $"player{place}",
            UserName = "Maximiliana Featherstonehaugh",
            Picture = $"avatar_{5 * place + 2}",
            Flag = "br",
            Level = 87,
            Seed = $"k{place}Tz8Qw1mB",
            Type = (LotteryType)(place % 4),
            WinAmount = place == 7 ? 40 * B : 0,
        })],
    };
}
