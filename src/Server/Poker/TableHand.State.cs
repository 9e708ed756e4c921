/*
 * Pictures the hand for a single viewer, both as table state and as log. Two fields steer what is
 * reported: _unpaid, null until the winners are known, switches the pots, the all-in marks and the
 * log's step over to the payout, and _inTurn decides whether a turn is described at all. LogOf
 * starts from the seat's own log entry and adds what this hand knows. Seeds go out only under
 * AreSeedsOpen, the same condition by which Settle reveals them.
 */
namespace Vell.Server;

sealed partial class TableHand
{
    /// <summary>The seeds tell every card, so they stay secret when the winner did not have to show his.</summary>
    bool AreSeedsOpen => IsSettled && _areCardsOpen;

    /// <summary>Adds the hand so far to the state of a table, with no card that the viewer may not see.</summary>
    public void Describe(TableState state, Account viewer)
    {
        state.Log = Log(viewer);
        state.Cards = Text(Rules.Board);
        state.SpecialCards = _specialCards;
        state.Pots = _unpaid?.ConvertAll(award => award.Chips) ?? Rules.Pots().ConvertAll(pot => pot.Chips);
        // A seat that was left has no stack to show its last bet in.
        if (_entrants.Except(Present).Sum(entrant => entrant.Part.Bet) is > 0 and var leftBehind) state.Pots.Add(leftBehind);
        state.Pot = Rules.HighestBet;
        foreach (var entrant in Present)
        {
            // The state must already hold a sit for each present entrant; a missing one gives
            // null, and the next line throws.
            var (sit, part) = (state.Sits.Find(sit => sit.SitNo == entrant.Seat.SitNo)!, entrant.Part);
            sit.ActionType = part.IsFolded ? ActionType.Fold : part.Streets[Rules.Street].Action;
            sit.Pot = part.Bet;
            sit.InRound = !part.IsFolded;
            sit.IsAllIn = part.IsAllIn && _unpaid is null;
            sit.IsFold = part.IsFolded;
            sit.Cards = VisibleCards(entrant, viewer);
        }
        if (_inTurn is null) return;
        state.Turn = _inTurn.Seat.SitNo;
        // The wait for a player can run GraceSeconds past the timeout, so the value is capped:
        // 15.6 seconds of a 15 second turn report 15.
        state.TurnFillAmount = Math.Min(_world.Time.GetElapsedTime(_turnStarted).TotalSeconds, _table.Info.TurnTimeOut);
        if (_inTurn.Seat.Account == viewer) state.CurrentPlayerRaiseOption = OfferOf(_inTurn);
    }

    static string VisibleCards(Entrant entrant, Account? viewer) => entrant.HasShown || entrant.Seat.Account == viewer ? Text(entrant.Part.Cards) : "";

    /// <summary>
    /// Step is the street until _unpaid is set, then one past the river, even when folds ended the
    /// hand on the flop.
    /// </summary>
    GameLogDto Log(Account? viewer) => new()
    {
        Id = $"{_table.Info.RoomId}-{_started.ToUnixTimeSeconds()}",
        RoundIndex = _number,
        Type = _table.Info.Mode,
        MaxPlayers = _table.Info.MaxPlayers,
        Step = _unpaid is null ? Rules.Street : PokerHand.River + 1,
        Cards = Text(Rules.Board),
        IsAllinWar = _areCardsOpen,
        Seed = AreSeedsOpen ? _table.Dealer.Deck.Seed : null,
        Sits = _entrants.ConvertAll(entrant => LogOf(entrant, viewer)),
    };

    LogSitDto LogOf(Entrant entrant, Account? viewer)
    {
        var log = entrant.Seat.LogEntry(VisibleCards(entrant, viewer), entrant.Part.StartStack);
        (log.IsFold, log.IsAllin, log.IsSitOut) = (entrant.Part.IsFolded, entrant.Part.IsAllIn, entrant.Seat.InHand != entrant.Part);
        log.Seed = AreSeedsOpen ? entrant.Seed : null;
        log.Set(LogT.WinChip, entrant.Won);
        log.Set(LogT.WinJackpot, entrant.Jackpot);
        foreach (var (street, (action, bet)) in entrant.Part.Streets.Index())
        {
            log.Set(LogT.Holdem_PreFlop + street, bet);
            log.Set(LogT.Holdem_Action_PreFlop + street, (long)action);
        }
        return log;
    }
}
