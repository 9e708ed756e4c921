/*
 * Runs the round of a CardGame by walking through its phases and yielding the seconds that each
 * takes to show. The game supplies the deal, the legal bets, the bots' advice and the results;
 * this class opens the cards step by step, asks the players and pushes the messages. The whole
 * deal is known from the start, so the fields record how much of it is public, and Describe and
 * Log go by them. ClearRound sets them back for the next round.
 */
namespace Vell.Server;

/// <summary>A <see cref="CardGame"/> as a table lives it: its phases in time, told in the order the table screen needs.</summary>
sealed class CardGameDealer(World world, GameTable table, CardGame game) : HouseDealer(world, table)
{
    /// <summary>Stands for no answer, which each game reads in its own way.</summary>
    const int Silence = int.MinValue;

    /// <summary>
    /// Null outside a round.
    /// </summary>
    Deal? _deal;
    /// <summary>
    /// The number of board cards in view, the street for the log, the count of decisions begun, and
    /// the multiplier as far as it has been revealed.
    /// </summary>
    int _openCards, _street, _step, _multiplier = 1;
    bool _isShown;

    public override BetLayout Layout => game.Layout;
    public bool HasMultiplier => game.Phases.Contains(Phase.Multiplier);

    /// <summary>For the console: the multiplier of the next round.</summary>
    public int? ForcedMultiplier { get; set; }

    List<Card> OpenBoard => _deal?.Board[.._openCards] ?? [];

    /// <summary>Beside an up card the rest of the dealer's hand lies face down.</summary>
    string BoardText => _openCards == 1 && game.Phases.Contains(Phase.UpCard)
        ? string.Join(',', [Text(OpenBoard), .. Enumerable.Repeat(Card.Hidden, game.BoardCards - 1)])
        : Text(OpenBoard);

    /// <summary>
    /// Null when the game gives the dealer no hole cards or nothing is dealt, empty while they are
    /// closed, and their text after the showdown.
    /// </summary>
    string? DealerCards => _deal is not { Holes: [_, ..] } ? null : _isShown ? Text(_deal.Holes) : "";

    public override void Describe(TableState state, Account viewer)
    {
        base.Describe(state, viewer);
        (state.Cards, state.Multipliers) = (BoardText, Multipliers());
    }

    protected override GameLogDto Log(Account? viewer)
    {
        var log = base.Log(viewer);
        log.Cards = Text(OpenBoard);
        log.DealerCards = DealerCards ?? "";
        log.IsAllinWar = _isShown;
        log.Step = _street;
        return log;
    }

    protected override IEnumerable<double> PlayRound()
    {
        yield return DealHoles();
        foreach (var phase in game.Phases)
        {
            // Must be updated before the phase is shown or asked about, since the messages and the
            // bots' advice read OpenBoard.
            _openCards = game.OpenAfter(phase, _openCards);
            if (phase != Phase.Decision) yield return Show(phase);
            else foreach (var seconds in Decision(++_step)) yield return seconds;
        }
        yield return 0.8;
        yield return PayOut(punter => game.Results(punter, _deal!));
    }

    protected override JackpotHand? JackpotHand(Punter punter) => game.JackpotHand(punter, _deal!);

    protected override void ClearRound()
    {
        // Noted before the reset but pushed after it, so that the message carries a multiplier of
        // 1 and no seats. A round without one needs no such message.
        var wasMultiplied = _multiplier > 1;
        _deal = null;
        _openCards = 0;
        _street = 0;
        _step = 0;
        _multiplier = 1;
        _isShown = false;
        if (wasMultiplied) Table.Push("Multiplier", Multipliers());
    }

    PayMultipliers Multipliers() => new()
    {
        DealerCards = DealerCards,
        Multiplier = _multiplier,
        Sits = _multiplier > 1 ? [.. Present.Where(punter => punter.Stakes.Sum() > 0).Select(punter => punter.SitNo)] : [],
    };

    double DealHoles()
    {
        var holeCards = game.Mode.HoleCards();
        _deal = game.DealFrom(Shuffle(holeCards, dealerToo: game.DealerHoles > 0), Punters);
        // The deal is copied with the forced value, which is cleared in the same step and so
        // serves one round.
        if (ForcedMultiplier is { } forced) (_deal, ForcedMultiplier) = (_deal with { Multiplier = forced }, null);
        var sits = Present.ConvertAll(punter => punter.SitNo);
        if (game.DealerHoles > 0) sits.Add(FairDeck.DealerSeat);
        // Visitors who play get their own cards; for the others the answer is null.
        PushHoles(sits, visitor => Present.Find(punter => punter.Account == visitor) is { } own ? (own.SitNo, own.Cards) : null);
        // Two cards each for three players and the dealer take 0.9 + 0.075 * 2 * 4 = 1.5 seconds.
        return 0.9 + 0.075 * holeCards * sits.Count;
    }

    double Show(Phase phase) => phase switch
    {
        Phase.Flop or Phase.FlopCard => PushBoard("flop", Text(OpenBoard), street: 1, seconds: 1.3),
        Phase.Street => PushBoard("street", OpenBoard[^1].Value, street: 2, seconds: 1),
        Phase.River => PushBoard("river", OpenBoard[^1].Value, street: 3, seconds: 1.2),
        Phase.UpCard => PushBoard("first", BoardText, street: 1, seconds: 1.4),
        Phase.DownCards => PushBoard("last", BoardText, street: 2, seconds: 2),
        Phase.DealerHand => PushBoard("dealer", BoardText, _street, seconds: 0.9 + 0.25 * game.BoardCards),
        Phase.Multiplier => Multiply(),
        _ => Showdown(),
    };

    double PushBoard(string type, string cards, int street, double seconds)
    {
        _street = street;
        Table.Push("TableCard", new TableCardInfo { Type = type, Cards = cards });
        return seconds;
    }

    double Multiply()
    {
        // The deal holds the multiplier from the start, but the field stays 1 until this phase, so
        // Describe does not give it away. A multiplier of 1 passes without message or pause.
        if ((_multiplier = _deal!.Multiplier) == 1) return 0;
        Table.Push("Multiplier", Multipliers());
        return 3.8;
    }

    double Showdown()
    {
        // From here on DealerCards gives the dealer's hand to the state and the log.
        _isShown = true;
        var shown = Present.FindAll(punter => !punter.IsFolded);
        shown.ForEach(punter => punter.HasShown = true);
        var hands = shown.ConvertAll(punter => (punter.SitNo, punter.Cards));
        if (game.DealerHoles > 0) hands.Add((FairDeck.DealerSeat, _deal!.Holes));
        Table.Push("AllInWar", hands.ConvertAll(hand => new AllInWarInfo { SitNo = hand.SitNo, Cards = [.. hand.Cards.Select(card => card.Value)] }));
        return game.DealerHoles > 0 ? 1.2 : 0.7;
    }

    IEnumerable<double> Decision(int step)
    {
        // When nobody has to decide, the step passes without a question or a pause, though it has
        // been counted.
        var deciders = Punters.FindAll(game.MustDecide);
        if (deciders.Count == 0) yield break;
        var question = new Question((punter, choice) => Apply(step, punter, choice), Advise, Default: Silence);
        foreach (var seconds in Decide(step, deciders, question)) yield return seconds;
        yield return 0.6;

        // Bots are advised on the open board, not on the cards still to come.
        int Advise(Punter punter) => game.Advise(step, punter, OpenBoard);
    }

    bool Apply(int step, Punter punter, int choice)
    {
        // Replaced before the multiplication below, where int.MinValue would make a senseless
        // amount.
        if (choice == Silence) choice = game.Default(punter, OpenBoard);
        // Choices count in antes: 3 on an ante of 100 is 300 chips. A negative choice asks for no
        // chips, so it skips CanStake, but the game must list it among its bets like the rest.
        var chips = choice * punter.Ante;
        if (choice == Choices.Pass) game.Pass(step, punter);
        else if (game.Bets(step, punter).Contains(choice) && (chips < 0 || punter.CanStake(chips))) punter.Stake(game.SpotOf(step), chips);
        else return false;
        // Held survives only a pass that leaves the punter in the round.
        if (choice != Choices.Pass || punter.IsFolded) punter.Seat.Held = 0;

        var entries = new long[Layout.Spots];
        // The report carries the chips of this step alone, not the sum of the stakes.
        entries[game.EntryOf(step)] = chips;
        if (!punter.HasLeft) Table.Push("Choice", punter.Report(entries, step));
        return true;
    }
}
