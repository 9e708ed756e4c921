namespace Vell.Server;

/// <summary>One player's part in a hand that has ended: at poker, in a sit-and-go or against the house.</summary>
sealed record FinishedHand(Account Account, GameTable Table, Func<Account, GameLogDto> LogFor)
{
    public PokerMode Mode => Table.Info.Mode;

    /// <summary>The table's stake group.</summary>
    public int GroupId => Table.Level.GroupId;

    /// <summary>Its chips are no money.</summary>
    public bool IsTournament => Table.Tournament is not null;

    /// <summary>The hand as this player saw it.</summary>
    public GameLogDto Log => field ??= LogFor(Account);

    /// <summary>The player's own; in blackjack those of both hands.</summary>
    public List<Card> Cards => field ??= Parse(Log.Sits.Find(sit => sit.UserId == Account.Id)?.Cards ?? []);

    /// <summary>The open cards in the middle. In the games without a board the dealer's hand lies there, in a duel both sides.</summary>
    public List<Card> Board => field ??= Parse([Log.Cards, Mode is PokerMode.Baccarat or PokerMode.DragonTiger ? Log.DealerCards : ""]);

    /// <summary>By the game's own ranking: three-card ids in trio, the flush's size in high card flush, empty where hands are not ranked.</summary>
    public HandResponse Rank => field ??= Mode switch
    {
        PokerMode.BlackJack or PokerMode.Baccarat or PokerMode.DragonTiger => new(),
        PokerMode.HighCardFlush => HandEvaluate.HighCardFlushEvaluate(Cards),
        PokerMode.Trio => HandEvaluate.Evaluate(Cards, threeCard: true),
        PokerMode.CaribbeanStud => HandEvaluate.Evaluate(Cards),
        PokerMode.WildCardStud => HandEvaluate.JokerEvaluate(Cards, isWildCard: true),
        _ when Mode.IsOmaha() => HandEvaluate.OmahaEvaluate(Cards, Board),
        _ => HandEvaluate.JokerEvaluate([.. Cards, .. Board]),
    };

    /// <summary>All that the player put in.</summary>
    public long Bet { get; init; }

    /// <summary>All that came back, stakes included, but for the jackpot.</summary>
    public long Won { get; init; }

    public long Profit => Won - Bet;

    /// <summary>
    /// The part of the profit that the house or its townsfolk lost, or of a loss the part that they won. Whatever adds up winnings goes by this:
    /// what players win from each other would be theirs to make up.
    /// </summary>
    public long TownProfit { get; init; }

    /// <summary>The house or one of its townsfolk has played.</summary>
    public required bool IsWithTown { get; init; }

    public long Jackpot { get; init; }

    /// <summary>At poker a pot was taken; against the house more came back than was staked.</summary>
    public bool IsWon => Mode.IsDealerTable() ? Profit + Jackpot > 0 : Won > 0;

    /// <summary>Whatever counts won hands goes by this.</summary>
    public bool IsWonFromTown => IsWon && IsWithTown;

    public long Seconds { get; init; }

    /// <summary>Against the house, by spot: what was staked, and <see cref="Wager.Lost"/>, <see cref="Wager.Returned"/> or the chips won.</summary>
    public long[] Stakes { get; init; } = [];

    public long[] Results { get; init; } = [];

    public bool IsFolded { get; init; }
    public bool HasRaised { get; init; }
    public bool IsAllIn { get; init; }

    /// <summary>The cards were opened for all to see.</summary>
    public bool IsShown { get; init; }

    /// <summary>The player gave up the seat before the end.</summary>
    public bool HasLeft { get; init; }

    /// <summary>How many others lost their last chip in a hand in which this player won a pot.</summary>
    public int Knockouts { get; init; }

    static List<Card> Parse(IEnumerable<string?> rows) =>
        [.. rows.SelectMany(Card.Split).Where(code => code != Card.Hidden).Select(code => new Card(code))];
}
