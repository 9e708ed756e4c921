namespace Vell.Server;

// What the townsfolk pay among themselves reaches no player, and what players win from each other counts for nothing but their chips.
// So whatever a hand brings beside its pots (rake, jackpots, crown, special cards, progress) asks here.
sealed partial class TableHand
{
    bool IsWithTown => _entrants.Exists(IsOfTown);

    static bool IsOfTown(Entrant entrant) => entrant.Seat.Account.IsBot;

    /// <summary>Once the bets are collected: the part of the rake that came from people.</summary>
    long PaidByPeople(long rake)
    {
        var people = _entrants.Where(entrant => !IsOfTown(entrant)).Sum(entrant => entrant.Part.Paid);
        return (long)((decimal)rake * people / _entrants.Sum(entrant => entrant.Part.Paid));
    }

    /// <summary>In the proportion in which townsfolk and players stand on the other side.</summary>
    long TownProfit(Entrant entrant)
    {
        var others = _entrants.FindAll(other => Math.Sign(other.Profit) == -Math.Sign(entrant.Profit));
        var all = others.Sum(other => other.Profit);
        var town = others.Where(IsOfTown).Sum(other => other.Profit);
        return all == 0 ? 0 : (long)(entrant.Profit * ((decimal)town / all));
    }

    /// <summary>What a win is worth for the crown: friends among themselves pass it on as they like.</summary>
    long CrownProfit(Entrant entrant) => IsWithTown && !IsOfTown(entrant) ? TownProfit(entrant) : entrant.Profit;
}
