/*
 * Brings a hand to its end: opens the cards if needed, takes the rake, pays the pots one by one,
 * awards jackpots and books the results. Conclude is the script that drives this, yielding the
 * seconds to wait between steps. Its order matters: the rake is reckoned while unpaid still holds
 * every award, and Settle works on the winnings that Pay and PayJackpots have added to each
 * entrant.
 */
namespace Vell.Server;

sealed partial class TableHand
{
    const double JackpotSeconds = 4.6;
    const int BiggestJackpot = 4;

    /// <summary>
    /// Only these seats can win the table's jackpot; the king's prize does not ask for it.
    /// </summary>
    List<TableSeat> jackpotSeats = [];

    /// <summary>The pots not yet paid out, once the winners are known.</summary>
    List<PotAward>? unpaid;

    /// <summary>Once the hand is decided, a player may show the cards that nobody saw.</summary>
    public void ShowCards(TableSeat seat)
    {
        // Null means that the winners are not known yet. An emptied list is not null, so cards can
        // still be shown after the last pot is paid, but once per entrant.
        if (unpaid is null || Present.Find(entrant => entrant.Seat == seat) is not { HasShown: false } shower) return;
        shower.HasShown = true;
        table.Push("ShowCards", new ShowCardsInfo { SitNo = seat.SitNo, HandTypeId = Rules.Rank(shower.Part).Id, Cards = Texts(shower.Part.Cards) });
    }

    IEnumerable<double> Conclude()
    {
        if (!Rules.IsUncontested && !areCardsOpen)
        {
            OpenCards();
            yield return 1.3;
        }
        unpaid = Rules.Awards(table.Level.TaxRatio);
        TakeRake();
        while (unpaid is [var award, ..])
        {
            // Taken off before it is paid, so that during the pause unpaid holds just the pots
            // still due.
            unpaid.RemoveAt(0);
            Pay(award);
            yield return Rules.IsUncontested ? 1.2 : 2.2;
        }
        if (PayJackpots()) yield return JackpotSeconds;
        Settle();
        yield return Rules.IsUncontested ? 2.6 : 2.8;
        foreach (var entrant in Present) entrant.Seat.LeaveHand();
        table.ForgetChipSends();
        table.Push("Clear");
    }

    /// <summary>
    /// Must run before Conclude removes awards, since the pot is summed back from them: a rake of
    /// 30 and shares of 970 make a pot of 1000. An owner's share of 10 then leaves 20 to feed the
    /// jackpot.
    /// </summary>
    void TakeRake()
    {
        var rake = unpaid!.Sum(award => award.Rake);
        if (rake == 0) return;
        table.Push("MakeTax", rake);
        var ownersShare = table.Ownership?.TakeShare(rake) ?? 0;
        table.Jackpot?.Feed(pot: rake + unpaid!.Sum(award => award.Chips), rake - ownersShare);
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
        if (Rules.IsUncontested && winners is [var last])
            table.Push("DefaultWinner", new DefaultWinnerInfo { SitNo = last.SitNo, ChipWon = last.ChipWon, SitInChip = last.SitChip, Profit = last.Profit });
        else table.Push("Winners", new WinnersInfo { WonPot = award.Chips, Winner = winners });
    }

    /// <summary>Returns whether one was won. The screen adds such a win to the seat itself, so the hand's chip counts must wait for it.</summary>
    bool PayJackpots()
    {
        var present = Present;
        // An uncontested hand, a fold or a seat outside jackpotSeats rules out the table's
        // jackpot, but the king's contest below takes the profit of everyone present, folded or
        // not.
        var shown = present.Where(entrant => !Rules.IsUncontested && !entrant.Part.IsFolded && jackpotSeats.Contains(entrant.Seat));
        var wins = table.Jackpot?.Award([.. shown.Select(entrant => (entrant.Seat, Rules.Rank(entrant.Part)))], Rules.Board) ?? [];
        if (table.King?.Contest([.. present.Select(entrant => (entrant.Seat, entrant.Profit))]) is { } crowned) wins.Add(crowned);
        foreach (var (seat, chips) in wins)
        {
            // Added up, as one seat can win both the jackpot and the king's prize in a hand.
            seat.Chips += chips;
            present.Find(entrant => entrant.Seat == seat)!.Jackpot += chips;
        }
        return wins.Count > 0;
    }

    void Settle()
    {
        // Set first: from here the dealer no longer counts a seat as awaiting the outcome, and its
        // loop in Release ends.
        IsSettled = true;
        var present = Present;
        present.ForEach(entrant => entrant.Seat.Book());
        present.ForEach(Record);
        // Moves the rate a quarter of the way to 1 or 0: from 0.4, a raise gives 0.55 and no raise
        // gives 0.3.
        present.ForEach(entrant => entrant.Seat.RaiseRate = double.Lerp(entrant.Seat.RaiseRate, entrant.HasRaised ? 1 : 0, 0.25));
        // The screen does not add a new level's chips itself, so they must be in the balance that follows.
        var experience = present.ConvertAll(Reward);
        table.Save();
        table.Push("UpdateChips", present.ConvertAll(entrant => new UpdateChipsInfo
        {
            SitNo = entrant.Seat.SitNo,
            SitInChip = entrant.Seat.Chips,
            ChipAmount = entrant.Seat.Balance,
            Profit = entrant.Profit,
            RoundProfit = LeagueChips(entrant),
            ChipBox = IsRewarded(entrant) ? entrant.Seat.Account.Info.ChipBox : null,
        }));
        foreach (var (entrant, gain) in present.Zip(experience)) Announce(entrant, gain);
        table.Jackpot?.Announce();
        table.Push("SeedInfo", new SeedInfo
        {
            RoomSeed = [table.Dealer.Deck.Seed],
            ClientSeed = entrants.ConvertAll(entrant => new SeedClient { SitNo = entrant.Seat.SitNo, Seed = entrant.Seed }),
            SortedSits = [.. entrants.Select(entrant => entrant.Seat.SitNo)],
        });
        table.Push("SeedDeck", table.Dealer.Deck.Hashes);
        foreach (var entrant in present) table.Bots.Comment(entrant.Seat, entrant.Profit / Rules.BigBlind);
    }

    /// <summary>
    /// Tournament hands are left out because SitAndGo records a result of its own when the seat is
    /// left.
    /// </summary>
    bool IsRewarded(Entrant entrant) => !entrant.Seat.Account.IsBot && table.Tournament is null;

    long LeagueChips(Entrant entrant) => table.Tournament is null ? Math.Max(0, entrant.Profit) : 0;

    void Record(Entrant entrant)
    {
        if (!IsRewarded(entrant)) return;
        var totals = entrant.Seat.Account.Played.TimePlayedProfitBigPotBigJackRefBonus;
        totals[BiggestJackpot] = Math.Max(totals[BiggestJackpot], entrant.Jackpot);
        var seconds = (long)(world.Time.GetUtcNow() - started).TotalSeconds;
        world.Progress.RecordHand(
            entrant.Seat.Account, table.Info.Mode, table.Level.GroupId, seconds, entrant.Profit, entrant.Won, entrant.Part.IsFolded, entrant.HasRaised);
    }

    /// <summary>The special cards of the board go to whoever won a pot.</summary>
    string[] SpecialCardsOf(Entrant entrant) => entrant.Won > 0 ? [.. specialCards.Select(card => card.Value)] : [];

    (XpEarneds Earned, LevelUpInfo? LevelUp)? Reward(Entrant entrant)
    {
        if (!IsRewarded(entrant)) return null;
        var account = entrant.Seat.Account;
        account.SpecialCards[(int)table.Level.SpecialCardType] += SpecialCardsOf(entrant).Length;
        world.Progress.EarnLeagueChips(account, LeagueChips(entrant));
        world.Progress.FillChipBox(account, entrant.Profit);
        // In group 1 a profit gives 3 * 5 = 15, a loss or an even hand 3 * 2 = 6.
        return TableXp.Earn(world, entrant.Seat, (table.Level.GroupId + 2) * (entrant.Profit > 0 ? 5 : 2));
    }

    void Announce(Entrant entrant, (XpEarneds Earned, LevelUpInfo? LevelUp)? experience)
    {
        var seat = entrant.Seat;
        // Comes before the experience check, so bots and tournament players who won a pot are
        // announced too. Below, the earned XP goes to the player alone, a new level to the table.
        if (SpecialCardsOf(entrant) is [_, ..] cards)
            table.Push("SpecialCardWinner", new SpecialCardWinner { SitNo = seat.SitNo, Type = table.Level.SpecialCardType, Values = cards });
        if (experience is not var (earned, levelUp)) return;
        if (table.Visitors.Contains(seat.Account)) seat.Account.Push("EarnedXp", earned);
        if (levelUp != null) table.Push("LevelUp", levelUp);
    }
}
