/*
 * Builds what one viewer may see of a hand in progress. Describe fills in a TableState whose seats
 * must already exist, and puts into it the record that Log assembles seat by seat through LogOf.
 * Hole cards reach either result only through VisibleCards, so the rule for hiding them stands in
 * one place.
 */
namespace Vell.Server;

sealed partial class TableHand
{
    /// <summary>Adds the hand so far to the state of a table, with no card that the viewer may not see.</summary>
    public void Describe(TableState state, Account viewer)
    {
        state.Log = Log(viewer);
        state.Cards = Text(Rules.Board);
        state.SpecialCards = specialCards;
        // Until the winners are known the pots come from the rules; afterwards only the awards
        // still to be paid are listed. ConvertAll makes a new list, so adding to it below leaves
        // unpaid alone.
        state.Pots = unpaid?.ConvertAll(award => award.Chips) ?? Rules.Pots().ConvertAll(pot => pot.Chips);
        // A seat that was left has no stack to show its last bet in.
        if (entrants.Except(Present).Sum(entrant => entrant.Part.Bet) is > 0 and var leftBehind) state.Pots.Add(leftBehind);
        state.Pot = Rules.HighestBet;
        foreach (var entrant in Present)
        {
            var (sit, part) = (state.Sits.Find(sit => sit.SitNo == entrant.Seat.SitNo)!, entrant.Part);
            // A fold outlasts its street: a seat that folded on street 1 still reports Fold on
            // street 3.
            sit.ActionType = part.IsFolded ? ActionType.Fold : part.Streets[Rules.Street].Action;
            (sit.Pot, sit.InRound, sit.IsAllIn, sit.IsFold) = (part.Bet, !part.IsFolded, part.IsAllIn && unpaid is null, part.IsFolded);
            sit.Cards = VisibleCards(entrant, viewer);
        }
        if (inTurn is null) return;
        state.Turn = inTurn.Seat.SitNo;
        state.TurnFillAmount = Math.Min((world.Time.GetUtcNow() - turnStarted).TotalSeconds, table.Info.TurnTimeOut);
        if (inTurn.Seat.Account == viewer) state.CurrentPlayerRaiseOption = OfferOf(inTurn);
    }

    /// <summary>
    /// A null viewer matches no seat and so gets only cards that were shown.
    /// </summary>
    static string VisibleCards(Entrant entrant, Account? viewer) => entrant.HasShown || entrant.Seat.Account == viewer ? Text(entrant.Part.Cards) : "";

    GameLogDto Log(Account? viewer) => new()
    {
        Id = $"{table.Info.RoomId}-{started.ToUnixTimeSeconds()}",
        RoundIndex = number,
        Type = table.Info.Mode,
        MaxPlayers = table.Info.MaxPlayers,
        Step = Rules.Street,
        Cards = Text(Rules.Board),
        IsAllinWar = areCardsOpen,
        Seed = IsSettled ? table.Dealer.Deck.Seed : null,
        Sits = entrants.ConvertAll(entrant => LogOf(entrant, viewer)),
    };

    LogSitDto LogOf(Entrant entrant, Account? viewer)
    {
        var info = entrant.Seat.Account.Info;
        var log = new LogSitDto
        {
            SitNo = entrant.Seat.SitNo,
            UserId = info.UserId,
            Username = info.Username,
            Picture = info.PictureUrl,
            Level = info.LevelInfo.Level,
            Cards = [VisibleCards(entrant, viewer), ""],
            Seed = IsSettled ? entrant.Seed : null,
            IsFold = entrant.Part.IsFolded,
            IsAllin = entrant.Part.IsAllIn,
        };
        log.Set(LogT.StartChip, entrant.Part.StartStack);
        log.Set(LogT.WinChip, entrant.Won);
        log.Set(LogT.WinJackpot, entrant.Jackpot);
        // Street 2 lands two places after each base value, so both runs of LogT need one entry per
        // street, in street order.
        foreach (var (street, (action, bet)) in entrant.Part.Streets.Index())
        {
            log.Set(LogT.Holdem_PreFlop + street, bet);
            log.Set(LogT.Holdem_Action_PreFlop + street, (long)action);
        }
        return log;
    }
}
