/*
 * Follows one player's messages and rebuilds from them the stacks, bets, pot, stakes, balance and
 * cards, asserting at each step that the server's figures agree. Listen empties the session's
 * outbox and hands each message to FollowSeats, FollowChips, FollowBets and FollowCards in that
 * order; the first sets the seat and table state that the others read. Changes to a stack go
 * through Move, which keeps seat and balance in step. Tests act through Act, Bet, Ready and
 * Choose, which call the table directly, and see the outcome only after the next Listen. Connect
 * has to come before Listen, since it opens the session.
 */
namespace Vell.Server.Tests;

/// <summary>A player without a network. It keeps the table screen's books from the pushes alone, and fails on any push that does not fit them.</summary>
sealed class TableWatcher(World world)
{
    /// <summary>
    /// What lies on each spot of a dealer table in the current round, by seat and then by spot.
    /// Payouts are worked out from it, so it has to be emptied between rounds.
    /// </summary>
    readonly long[][] _stakes = [.. Enumerable.Range(0, 9).Select(_ => new long[8])];
    /// <summary>
    /// Stacks by seat, and what each seat has put forward in the current betting round; MakePot
    /// moves the bets to the pot.
    /// </summary>
    readonly long[] _chips = new long[9], _bets = new long[9];
    Session _session = null!;
    /// <summary>
    /// The pot must be back at 0 when a hand ends. The other is the gap between the balance that
    /// the server states then and the one followed here, and a level-up has to account for it
    /// before the next SeedDeck.
    /// </summary>
    long _pot, _unexplained;
    /// <summary>
    /// Taken over whole at JoinOk and not updated afterwards, so later messages rely on it only for
    /// the mode and whether it is a tournament.
    /// </summary>
    TableState _state = new();
    HoldemBetCardInfo? _deal;
    GameLogDto? _log;
    bool _dealerHasHoles;
    string _seedHash = "", _ownCards = "", _board = "";

    public Account Account { get; } = world.Accounts.Create();
    public List<Pushed> Heard { get; } = [];
    /// <summary>
    /// Account and stack together: JoinOk at a seat already held adds the stack to it, and from
    /// then on Move changes both by the same amount.
    /// </summary>
    public long Balance { get; private set; }
    /// <summary>
    /// The value is -1 while the player has no seat, and no seat in a message about the player's
    /// own chips matches that.
    /// </summary>
    public int SitNo { get; private set; } = -1;

    /// <summary>The open offer, while it is this player's turn.</summary>
    public RaiseOptionInfo? Offer { get; set; }

    /// <summary>At a dealer table: the step of the open window, until this player has answered.</summary>
    public int? Window { get; set; }

    /// <summary>
    /// To be set when a test dictates cards: they no longer follow from the seeds, so FollowCards
    /// leaves out its comparison.
    /// </summary>
    public bool IsDeckForced { get; set; }
    /// <summary>
    /// Asked of the server and not drawn from the messages, so it can be ahead of SitNo until
    /// Listen has caught up.
    /// </summary>
    public GameTable? Table => world.Tables.TableOf(Account);
    public TableSeat? Seat => Table?.SeatOf(Account);

    /// <summary>A round that the player walked out of has paid since: the next whole balance brings the news.</summary>
    bool IsPaidFromElsewhere => _session.IsStale && _state.RoomInfo.Mode.IsDealerTable();

    public void Connect() => _session = world.Sessions.Open(Account);

    public void Act(ActionType action, long amount = 0)
    {
        // Acting uses up the offer, and only a later push opens another one.
        Offer = null;
        Table!.Poker!.Act(Seat!, action, amount);
    }

    /// <summary>
    /// Leaves Window open, unlike Answer: after betting, the player still owes the table a Ready.
    /// </summary>
    public void Bet(params long[] counts) => Table!.House!.Bet(Seat!, counts);

    public void Ready() => Answer("Ready", 0);

    public void Choose(int choice) => Answer("Choice", choice);

    public void Answer(string call, int value)
    {
        Window = null;
        Table!.House!.Answer(Seat!, call, value);
    }

    public int Count(string name) => Heard.Count(push => push.Name == name);

    /// <summary>These messages came in this order, and no more of their kinds. What the features add between them does not count.</summary>
    public void AssertHeard(string names)
    {
        var expected = names.Split(' ');
        // Skips to the first message of the first kind and then drops kinds not asked for. With "A
        // B", hearing B, A, C, B passes, while A, B, A fails because of the second A.
        Assert.Equal(expected, Heard.Select(push => push.Name).SkipWhile(name => name != expected[0]).Where(expected.Contains));
    }

    public List<T> All<T>(string name) => [.. Heard.Where(push => push.Name == name).Select(push => push.As<T>())];

    /// <summary>
    /// Throws if no such message was heard, so a test needs no check of its own before it.
    /// </summary>
    public T Last<T>(string name) => Heard.Last(push => push.Name == name).As<T>();

    public void Listen()
    {
        var before = Heard.Count;
        // Takes what is there without waiting, so a test has to advance the clock first. The order
        // of the four calls matters: FollowBets, for example, sees from SitNo, already reset by
        // FollowSeats, that its own player stood up.
        while (_session.Outbox.TryRead(out var push))
        {
            Heard.Add(push);
            FollowSeats(push);
            FollowChips(push);
            FollowBets(push);
            FollowCards(push);
        }
        // Only once all is heard: a round that the player walked out of may pay right after the way to the lobby.
        if (Table is null && Heard.Skip(before).Any(push => push.Name == "JoinLobby")) Assert.Equal(Account.Info.Chip, Balance);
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
                break;
            case "JoinOk":
                _state = push.As<TableState>();
                // Only occupied seats are filled in below, so bets from a previous table would
                // otherwise linger at the empty ones and end up in the next MakePot.
                Array.Clear(_bets);
                (_pot, Offer, SitNo) = (_state.Pots.Sum(), _state.CurrentPlayerRaiseOption, _state.Sits.Find(sit => sit.UInfo.Id == Account.Id)?.SitNo ?? -1);
                foreach (var sit in _state.Sits) (_chips[sit.SitNo], _bets[sit.SitNo]) = (sit.SitChip, sit.Pot);
                if (SitNo >= 0) Balance += _chips[SitNo];
                break;
            // A guard with "is var" matches whatever comes; it is there to give the content of the
            // message a name.
            case "SitJoined" when push.As<SitJoinedInfo>() is var joined:
                _chips[joined.SitNo] = joined.Chip;
                if (joined.PlayerInfo.Id == Account.Id) (SitNo, Balance) = (joined.SitNo, joined.PlayerInfo.ChipAmount);
                break;
            // Somebody else's leaving needs nothing here: the old stack stays in the books until
            // SitJoined overwrites it.
            case "SitOut" when push.As<SitOutInfo>().SitNo == SitNo:
                (SitNo, Offer) = (-1, null);
                break;
            case "ReSit" when push.As<ReSitInfo>() is var refill:
                _chips[refill.SitNo] = refill.Chip;
                break;
            case "RaiseOption":
                Offer = push.As<RaiseOptionInfo>();
                break;
            // This offer has a price for calling but none for raising, which Min = -1 marks.
            case "CallOption":
                Offer = new() { Call = push.As<CallOptionInfo>().Call, Min = -1 };
                break;
            // Rows that merely report progress pay nothing; only finished tasks add their reward.
            case "ChallengeUpdate":
                Balance += push.As<ChallengeUpdateResponse>().Updates.Select(row => new Challenge(row)).Where(task => task.IsDone)
                    .Sum(task => task.Reward_Chip);
                break;
            case "OverArena" when push.As<OverArenaResult>() is var result:
                Balance += result.Profit + result.Extra;
                break;
        }
    }

    void FollowChips(Pushed push)
    {
        switch (push.Name)
        {
            case "PA" when push.As<PlayerActionInfo>() is var action:
                // ActionChip is the seat's whole bet in this betting round, not what was just
                // added. After a blind of 100,000, a call to 200,000 moves 100,000 - 200,000 =
                // -100,000.
                Move(action.SitNo, _bets[action.SitNo] - action.ActionChip, action.SitInChip);
                _bets[action.SitNo] = action.ActionChip;
                // Also covers a turn that the server ended itself when the time ran out, where Act
                // was not called.
                if (action.SitNo == SitNo) Offer = null;
                if (action.SitNo == SitNo && !_state.RoomInfo.IsTournament) Assert.Equal(Balance, action.ChipAmount);
                break;
            // The part of a bet that goes back has to leave _bets too, or MakePot would count it
            // into the pot.
            case "OverBet" when push.As<OverBetInfo>() is var over:
                Move(over.SitNo, over.OverBet, over.SitInChip);
                _bets[over.SitNo] -= over.OverBet;
                break;
            // Ends the betting round: two bets of 200,000 onto an empty pot must give pots that
            // add up to 400,000, however they are split.
            case "MakePot":
                (_pot, Offer) = (_pot + _bets.Sum(), null);
                Array.Clear(_bets);
                Assert.Equal(_pot, push.As<long[]>().Sum());
                break;
            // Leaves the pot without reaching a seat; unless it is taken off here, the pot would
            // not come out at 0 in UpdateChips.
            case "MakeTax":
                _pot -= push.As<long>();
                break;
            case "Winners" when push.As<WinnersInfo>() is var winners:
                _pot -= winners.WonPot;
                winners.Winner.ForEach(winner => Move(winner.SitNo, winner.ChipWon, winner.SitChip));
                break;
            case "DefaultWinner" when push.As<DefaultWinnerInfo>() is var winner:
                _pot -= winner.ChipWon;
                Move(winner.SitNo, winner.ChipWon, winner.SitInChip);
                break;
            case "BetJp":
                push.As<BetJackpot>().Bet.ForEach(bet => Move((int)bet[0], -bet[1], bet[2]));
                break;
            // Shared in whole chips: a reward of 100 for three seats brings 33 to each. No stack
            // is stated here, so a wrong share shows only at the next message that states one.
            case "JackPotWinner" when push.As<JackpotWinnerInfo>() is var win:
                foreach (var sitNo in win.Sits) Move(sitNo, win.Reward / win.Sits.Length);
                break;
            case "KingOfTheTableAnte" when push.As<KingOfTableAnte>() is var ante:
                ante.Sits.ForEach(sit => Move((int)sit[0], -ante.Ante, sit[1]));
                break;
            // Only a message of exactly five numbers that ends in 1 pays the jackpot; others leave
            // the books as they are.
            case "KingOfTheTable" when push.As<long[]>() is [var king, _, _, var jackpot, 1]:
                Move((int)king, jackpot);
                break;
            case "DealerTip" when push.As<DealerTipInfo>() is var tip:
                Move(tip.SitNo, -tip.Tip, tip.SitInChip);
                break;
            // In a tournament the price comes from the account and not from the stack, so only the
            // sender's Balance changes.
            case "Gift" when push.As<RoomGiftSendInfo>() is var gift:
                if (!_state.RoomInfo.IsTournament) Move(gift.From, -gift.Price);
                else if (gift.From == SitNo) Balance -= gift.Price;
                break;
            // The sender bears the commission: sending 1,000 at a commission of 50 costs 1,050,
            // and 1,000 arrive.
            case "SendChips" when push.As<SendChips>() is var sent:
                Move(sent.From, -sent.Chip - sent.Comission);
                Move(sent.To, sent.Chip);
                break;
            // The closing of a hand: the pot has been paid out, the stacks agree, and the server's
            // balance is adopted. A difference is kept for LevelUp to explain; in a tournament it
            // is ignored, as the chips at the seat are not the account's.
            case "UpdateChips":
                Assert.Equal(0, _pot);
                foreach (var result in push.As<UpdateChipsInfo[]>())
                {
                    Assert.Equal(_chips[result.SitNo], result.SitInChip);
                    if (result.SitNo != SitNo) continue;
                    (_unexplained, Balance) = (_state.RoomInfo.IsTournament ? 0 : result.ChipAmount - Balance, result.ChipAmount);
                }
                break;
            // Comes after UpdateChips, whose balance already contains the reward. If that was 300
            // above the followed one, a level-up worth 300 brings the gap to 0.
            case "LevelUp" when push.As<LevelUpInfo>() is var news && news.UserId == Account.Id:
                _unexplained -= HouseRules.LevelUpChips(news.Chip, Account.Info.Benefit(world.Settings));
                break;
            // The next deck is the deadline for explaining the gap. It is then reset, so that a
            // gap excused after a walk-out does not burden the next round.
            case "SeedDeck":
                if (!IsPaidFromElsewhere) Assert.Equal(0, _unexplained);
                _unexplained = 0;
                break;
        }
    }

    void FollowBets(Pushed push)
    {
        switch (push.Name)
        {
            case "JoinOk":
                Array.ForEach(_stakes, Array.Clear);
                // Whoever arrives in mid-round takes over the stakes already placed, or their
                // payouts could not be worked out.
                _state.Sits.ForEach(sit => sit.Bet.CopyTo(_stakes[sit.SitNo], 0));
                _deal = _state.RoomInfo.Mode == PokerMode.HoldemBet && _state.Cards != "" ? HoldemBetRules.Deal(Card.Split(_state.Cards)) : null;
                Window = _state.TurnTimeLeft > 0 && SitNo >= 0 ? _state.Step : null;
                break;
            case "BetStart" or "BetStop" or "JoinLobby":
                Window = push.Name == "BetStart" && SitNo >= 0 ? push.As<BetStartInfo>().Step : null;
                break;
            // Without this, the next player in the seat would be paid for stakes left by the last
            // one.
            case "SitOut":
                Array.Clear(_stakes[push.As<SitOutInfo>().SitNo]);
                if (SitNo < 0) Window = null;
                break;
            case "Clear":
                Array.ForEach(_stakes, Array.Clear);
                break;
            case "HoldemBetCards":
                _deal = push.As<HoldemBetCardInfo>();
                break;
            case "Bet" or "Choice" when push.As<TrioBetInfo>() is var bet:
                // A Bet lists its chips by spot, as does a Choice in these two modes. In the
                // others the chips of a Choice belong on the call spot: at CasinoHoldem, a Choice
                // with 600 in entry 0 is booked on spot 2.
                var isByEntry = push.Name == "Bet" || _state.RoomInfo.Mode is PokerMode.Ridem or PokerMode.HoldemBonus;
                var callSpot = _state.RoomInfo.Mode switch { PokerMode.CaribbeanHoldem => 1, PokerMode.CasinoHoldem or PokerMode.CaribbeanStud => 2, _ => 3 };
                foreach (var (entry, chips) in bet.Bet.Index().Where(each => each.Item != 0)) _stakes[bet.SitNo][isByEntry ? entry : callSpot] += chips;
                Move(bet.SitNo, -bet.Bet.Sum(), bet.SitInChip);
                if (bet.SitNo == SitNo && !IsPaidFromElsewhere) Assert.Equal(Balance, bet.ChipAmount);
                break;
            // A free choice costs nothing, so it matches no case and changes neither stakes nor
            // stack.
            case "BlackJackChoice" when push.As<BlackJackChoiceInfo>() is { IsFree: false } choice:
                _stakes[choice.SitNo][BlackJackSpot.Extra] += choice.Bet;
                Move(choice.SitNo, -choice.Bet, choice.SitInChip);
                break;
            case "BlackJackInsurance" when push.As<BlackJackInsuranceInfo>() is var insured:
                Move(insured.SitNo, -insured.Bet, insured.SitInChip);
                break;
            case "BlackJackInsuranceWinners":
                // Multiplied before it is divided in whole numbers: a Bet of 5 brings 7, where 5 *
                // (3 / 2) would bring 5.
                foreach (var paid in push.As<BlackJackInsuranceInfo[]>()) Move(paid.SitNo, paid.Bet * 3 / 2, paid.SitInChip);
                break;
            // The condition holds for both names, so BetWinners in another mode goes on to the
            // case below. The two messages settle different spots, and no spot may be paid by
            // both.
            case "BlackJackBonus" or "BetWinners" when _state.RoomInfo.Mode == PokerMode.BlackJack:
                int[] spots = push.Name == "BetWinners" ? [0, 6, 4] : [1, 2, 3];
                foreach (var result in push.As<TrioBetInfo[]>())
                    Move(result.SitNo, spots.Sum(spot => Wager.Proceeds(_stakes[result.SitNo][spot], result.Bet[BlackJackSpot.Entry(spot)])), result.SitInChip);
                break;
            case "BetWinners":
                foreach (var result in push.As<TrioBetInfo[]>())
                {
                    // A result of 0 means a lost stake, a negative one that it only comes back, a
                    // positive one that the win is added. A stake of 100 thus brings 0 at 0, 100
                    // at -1 and 250 at 150.
                    var paid = _stakes[result.SitNo].Zip(WonBySpot(result)).Where(spot => spot is { First: > 0, Second: not 0 });
                    Move(result.SitNo, paid.Sum(spot => spot.First + Math.Max(0, spot.Second)), result.SitInChip);
                }
                break;
            case "JackPotBetWinner":
                push.As<JackpotBetWinners>().Sits.ForEach(winner => Move(winner.SitNo, winner.Reward));
                break;
        }
    }

    /// <summary>At hold'em bet the cards tell which spots have won, and the result only the total.</summary>
    long[] WonBySpot(TrioBetInfo result)
    {
        if (_state.RoomInfo.Mode != PokerMode.HoldemBet) return result.Bet;
        // Needs _deal, so the cards must have been heard before the result. Each spot wins its
        // stake times its odds, and the sum has to match the total in entry 5.
        long[] won = [.. _stakes[result.SitNo].Select((stake, spot) => stake * HoldemBetRules.Odds(spot, _deal!))];
        Assert.Equal(won.Sum(), result.Bet[5]);
        return won;
    }

    /// <summary>Checks every hand seen from its start as the fairness panel would.</summary>
    void FollowCards(Pushed push)
    {
        switch (push.Name)
        {
            // Forgets the log, so a hand already under way on arrival is not checked: its start
            // was not heard.
            case "JoinOk":
                (_log, _seedHash) = (null, _state.SeedHash[1]);
                break;
            case "SeedDeck":
                _seedHash = push.As<string[]>()[1];
                break;
            case "NewRound":
                (_log, _board) = (push.As<GameLogDto>(), "");
                // Nobody may learn a card from the opening of a round.
                Assert.All(_log.Sits, sit => Assert.Equal(["", ""], sit.Cards));
                break;
            // Seat -1 among those dealt to is the dealer, who then takes hole cards from the same
            // deck.
            case "DealHoles":
                (_ownCards, _dealerHasHoles) = (push.As<DealHolesInfo>().Cards, push.As<DealHolesInfo>().Sits.Contains(-1));
                break;
            // Has to stand before the general case, as it keeps these cards out of the board that
            // is compared with the deck.
            case "TableCard" when push.As<TableCardInfo>().Type == "first":
                break;
            case "TableCard":
                // The comma after each card makes the later comparison one of whole cards.
                _board += push.As<TableCardInfo>().Cards + ",";
                break;
            case "SeedInfo" when _log is not null && !IsDeckForced && push.As<SeedInfo>() is var seeds:
                // The hash was given out before the hand and the seed only now; that they match
                // shows that the seed was not changed in between.
                Assert.Equal(_seedHash, Use.Sha256(seeds.RoomSeed[0]));
                // The seeds are joined in the order of the log's seats, since another order would
                // give another deck. Single fails if a seat's seed is missing or doubled.
                var text = seeds.RoomSeed[0] + string.Concat(_log.Sits.Select(sit => seeds.ClientSeed.Single(seed => seed.SitNo == sit.SitNo).Seed));
                var (deck, holes) = (Deck.GetCards(_log.Type, _log.MaxPlayers, Use.Sha256(text)), _log.Type.HoleCards());
                var players = _log.Sits.Count + (_dealerHasHoles ? 1 : 0);
                var place = _log.Sits.FindIndex(sit => sit.UserId == Account.Id);
                // Hole cards go round the table one at a time: with three players and two cards
                // each, place 1 gets cards 1 and 4, and the board starts at card 6. Somebody not
                // in the hand has place -1, which matches no card, so an empty string is expected.
                Assert.Equal(string.Join(',', deck.Take(players * holes).Where((_, index) => index % players == place)), _ownCards);
                Assert.StartsWith(_board, string.Join(',', deck.Skip(players * holes)));
                break;
        }
    }

    /// <summary>
    /// Without a stated stack the comparison is with itself and passes, so only the check against a
    /// negative stack remains.
    /// </summary>
    void Move(int sitNo, long amount, long? after = null)
    {
        _chips[sitNo] += amount;
        if (sitNo == SitNo) Balance += amount;
        Assert.Equal(after ?? _chips[sitNo], _chips[sitNo]);
        Assert.True(_chips[sitNo] >= 0);
    }
}
