/*
 * Keeps the chips, bets and board of a scripted hand and turns each change into a faked server
 * message for the table screen. Open brings up the table, and its IsTutorialTable flag makes
 * GameplayTutorial.RoomLoaded start the lesson. After that SitAll comes once, and each hand runs
 * from DealHoles through Act, MakePot and SetTableCards to ShowDown and MakeWinner. No poker rules
 * are enforced, so the caller must keep to this order.
 */
namespace Vell.Client;

/// <summary>Stands in for the server at the practice table: keeps its play chips, and feeds the table screen the messages of a hand.</summary>
sealed class PracticeTable
{
    /// <summary>
    /// Seat numbers, which also index the bets and so must stay below Seats.
    /// </summary>
    public const int Own = 0, SmallBlind = 1, BigBlind = 4;
    public const long Blind = 10_000;
    const int Seats = 5, EndlessTurn = 3_600_000;
    static readonly string[] Streets = ["flop", "street", "river"];

    readonly List<SitJoinedInfo> _sits = [];
    /// <summary>
    /// What each seat has bet in this street, and what it has paid in the whole hand.
    /// </summary>
    readonly long[] _bets = new long[Seats], _paid = new long[Seats];
    readonly List<string> _board = [];
    string _ownCards = "";
    int _round;

    /// <summary>
    /// Includes bets that MakePot has not gathered yet, and stays the same after a win until the
    /// next deal.
    /// </summary>
    public long Pot => _paid.Sum();

    public static void Open() => Connection.FakeMessage("JoinOk", new TableState
    {
        IsTutorialTable = true,
        IsStartGame = true,
        Turn = -1,
        TurnTimeOut = EndlessTurn,
        RoomInfo = new()
        {
            Name = Localization.Text("Tutorial/Table"),
            Stake = [Blind / 2, Blind, 20 * Blind, 1000 * Blind],
            MaxPlayers = Seats,
            StartPlayers = 2,
        },
    });

    public void SitAll()
    {
        var me = Values.MyInfo;
        Sit(Own, 1_000_000, new()
        {
            Id = me.UserId, Name = me.Username, Picture = me.PictureUrl, Flag = me.Flag, Level = me.LevelInfo.Level, ChipAmount = me.Chip,
        });
        // The big blind comes first and so is Bot0 with avatar_1; the small blind is Bot1 with
        // avatar_2.
        foreach (var (number, sitNo) in new[] { BigBlind, SmallBlind }.Index())
        {
            var name = Localization.Text($"Tutorial/Bot/{number}");
            Sit(sitNo, 10_000_000, new() { Id = $"Bot{number}", Name = name, Picture = $"avatar_{number + 1}", Level = 9 });
        }
    }

    /// <summary>
    /// Clears what was paid but not the street's bets, so MakePot must have followed the last bet
    /// of the hand before.
    /// </summary>
    public void DealHoles(string cards)
    {
        _ownCards = cards;
        _board.Clear();
        Array.Clear(_paid);
        var players = _sits.ConvertAll(sit =>
            new LogSitDto { SitNo = sit.SitNo, UserId = sit.PlayerInfo.Id, Username = sit.PlayerInfo.Name, Picture = sit.PlayerInfo.Picture });
        Connection.FakeMessage("NewRound", new GameLogDto { Id = $"practice-{++_round}", RoundIndex = _round, MaxPlayers = Seats, Sits = players });
        Connection.FakeMessage("TurnChanged", Own);
        Act(SmallBlind, ActionType.SmallBlind, Blind / 2);
        Act(BigBlind, ActionType.BigBlind, Blind);
        Connection.FakeMessage("DealHoles",
            new DealHolesInfo { SitNo = Own, Cards = cards, Sits = [Own, SmallBlind, BigBlind], ClientSeed = Values.MyInfo.Seed });
    }

    /// <param name="bet">The seat's whole bet in this street; a call finds its own.</param>
    public void Act(int sitNo, ActionType action, long bet = 0)
    {
        var sit = SitOf(sitNo);
        // A check or fold passes 0 and keeps what the seat has already bet. After a small blind of
        // 5,000, a call finds 10,000 as the highest bet, and only the missing 5,000 leaves the
        // seat's chips.
        bet = action == ActionType.Call ? _bets.Max() : Math.Max(bet, _bets[sitNo]);
        sit.Chip -= bet - _bets[sitNo];
        _paid[sitNo] += bet - _bets[sitNo];
        _bets[sitNo] = bet;
        // The player's account balance is reported unchanged, since only play chips are bet here.
        var owned = sitNo == Own ? Values.MyInfo.Chip : sit.Chip;
        Connection.FakeMessage("PA", new PlayerActionInfo { SitNo = sitNo, Action = action, ActionChip = bet, SitInChip = sit.Chip, ChipAmount = owned });
    }

    public void MakePot()
    {
        Array.Clear(_bets);
        Connection.FakeMessage("MakePot", new List<long> { Pot });
    }

    public void SetTableCards(string cards)
    {
        // The number of earlier calls in the hand picks the type: 0 is the flop, 1 the street, 2
        // the river. A fourth call would run past the array.
        Connection.FakeMessage("TableCard", new TableCardInfo { Type = Streets[_board.Count], Cards = cards });
        _board.Add(cards);
    }

    public void ShowDown(params (int SitNo, string Cards)[] hands) =>
        Connection.FakeMessage("AllInWar", hands.Select(hand => new AllInWarInfo { SitNo = hand.SitNo, Cards = Card.Split(hand.Cards) }).ToList());

    /// <param name="cards">The winner's own two, unless it is the player.</param>
    public void MakeWinner(int sitNo, string? cards = null)
    {
        // The board holds one string a street, so hole cards and streets are split into single
        // cards before the best hand is found. The pot is added to the winner's chips while the
        // message is built, so a second call would pay it twice.
        var best = HandEvaluate.Evaluate(_board.Prepend(cards ?? _ownCards).SelectMany(Card.Split).Select(code => new Card(code)));
        var winner = new Winner
        {
            SitNo = sitNo,
            ChipWon = Pot,
            SitChip = SitOf(sitNo).Chip += Pot,
            Profit = Pot - _paid[sitNo],
            HandId = best.Id,
            Cards = best.AllCards(","),
        };
        Connection.FakeMessage("Winners", new WinnersInfo { WonPot = Pot, Winner = [winner] });
    }

    SitJoinedInfo SitOf(int sitNo) => _sits.Find(sit => sit.SitNo == sitNo)!;

    void Sit(int sitNo, long chips, PlayerInfo player)
    {
        // The kept seat and the one sent are separate objects, so chips changed here reach the
        // screen only by message.
        _sits.Add(new() { SitNo = sitNo, Chip = chips, PlayerInfo = player });
        Connection.FakeMessage("SitJoined", new SitJoinedInfo { SitNo = sitNo, Chip = chips, PlayerInfo = player, SitsFilled = _sits.Count });
    }
}
