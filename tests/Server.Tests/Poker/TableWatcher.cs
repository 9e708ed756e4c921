namespace Vell.Server.Tests;

/// <summary>A player without a network. It keeps the table screen's books from the pushes alone, and fails on any push that does not fit them.</summary>
sealed class TableWatcher(World world)
{
    readonly long[] chips = new long[9], bets = new long[9];
    Session session = null!;
    long pot, unexplained;
    TableState state = new();
    GameLogDto? log;
    string seedHash = "", ownCards = "", board = "";

    public Account Account { get; } = world.Accounts.Create();
    public List<Pushed> Heard { get; } = [];
    public long Balance { get; private set; }
    public int SitNo { get; private set; } = -1;

    /// <summary>The open offer, while it is this player's turn.</summary>
    public RaiseOptionInfo? Offer { get; set; }

    public bool IsDeckForced { get; set; }
    public GameTable? Table => world.Tables.TableOf(Account);
    public TableSeat? Seat => Table?.SeatOf(Account);

    public void Connect() => session = world.Sessions.Open(Account);

    public void Act(ActionType action, long amount = 0)
    {
        Offer = null;
        Table!.Dealer.Act(Seat!, action, amount);
    }

    public int Count(string name) => Heard.Count(push => push.Name == name);

    public List<T> All<T>(string name) => [.. Heard.Where(push => push.Name == name).Select(push => push.As<T>())];

    public T Last<T>(string name) => Heard.Last(push => push.Name == name).As<T>();

    public void Listen()
    {
        while (session.Outbox.TryRead(out var push))
        {
            Heard.Add(push);
            FollowSeats(push);
            FollowChips(push);
            FollowCards(push);
        }
    }

    void FollowSeats(Pushed push)
    {
        switch (push.Name)
        {
            case "CurrentUserInfo":
                Balance = push.As<CurrentUserInfo>().Chip;
                break;
            case "JoinLobby":
                (SitNo, Offer) = (-1, null);
                if (Table is null) Assert.Equal(Account.Info.Chip, Balance);
                break;
            case "JoinOk":
                state = push.As<TableState>();
                Array.Clear(bets);
                (pot, Offer, SitNo) = (state.Pots.Sum(), state.CurrentPlayerRaiseOption, state.Sits.Find(sit => sit.UInfo.Id == Account.Id)?.SitNo ?? -1);
                foreach (var sit in state.Sits) (chips[sit.SitNo], bets[sit.SitNo]) = (sit.SitChip, sit.Pot);
                if (SitNo >= 0) Balance += chips[SitNo];
                break;
            case "SitJoined" when push.As<SitJoinedInfo>() is var joined:
                chips[joined.SitNo] = joined.Chip;
                if (joined.PlayerInfo.Id == Account.Id) (SitNo, Balance) = (joined.SitNo, joined.PlayerInfo.ChipAmount);
                break;
            case "SitOut" when push.As<SitOutInfo>().SitNo == SitNo:
                (SitNo, Offer) = (-1, null);
                break;
            case "ReSit" when push.As<ReSitInfo>() is var refill:
                chips[refill.SitNo] = refill.Chip;
                break;
            case "RaiseOption":
                Offer = push.As<RaiseOptionInfo>();
                break;
            case "CallOption":
                Offer = new() { Call = push.As<CallOptionInfo>().Call, Min = -1 };
                break;
            case "OverArena":
                Balance += push.As<OverArenaResult>().Profit;
                break;
        }
    }

    void FollowChips(Pushed push)
    {
        switch (push.Name)
        {
            case "PA" when push.As<PlayerActionInfo>() is var action:
                Move(action.SitNo, bets[action.SitNo] - action.ActionChip, action.SitInChip);
                bets[action.SitNo] = action.ActionChip;
                if (action.SitNo == SitNo) Offer = null;
                if (action.SitNo == SitNo && !state.RoomInfo.IsTournament) Assert.Equal(Balance, action.ChipAmount);
                break;
            case "OverBet" when push.As<OverBetInfo>() is var over:
                Move(over.SitNo, over.OverBet, over.SitInChip);
                bets[over.SitNo] -= over.OverBet;
                break;
            case "MakePot":
                (pot, Offer) = (pot + bets.Sum(), null);
                Array.Clear(bets);
                Assert.Equal(pot, push.As<long[]>().Sum());
                break;
            case "MakeTax":
                pot -= push.As<long>();
                break;
            case "Winners" when push.As<WinnersInfo>() is var winners:
                pot -= winners.WonPot;
                winners.Winner.ForEach(winner => Move(winner.SitNo, winner.ChipWon, winner.SitChip));
                break;
            case "DefaultWinner" when push.As<DefaultWinnerInfo>() is var winner:
                pot -= winner.ChipWon;
                Move(winner.SitNo, winner.ChipWon, winner.SitInChip);
                break;
            case "BetJp":
                push.As<BetJackpot>().Bet.ForEach(bet => Move((int)bet[0], -bet[1], bet[2]));
                break;
            case "JackPotWinner" when push.As<JackpotWinnerInfo>() is var win:
                foreach (var sitNo in win.Sits) Move(sitNo, win.Reward / win.Sits.Length);
                break;
            case "KingOfTheTableAnte" when push.As<KingOfTableAnte>() is var ante:
                ante.Sits.ForEach(sit => Move((int)sit[0], -ante.Ante, sit[1]));
                break;
            case "KingOfTheTable" when push.As<long[]>() is [var king, _, _, var jackpot, 1]:
                Move((int)king, jackpot);
                break;
            case "DealerTip" when push.As<DealerTipInfo>() is var tip:
                Move(tip.SitNo, -tip.Tip, tip.SitInChip);
                break;
            case "Gift" when push.As<RoomGiftSendInfo>() is var gift:
                Move(gift.From, -gift.Price);
                break;
            case "SendChips" when push.As<SendChips>() is var sent:
                Move(sent.From, -sent.Chip - sent.Comission);
                Move(sent.To, sent.Chip);
                break;
            case "UpdateChips":
                Assert.Equal(0, pot);
                foreach (var result in push.As<UpdateChipsInfo[]>())
                {
                    Assert.Equal(chips[result.SitNo], result.SitInChip);
                    if (result.SitNo != SitNo) continue;
                    (unexplained, Balance) = (state.RoomInfo.IsTournament ? 0 : result.ChipAmount - Balance, result.ChipAmount);
                }
                break;
            case "LevelUp" when push.As<LevelUpInfo>() is var news && news.UserId == Account.Id:
                unexplained -= news.Chip;
                break;
            case "SeedInfo":
                Assert.Equal(0, unexplained);
                break;
        }
    }

    /// <summary>Checks every hand seen from its start as the fairness panel would.</summary>
    void FollowCards(Pushed push)
    {
        switch (push.Name)
        {
            case "JoinOk":
                (log, seedHash) = (null, state.SeedHash[1]);
                break;
            case "SeedDeck":
                seedHash = push.As<string[]>()[1];
                break;
            case "NewRound":
                (log, board) = (push.As<GameLogDto>(), "");
                Assert.All(log.Sits, sit => Assert.Equal(["", ""], sit.Cards));
                break;
            case "DealHoles":
                ownCards = push.As<DealHolesInfo>().Cards;
                break;
            case "TableCard":
                board += push.As<TableCardInfo>().Cards + ",";
                break;
            case "SeedInfo" when log != null && !IsDeckForced && push.As<SeedInfo>() is var seeds:
                Assert.Equal(seedHash, Use.Sha256(seeds.RoomSeed[0]));
                var text = seeds.RoomSeed[0] + string.Concat(log.Sits.Select(sit => seeds.ClientSeed.Single(seed => seed.SitNo == sit.SitNo).Seed));
                var (deck, players, holes) = (Deck.GetCards(log.Type, log.MaxPlayers, Use.Sha256(text)), log.Sits.Count, log.Type.HoleCards());
                var place = log.Sits.FindIndex(sit => sit.UserId == Account.Id);
                Assert.Equal(string.Join(',', deck.Take(players * holes).Where((_, index) => index % players == place)), ownCards);
                Assert.StartsWith(board, string.Join(',', deck.Skip(players * holes)));
                break;
        }
    }

    void Move(int sitNo, long amount, long? after = null)
    {
        chips[sitNo] += amount;
        if (sitNo == SitNo) Balance += amount;
        Assert.Equal(after ?? chips[sitNo], chips[sitNo]);
        Assert.True(chips[sitNo] >= 0);
    }
}
