/*
 * Brings a hand to its end once the betting is over. Play runs Conclude, and each value that it
 * yields is the pause in seconds before the next step, so what follows a yield happens only when
 * the caller asks for more. Pot winnings are booked and saved first, then shown pot by pot;
 * jackpots follow, and Settle passes the result on. _unpaid carries the state: null means
 * undecided, while a list, even an empty one, lets players show their cards.
 */
namespace Vell.Server;

sealed partial class TableHand
{
    /// <summary>How long the table screen offers to show cards that nobody saw.</summary>
    const double ShowCardsSeconds = 5;

    List<TableSeat> _jackpotSeats = [];

    /// <summary>The pots not yet paid out, once the winners are known.</summary>
    List<PotAward>? _unpaid;

    /// <summary>Once the hand is decided, a player may show the cards that nobody saw.</summary>
    public void ShowCards(TableSeat seat)
    {
        if (_unpaid is null || Present.Find(entrant => entrant.Seat == seat) is not { HasShown: false } shower) return;
        shower.HasShown = true;
        _table.Push("ShowCards", new ShowCardsInfo { SitNo = seat.SitNo, HandTypeId = Rules.Rank(shower.Part).Id, Cards = Texts(shower.Part.Cards) });
    }

    IEnumerable<double> Conclude()
    {
        if (!Rules.IsUncontested && !_areCardsOpen)
        {
            OpenCards();
            yield return 1.3;
        }
        // TakeRake and BookAwards sum over the whole list, so both must run before the loop below
        // starts to empty it.
        _unpaid = Rules.Awards(_table.Level.TaxRatio);
        var decided = _world.Time.GetTimestamp();
        TakeRake();
        BookAwards();
        while (_unpaid is [var award, ..])
        {
            // Removed before it is paid, so that Describe lists only the pots still to come while
            // this one is shown.
            _unpaid.RemoveAt(0);
            Pay(award);
            yield return Rules.IsUncontested ? 1.2 : 2.2;
        }
        if (PayJackpots()) yield return TableJackpot.ShowSeconds;
        Settle();
        var mayShow = Present.Exists(entrant => !entrant.Seat.Account.IsBot && !entrant.HasShown);
        // The time for showing cards runs from the decision, not from here. After one uncontested
        // pot 1.2 of the 5 seconds are gone and 3.8 remain, more than 2.6; after two contested
        // pots only 0.6 remain, so 2.8 counts.
        yield return Math.Max(Rules.IsUncontested ? 2.6 : 2.8, mayShow ? ShowCardsSeconds - _world.Time.GetElapsedTime(decided).TotalSeconds : 0);
        foreach (var entrant in Present) entrant.Seat.LeaveHand();
        _table.ForgetChipSends();
        _table.Clear();
    }

    void TakeRake()
    {
        var rake = _unpaid!.Sum(award => award.Rake);
        if (rake == 0) return;
        _table.Push("MakeTax", rake);
        // Of a rake of 100, with 600 of 1000 chips paid by people, 60 count; if the owner takes 10
        // of them, the jackpot is fed 50.
        var fromPeople = PaidByPeople(rake);
        var ownersShare = _table.Ownership?.TakeShare(fromPeople) ?? 0;
        _table.Jackpot?.Feed(pot: rake + _unpaid!.Sum(award => award.Chips), fromPeople - ownersShare);
    }

    /// <summary>All pots at once, before the first is shown.</summary>
    void BookAwards()
    {
        // A seat that wins pots of 300 and 200 has 500 due; one that wins nothing finds no entry
        // and gets 0. The chips reach the stack only later, in Pay.
        var shares = _unpaid!.SelectMany(award => award.Shares).ToLookup(share => share.Seat, share => share.Chips);
        foreach (var entrant in Present) entrant.Seat.Book(due: shares[entrant.Part].Sum());
        _table.Save();
    }

    void Pay(PotAward award)
    {
        var winners = new List<Winner>();
        foreach (var (part, chips) in award.Shares)
        {
            var (entrant, hand) = (EntrantOf(part), Rules.Rank(part));
            part.Stack += chips;
            entrant.Won += chips;
            var cards = Text(hand.Cards);
            winners.Add(new() { SitNo = part.SitNo, ChipWon = chips, SitChip = part.Stack, Profit = entrant.Profit, HandId = hand.Id, Cards = cards });
        }
        // A lone winner after folds is announced without hand or cards, since he did not have to
        // show them.
        if (Rules.IsUncontested && winners is [var last])
            _table.Push("DefaultWinner", new DefaultWinnerInfo { SitNo = last.SitNo, ChipWon = last.ChipWon, SitInChip = last.SitChip, Profit = last.Profit });
        else _table.Push("Winners", new WinnersInfo { WonPot = award.Chips, Winner = winners });
    }

    /// <summary>Returns whether one was won. The screen adds such a win to the seat itself, so the hand's chip counts must wait for it.</summary>
    bool PayJackpots()
    {
        var present = Present;
        var shown = present.Where(entrant => !Rules.IsUncontested && !entrant.Part.IsFolded && _jackpotSeats.Contains(entrant.Seat));
        var wins = _table.Jackpot?.Award([.. shown.Select(entrant => (entrant.Seat, Rules.Rank(entrant.Part)))], Rules.Board) ?? [];
        if (_table.King?.Contest([.. present.Select(entrant => (entrant.Seat, CrownProfit(entrant)))]) is { } crowned) wins.Add(crowned);
        foreach (var (seat, chips) in wins)
        {
            seat.Chips += chips;
            // Nothing is due here, unlike in BookAwards: the chips are already on the seat.
            seat.Book();
            _table.Save();
            present.Find(entrant => entrant.Seat == seat)!.Jackpot += chips;
        }
        return wins.Count > 0;
    }

    void Settle()
    {
        // Must come first: Record reads it for HasLeft, AreSeedsOpen needs it, and Abandon no
        // longer records a leaver once it is set.
        IsSettled = true;
        var present = Present;
        // A running average: a hand with a raise lifts 0.4 to 0.55, one without lowers it to 0.3.
        present.ForEach(entrant => entrant.Seat.RaiseRate = double.Lerp(entrant.Seat.RaiseRate, entrant.HasRaised ? 1 : 0, 0.25));
        var results = present.ConvertAll(entrant => new SeatResult(entrant.Seat, entrant.Profit, TownProfit(entrant)));
        TableResults.Book(_world, _table, results, IsWithTown);
        present.ForEach(AwardSpecialCards);
        present.ForEach(Record);
        _table.Dealer.RevealSeeds(!AreSeedsOpen ? null : _entrants.ConvertAll(entrant => new SeedClient { SitNo = entrant.Seat.SitNo, Seed = entrant.Seed }));
        foreach (var entrant in present) _table.Bots.Comment(entrant.Seat, entrant.Profit / Rules.BigBlind);
    }

    bool IsRewarded(Entrant entrant) => !entrant.Seat.Account.IsBot && _table.Tournament is null;

    void Record(Entrant entrant)
    {
        var (account, part) = (entrant.Seat.Account, entrant.Part);
        // Abandon also records a leaver in the middle of a street, whose last bet is not collected
        // yet, so Bet adds it to what is paid.
        _world.Features.Tell(new FinishedHand(account, _table, Log)
        {
            Seconds = (long)(_world.Time.GetUtcNow() - _started).TotalSeconds,
            Bet = part.Paid + part.Bet,
            Won = entrant.Won,
            TownProfit = TownProfit(entrant),
            IsWithTown = IsWithTown,
            Jackpot = entrant.Jackpot,
            IsFolded = part.IsFolded,
            HasRaised = entrant.HasRaised,
            IsAllIn = entrant.WentAllIn,
            IsShown = entrant.HasShown,
            HasLeft = !IsSettled,
            Knockouts = entrant.Won > 0 ? _entrants.Count(other => other.Part.Stack == 0) : 0,
        });
    }

    /// <summary>The special cards of the board go to whoever won a pot.</summary>
    void AwardSpecialCards(Entrant entrant)
    {
        // The cards are not split: with three on the board, two winners get three each.
        if (entrant.Won == 0 || _specialCards.Count == 0) return;
        var (seat, type) = (entrant.Seat, _table.Level.SpecialCardType);
        if (IsRewarded(entrant)) seat.Account.SpecialCards[(int)type] += _specialCards.Count;
        _table.Push("SpecialCardWinner", new SpecialCardWinner { SitNo = seat.SitNo, Type = type, Values = [.. _specialCards.Select(card => card.Value)] });
    }
}
