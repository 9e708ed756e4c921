/*
 * Runs the spins and pushes the jackpot. A spin takes the stake, shuffles the deck from the
 * player's seeds, values the lines, adds any jackpot share and golden hand payout, and grants the
 * sum in one go. Seeds, the golden hand and a forced hand stay with the player between spins,
 * while the pot is shared by the whole world. Apart from requests, a timer tells the jackpot to
 * sessions that have the screen open, and arms itself again only while there are such sessions.
 */
namespace Vell.Server;

/// <summary>Spin poker: its spins, the golden hand, and the jackpot, which is told to whoever has the machine open.</summary>
sealed class SpinPokerMachine(World world) : Feature
{
    /// <summary>
    /// The card after those of the reels: its place in the plain deck says which card of the grid is golden, if any.
    /// </summary>
    const int GoldenPointer = 25;

    static readonly TimeSpan JackpotPulse = TimeSpan.FromSeconds(3);

    /// <summary>
    /// The next push, if one is waiting. TellJackpot disposes it before setting another, so one
    /// chain of pushes runs at a time.
    /// </summary>
    IDisposable? _pulse;

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Refusable(
            "POST /spinpoker/Spin", call => Spin(call.Account, call.Body<SpinPokerRequest>()),
            _ => new SpinPokerResponse()),
        Operation.Query("GET /spinpoker/SetSeed/*", call => SetSeed(call.Account.State<SpinPokerPlayer>(), call[0])),
    ];

    SpinPokerConfig Config => world.Settings.Mini.SpinPoker;
    /// <summary>
    /// Without a stored pot this reads a new one, from which nothing has been paid.
    /// </summary>
    long Jackpot => (world.Peek<SpinPokerPot>() ?? new()).At(world.Now);

    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        settings.Mini.SpinPoker.ChipAmounts = MiniStakes.Chips;
        settings.Mini.SpinPoker.GoldToChip = MiniStakes.GoldToChip;
    }

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Mini games");
        commands.Add("spinpoker", "HAND", "makes this hand, 0 to 9, the best of the next spin; the check of that spin then fails",
            line => line.Account.State<SpinPokerPlayer>().ForcedHand = (int)line.Fraction(0, HandIds.RoyalFlush));
    }

    public override void AddToState(Account account, BonusStateResponse state) => state.LastSpinPoker =
        account.State<SpinPokerPlayer>()
        .Tell();

    public override void ScreenToggled(Session session, ClientActiveScreen screen, bool isOpen)
    {
        // Opening and closing are treated alike, because TellJackpot counts the watchers afresh.
        if (screen == ClientActiveScreen.SpinPoker) TellJackpot();
    }

    public SpinPokerResponse Spin(Account account, SpinPokerRequest request)
    {
        // Line is the index of the last line played, so 0 plays one line. It is checked before the
        // stake is taken, and a bad one costs nothing.
        if (request.Line < 0 || request.Line >= SpinPokerRules.LineCards.Count) return new();
        if (world.Get<MiniStakes>().Take(account, Config, request.PayType, request.PayAmount) is not (> 0 and var stake))
            return new();

        var player = account.State<SpinPokerPlayer>();
        // A forced hand becomes a test that the hash has to pass. A refused spin returns above, so
        // the wish then waits for the next one.
        var deck = Deck.GetCards(player.Seeds.Draw(player.ForcedHand is { } wanted ? hash => Shows(hash, request.Line, wanted) : null));
        player.ForcedHand = null;
        var bet = stake / (request.Line + 1);
        var lines = SpinPokerRules.Eval(Config, deck, request.Line, bet);
        var best = lines.MaxBy(line => line.Hand.Id)!;
        var jackpot = SpinPokerRules.JackpotWin(Config, best.Hand.Id, Jackpot, stake);
        if (jackpot > 0) world.State<SpinPokerPot>().Pay(jackpot, world.Now);
        // The machine shows a golden card only beside a win.
        var golden = best.Win > 0 ? Gild(player, deck, stake) : null;
        var won = lines.Sum(line => line.Win) + jackpot + (golden?.Payout ?? 0);
        world.Cashier.Grant(account, new() { Chips = won });
        if (best.Hand.Id >= HandIds.FourOfAKind)
        {
            world.Get<SpecialWinners>().Note(account, new()
            {
                Mode = PokerMode.SpinPoker, MinBuy = stake, HandId = best.Hand.Id, Cards = best.Hand.AllCards(" "), WinAmount = won,
            });
        }
        // Built after the grant and after Gild, so the chips include the win and the golden hand
        // is as this spin left it.
        return new()
        {
            Status = 1, Line = request.Line, Bet = bet, ChipAmount = world.Tables.ShownChips(account), Profit = won - stake, Jackpot = jackpot,
            LastSpinPoker = player.Tell(), Golden = golden,
        };
    }

    static LastSpinPoker SetSeed(SpinPokerPlayer player, string seed)
    {
        player.Seeds.SetPlayer(seed);
        return player.Tell();
    }

    static bool Shows(string hash, int lastLine, int handId)
    {
        var deck = Deck.Shuffle([.. Deck.Holdem], hash);
        // Passes only if the best of the played lines is exactly the wanted hand; a better one
        // fails too. For a straight flush or higher, lines of mixed suits are skipped before the
        // costlier evaluation, as they cannot make one. If no line is left, Max over int? gives
        // null, which equals no hand.
        return SpinPokerRules.LineCards.Take(lastLine + 1)
            .Where(places => handId < HandIds.StraightFlush || Array.TrueForAll(places, place => deck[place].Suit == deck[places[0]].Suit))
            .Max(places => (int?)HandEvaluate.Evaluate(places.Select(place => deck[place])).Id) == handId;
    }

    SpinPokerGoldenCard? Gild(SpinPokerPlayer player, List<Card> deck, long stake)
    {
        // Counts the cards ahead of the pointer card in the plain deck. If that card is fourth
        // there, place is 3 and deck[3] turns golden. A place beyond the grid, or a card already
        // held, gives nothing.
        var place = Deck.Holdem.TakeWhile(card => card.Value != deck[GoldenPointer].Value).Count();
        if (place >= SpinPokerRules.GridCards || player.GoldenHand.Contains(deck[place].Value)) return null;
        // GoldenStake is not reset when a hand is paid, so an empty hand must overwrite it.
        player.GoldenStake = player.GoldenHand.Count == 0 ? stake : Math.Min(stake, player.GoldenStake);
        player.GoldenHand.Add(deck[place].Value);
        // The answer gets its own copy of the cards.
        var golden = new SpinPokerGoldenCard { Card = deck[place].Value, Hand = [.. player.GoldenHand] };
        if (golden.Hand.Count < SpinPokerRules.GoldenHandSize) return golden;

        var handId = HandEvaluate.Evaluate(HandEvaluate.ToCardValues(golden.Hand)).Id;
        // HandGoldRatio is a percentage: ratio 4, stake 2000 and 50 pay 4 * 2000 * 50 / 100 =
        // 4000.
        golden.Payout = Config.WinRatio[handId] * player.GoldenStake * Config.HandGoldRatio / 100;
        player.GoldenHand = [];
        return golden;
    }

    void TellJackpot()
    {
        _pulse?.Dispose();
        var watchers = world.Sessions.All.Where(session => session.OpenScreens.Contains(ClientActiveScreen.SpinPoker)).ToList();
        watchers.ForEach(session => session.Push("SpinPokerJackpot", Jackpot));
        // With nobody watching the chain ends, until ScreenToggled starts it again.
        _pulse = watchers.Count > 0 ? world.After(JackpotPulse, TellJackpot) : null;
    }
}
