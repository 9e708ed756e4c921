/*
 * Puts the mini games into chosen states by handing them replies built here, with no server
 * involved. Rich writes balances and settings into the static Values before a screen is
 * constructed; Page then feeds the finished page after a short delay, and Over also opens a popup
 * above it. The remaining helpers build the replies. Cards and mines come from fixed seeds through
 * the same rules classes the games have, so hashes, hands and fields agree and come out alike on
 * each run.
 */
namespace Vell.Client;

/// <summary>The mini games, fed with replies as the server would give them.</summary>
static class MiniGameSamples
{
    /// <summary>
    /// Mines, ladder, lucky hand and coin flips derive their hash or their deal from this one seed;
    /// changing it changes the cards and mines shown.
    /// </summary>
    const string Seed = "abc";
    const long M = 1_000_000, B = 1000 * M;

    /// <summary>With the player's seed "vell" these deal three small wins, and a full house.</summary>
    static readonly string SmallWins =
        SeedOf(lines => lines.Count(line => line.Hand.Id > 0) == 3 && lines.Max(line => line.Hand.Id) == HandIds.Trips),
        FullHouse = SeedOf(lines => lines.Max(line => line.Hand.Id) == HandIds.FullHouse);

    [Sample("mini-choice")] static Control Choice() => Rich(() => new MiniGames());
    [Sample("mini-rules")] static Control Rules() => new RulesPage(MiniGameLook.Mines);
    [Sample("mini-mines")] static Control Mines() => Rich(() => new Mine());
    [Sample("mini-mines-running")] static Control MinesRunning() => Page<Mine>(game => game.Result(Field(found: 5)));
    [Sample("mini-mines-all")] static Control MinesAll() => Page<Mine>(game => game.Result(Field(found: 22)));
    [Sample("mini-mines-lost")] static Control MinesLost() => Page<Mine>(Blow);
    /// <summary>
    /// Blow puts the seed into its last result, so the panel opens on a round whose seed is known.
    /// </summary>
    [Sample("mini-mines-fair")] static Control MinesFair() => Over<Mine>(Blow, game => game.FairPanel());
    [Sample("mini-hilo")] static Control HiloIdle() => Rich(() => new Hilo2());
    /// <summary>
    /// No seed is passed, so the reply carries only its hash, as in a round still running.
    /// </summary>
    [Sample("mini-hilo-running")] static Control HiloRunning() => Page<Hilo2>(game => game.Result(Ladder(level: 7)));
    /// <summary>
    /// Passes the seed as well, so the panel has both the hash and the seed behind it.
    /// </summary>
    [Sample("mini-hilo-fair")]
    static Control HiloFair() => Over<Hilo2>(game => game.Result(Ladder(level: 7, Seed)), game => game.FairPanel());
    [Sample("mini-spin")] static Control Spin() => Page<SpinPoker>(game => game.SetJackpot(64_284_650_900));
    [Sample("mini-spin-win")] static Control SpinWin() => Page<SpinPoker>(game => Play(game, SmallWins));
    [Sample("mini-spin-big")] public static Control SpinBig() => Page<SpinPoker>(game => Play(game, FullHouse));
    [Sample("mini-spin-fair")] static Control SpinFair() => Over<SpinPoker>(_ => { }, game => game.FairPanel());
    [Sample("mini-spin-pays")] static Control SpinPays() => new SpinPoker_PayTable();
    [Sample("mini-spin-jackpot")]
    static Control SpinJackpot() => Over<SpinPoker>(game => game.SetJackpot(64_284_650_900), _ => new SpinPokerJackpot());
    [Sample("mini-video")] static Control Video() => Page<VideoPoker>(game => game.FillScreen(new(), animate: false));
    /// <summary>
    /// A packet at the Draw step has its first five cards and the suggested holds, but an empty
    /// Game.
    /// </summary>
    [Sample("mini-video-hold")]
    static Control VideoHold() => Page<VideoPoker>(game => game.FillScreen(Packet(VideoPokerStep.Draw), animate: true));
    [Sample("mini-video-draw")] public static Control VideoDraw() => Page<VideoPoker>(Draw);
    [Sample("mini-video-pays")] static Control VideoPays() => Over<VideoPoker>(Draw, game => new VideoPokerPaytable(game));
    [Sample("mini-video-results")] static Control VideoResults() => new VideoPokerResults(Packet(VideoPokerStep.Complete).State);
    /// <summary>
    /// Numbers 0 to 8 give three finished flips, at 2, 5 and 8, among six that wait for an
    /// opponent.
    /// </summary>
    [Sample("mini-flip")]
    static Control Flips() => Page<CoinFlipScreen>(game => game.SetList([.. Enumerable.Range(0, 9).Select(Flip)]));
    [Sample("mini-flip-create")] static Control FlipCreate() => Rich(() => new CoinFlipCreator(_ => { }));
    /// <summary>
    /// Flip 0 has no right-hand player yet, while flip 2 below is complete.
    /// </summary>
    [Sample("mini-flip-join")] static Control FlipJoin() => Rich(() => new CoinFlipDetails(Flip(0)));
    [Sample("mini-flip-thrown")] static Control FlipThrown() => Rich(() => new CoinFlipDetails(Flip(2)));
    [Sample("mini-lucky-modes")] static Control LuckyModes() => Page<LuckyGame>(game => game.Fill(new() { Modes = Modes() }));
    /// <summary>
    /// The 20 cards fill all the places that Lucky spreads them over; the next sample has 5.
    /// </summary>
    [Sample("mini-lucky-dealt")]
    static Control LuckyDealt() => Page<LuckyGame>(game => game.Fill(Lucky(LuckyHandState.WaitShuffle, 20)));
    [Sample("mini-lucky-hand")]
    static Control LuckyHand() => Page<LuckyGame>(game => game.Fill(Lucky(LuckyHandState.WaitClaim, 5)));
    [Sample("mini-scratch-fan")] static Control ScratchFan() => Page<ScratchGame>(DealScratch);
    [Sample("mini-blitz")] static Control Blitz() => Page<DailyBlitz>(game => game.ChangePanel(DailyBlitz.Sheet.Introduction));
    [Sample("mini-blitz-game")] static Control BlitzGame() => Page<DailyBlitz>(game => game.ChangePanel(DailyBlitz.Sheet.Game));
    [Sample("mini-trio")]
    static Control Trio() => Page<Hilo>(game =>
    {
        game.ProcessResult(ThreeSlots(HiloStep.Choice));
        game.Race.Show([new()
        {
            JackpotLevel = 2, Current = 500, EndDate = Use.GetTime + 1800,
            Users = [new() { UserId = "1", Username = Side(1).Username, Flag = "eg", RiskPoint = 2995 }],
        }]);
    });
    [Sample("mini-trio-lost")]
    static Control TrioLost() => Page<Hilo>(game => game.ProcessResult(ThreeSlots(HiloStep.CollectOrLife)));
    [Sample("mini-trio-risk")] static Control TrioRisk() => new RiskTable();
    /// <summary>
    /// Picks the second mode by position, in the order Modes lists the PayType values.
    /// </summary>
    [Sample("mini-shell")] static Control Shell() => Page<HiloGameScript>(shell => shell.ShowGame(Modes().Mods[1]));
    /// <summary>
    /// The click on box 1 waits 4.5 seconds after the page's own short delay.
    /// </summary>
    [Sample("mini-boxes")] static Control Boxes() => Page<MiniGameManager>(game => game.After(4.5, () => game.ClickedBox(1)));

    [Sample("mini-scratch")]
    static Control Scratch() => Page<ScratchGame>(game =>
    {
        DealScratch(game);
        // Chosen is read two seconds later and must be set by then, so Choose has to come before
        // ScratchAll.
        game.After(1, () => game.Choose(2));
        game.After(3, () => game.Chosen!.ScratchAll());
    });

    /// <summary>
    /// The shift is applied after the product, so winnings halve from place to place: 900 B, 450 B,
    /// 225 B. With nine places, TotalWin runs from 8 down to 0; a tenth would make it negative.
    /// </summary>
    [Sample("mini-flip-leaders")]
    static Control FlipLeaders() => Page<CoinFlipScreen>(game => game.SetLeaders(new()
    {
        TimeLeft = 60,
        Data = [.. Enumerable.Range(0, 9).Select(place => new CoinFlipLeader
        {
            Username = Side(place).Username, Flag = Side(place).Flag, Level = 90 - place,
            TotalWinChipAmount = 900 * B >> place, TotalPlay = 8, TotalWin = 8 - place,
        })],
    }));

    /// <summary>
    /// Plays a spin whose outcome is fixed by the server seed; without one it takes FullHouse. The
    /// player's seed must stay "vell", since SeedOf searched with it.
    /// </summary>
    public static void Play(SpinPoker game, string? seed = null)
    {
        Values.BonusState.LastSpinPoker = new() { Server = [seed ?? FullHouse, Use.Sha256(Seed)], Player = ["vell", "vell"] };
        // LastGameHash takes no argument, so LastSpinPoker is set first. The golden card is the
        // seventh of the deck from that hash, and it also completes the golden hand.
        var golden = Deck.GetCards(SpinPoker.LastGameHash().Hash)[6].Value;
        game.SetJackpot(64_284_650_900);
        game.BeginRound();
        // Played is handed over as a callback, so the reply comes after the reels have been
        // started. Only the SmallWins seed gets a jackpot of 0.
        game.StartReels(() => game.Played(new()
        {
            Status = 1, Line = 8, Bet = 5 * M, Jackpot = seed == SmallWins ? 0 : 32 * M,
            Golden = new() { Card = golden, Hand = ["2c", "2d", golden] },
        }));
    }

    /// <summary>
    /// Fills the screen twice: first the opening hand without animation, then the Deal packet with
    /// it, so the change from the held cards to the results is what moves.
    /// </summary>
    public static void Draw(VideoPoker game)
    {
        game.FillScreen(Packet(VideoPokerStep.Draw), animate: false);
        game.FillScreen(Packet(VideoPokerStep.Deal), animate: true);
        game.Race.Show([new()
        {
            JackpotLevel = 1, Current = 320,
            Users = [new() { UserId = "1", Username = Side(0).Username, Flag = "nl", HandId = 7, Cards = Hand("9s 9h 9d 9c Ah") }],
        }]);
    }

    static string[] Hand(string cards) => cards.Split(' ');

    /// <summary>
    /// Tries "0", "1", "2" and so on until a deal meets the condition. The sequence is lazy, so no
    /// more seeds are tested than needed, and the same condition finds the same seed each time. It
    /// runs as the static fields are initialised, so a rare condition would delay the first use of
    /// the class.
    /// </summary>
    static string SeedOf(Func<List<SpinPokerHand>, bool> isWanted) => Enumerable.Range(0, int.MaxValue)
        .Select(number => $"{number}")
        .First(seed => isWanted(SpinPokerRules.Eval(new(), Deck.GetCards(Use.Sha256(seed + "vell")), 8, 1)));

    /// <summary>
    /// Takes a factory and not a finished control, because the values must be in place before the
    /// constructor runs. Existing GameSettings are kept and only their two mini game sections
    /// replaced.
    /// </summary>
    static T Rich<T>(Func<T> make)
    {
        Values.MyInfo.Chip = 918_640_250_000;
        Values.MyInfo.Gold = 1280;
        Values.GameSettings ??= new();
        // The lists of four run in step, with the jackpot at 1, 5, 25 and 100 B matching Ratio.
        // PayOuts has ten entries, as many as Payout and PlayerLevel in Packet.
        Values.GameSettings.Mini.VideoPoker = new()
        {
            Deals = [10, 10, 10, 10], Golds = [2, 10, 50, 200], Ratio = [1, 5, 25, 100],
            Jackpot = [B, 5 * B, 25 * B, 100 * B], JackpotTarget = [500, 500, 500, 500],
            PayOuts = [0, M, 2 * M, 3 * M, 5 * M, 7 * M, 10 * M, 30 * M, 100 * M, 800 * M],
        };
        // Payouts grow with the square of the row: 2 M for row 1, 50 M for row 5 and 200 M for row
        // 10.
        Values.GameSettings.Mini.Hilo = new()
        {
            Golds = [2, 10, 50, 200], Life = [1, 5, 25, 100], Ratio = [1, 5, 25, 100], Jackpot = [B, 5 * B, 25 * B, 100 * B],
            JackpotTarget = [500, 500, 500, 500], PayOuts = [.. Enumerable.Range(1, 10).Select(row => row * row * 2 * M)],
        };
        return make();
    }

    /// <summary>
    /// Calls then 0.05 seconds after the page is made, and so not while the caller is still placing
    /// it.
    /// </summary>
    static T Page<T>(Action<T> then) where T : MiniGamePage, new()
    {
        var page = Rich(() => new T());
        page.After(0.05, () => then(page));
        return page;
    }

    /// <summary>
    /// The popup opens in the page's parent, which exists only once the page has been added
    /// somewhere; the delay in Page leaves time for that. The game state from first is in place
    /// before popup reads it.
    /// </summary>
    static T Over<T>(Action<T> first, Func<T, PopupView> popup) where T : MiniGamePage, new() => Page<T>(page =>
    {
        first(page);
        popup(page).Open(page.Parent as Panel);
    });

    /// <summary>
    /// Steps through the cells seven at a time, so the opened ones lie scattered, and skips mines
    /// before taking the number wanted. The count of 3 mines recurs in the shuffle, the state and
    /// both payouts and must agree. NextPayout is the payout for one more cell.
    /// </summary>
    static MineGame Field(int found)
    {
        var mines = MineRules.MineShuffle(Use.Sha256(Seed), 3);
        var opened = Enumerable.Range(0, MineRules.Cells).Select(cell => cell * 7 % MineRules.Cells)
            .Where(cell => !mines[cell]).Take(found).ToHashSet();
        return new()
        {
            Step = MineStep.Choice,
            State = {
                PayAmount = 25 * B, Mine = 3, Hash = Use.Sha512(Seed),
                Opened = [.. mines.Select((_, cell) => opened.Contains(cell) ? 1 : 0)],
                Payout = MineRules.Payout(new(), 25 * B, 3, found), NextPayout = MineRules.Payout(new(), 25 * B, 3, found + 1),
            },
            Game = { OpenAll = [.. mines.Select(isMine => isMine ? 1 : 0)] },
        };
    }

    /// <summary>
    /// Shows the running field first and then the lost one. The two Field calls give equal but
    /// separate objects, so the seed and the hit on cell 14 appear only in the second.
    /// </summary>
    static void Blow(Mine game)
    {
        var lost = Field(found: 5);
        lost.Step = MineStep.End;
        lost.State.Seed = Seed;
        lost.Game.Choice = [new() { Index = 14, IsMine = true }];
        game.Result(Field(found: 5));
        game.ShowOpened(lost, pitch: 1);
    }

    /// <summary>
    /// Takes one card more than the level, because the last has no choice yet and is marked -1.
    /// Level 7 gives eight cards with the choices 0, 1, 2, 3, 0, 1, 2 and -1. Hash comes from the
    /// constant in any case; the parameter only decides whether the seed is revealed.
    /// </summary>
    static Hilo2Game Ladder(int level, string? seed = null) => new()
    {
        Step = Hilo2Step.Choice,
        Game = {
            PayAmount = 25 * B, Level = level, Payout = 75 * B, NextPayout = 87 * B, Hash = Use.Sha512(Seed), Seed = seed,
            Cards = [.. Hilo2Rules.DeckOf(Seed).Take(level + 1).Select((card, at) => new Hilo2Selected
            {
                Card = card.Value, Choice = (Hilo2Choice)(at == level ? -1 : at % 4),
            })],
        },
    };

    /// <summary>
    /// The holds keep the three queens at positions 0, 2 and 4, so the five final hands differ only
    /// at 1 and 3. Hands 0 and 4 are full houses with id 6, hand 2 is four queens with id 7, and 1
    /// and 3 stay at three queens with id 3. Keep Cards, HandIds and Winning in step by hand index.
    /// At the Draw step Game is left empty.
    /// </summary>
    static VideoPokerResult Packet(VideoPokerStep step) => new()
    {
        Step = step, PlayerTotalDeals = step == VideoPokerStep.Draw ? 64 : 100, PlayerMaxHandId = 7,
        PlayerLevel = [0, 12, 3, 0, 25, 0, 47, 0, 99, 6],
        State = {
            Packet = VideoPokerPacket.Silver, Deals = 7, Cards = Hand("Qh 7c Qs 2d Qd"),
            AutoHold = [true, false, true, false, true], ExtraHands = [1, 2, 3, 4],
            Payout = [0, 45 * M, 20 * M, 30 * M, 0, 0, 50 * M, 150 * M, 0, 0],
        },
        Game = step == VideoPokerStep.Draw ? new() : new()
        {
            Draw = [true, false, true, false, true], HandIds = [6, 3, 7, 3, 6], Winning = [50 * M, 15 * M, 150 * M, 15 * M, 50 * M],
            Cards = new()
            {
                [0] = Hand("Qh 9c Qs 9d Qd"), [1] = Hand("Qh 3c Qs Kd Qd"), [2] = Hand("Qh Qc Qs 5h Qd"),
                [3] = Hand("Qh As Qs 8h Qd"), [4] = Hand("Qh 4c Qs 4s Qd"),
            },
        },
    };

    /// <summary>
    /// Numbers wrap after three, so larger ones reuse a player: 4 is the same as 1. Between them
    /// they bring a long name, a right-to-left one, and one with markup in both name and seed.
    /// </summary>
    static CoinFlipPlayer Side(int number) => (number % 3) switch
    {
        0 => new() { UserId = "1", Username = "Bartholomew van der Westhuizen", Flag = "nl", Seed = "k3j2h4g5f6" },
        1 => new() { UserId = "2", Username = "محمد عبد الرحمن", Flag = "eg", Seed = "0a9s8d7f6g" },
        _ => new() { UserId = "3", Username = "<size=90>Otto", Flag = "de", Seed = "<b>lucky" },
    };

    static CoinFlipDto Flip(int number)
    {
        // Counts ChipAmounts from the end, so 0 takes the last amount and number must stay below
        // their count. A remainder of 2 makes the flip complete: number 5 gets a second player and
        // 52 time left, number 4 gets neither.
        var flip = new CoinFlipDto
        {
            Id = $"{number}", Amount = new CoinFlipConfig().ChipAmounts[^(number + 1)] / 10, Seed = Seed,
            Hash = Use.Sha256(Seed), Left = Side(number),
            Right = number % 3 == 2 ? Side(1) : null, IsComplete = number % 3 == 2, TimeLeft = number % 3 == 2 ? 62 - 2 * number : 0,
            StartTime = Use.GetTime - 40 * number, EndTime = Use.GetTime,
        };
        // The left side wins both stakes, but only in a finished flip.
        if (flip.IsComplete) flip.Left.Win = 2 * flip.Amount;
        return flip;
    }

    /// <summary>
    /// Makes one mode per PayType, so callers pick by position and index 3 needs at least four
    /// values. Price is twice the square of the value, and the jackpot grows fourfold with each:
    /// value 1 gives 140 B and value 2 gives 560 B.
    /// </summary>
    static MiniGameModeResult Modes() => new()
    {
        Mods = [.. Enum.GetValues<PayType>().Select(mode => new MiniGameMode
        {
            PayType = mode, Price = 2 * (int)mode * (int)mode, Jackpot = 35 * B << 2 * (int)mode,
        })],
        DailyFree = { Available = true, TimeLeft = 3725 },
    };

    /// <summary>
    /// Steps of 3 around 20 places hit no place twice for up to 20 cards: slots 0, 1 and 7 land on
    /// 0, 3 and 1. Prizes double from 175 M to 89.6 B.
    /// </summary>
    static LuckyHandGameResult Lucky(LuckyHandState state, int cards) => new()
    {
        Game = new()
        {
            State = state, Life = 2, LifePrice = 5, Prizes = [.. Enumerable.Range(0, 10).Select(id => 175 * M << id)],
            Deck = [.. Deck.GetCards(Use.Sha256(Seed)).Take(cards).Select((card, slot) => new LuckyHandCard { Index = slot * 3 % 20, Value = card.Value })],
        },
    };

    /// <summary>
    /// The reward of 700 M stands three times among the nine values, at indexes 1, 4 and 8; change
    /// both together.
    /// </summary>
    static void DealScratch(ScratchGame game) =>
        game.Deal(Modes().Mods[3], new()
        {
            Reward = 700 * M, Values = [70 * M, 700 * M, 7 * B, 140 * M, 700 * M, 1750 * M, 70 * M, 280 * M, 700 * M],
        });

    /// <summary>
    /// Only the step differs between the callers. DeadCard has a key for each of the three slots
    /// named in ExtraSlots.
    /// </summary>
    static HiloGame ThreeSlots(HiloStep step) => new()
    {
        Step = step,
        State =
        {
            Packet = HiloPacket.Gold, Level = 5, Payout = 400 * M, TotalPoint = 1840, ExtraSlots = [0, 1, 2],
            DeadCard = new() { [0] = ["Kh"], [1] = ["7c"], [2] = ["2d"] },
        },
    };
}
