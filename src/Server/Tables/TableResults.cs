namespace Vell.Server;

/// <summary>The end of a round at any table: the seats are booked, the players rewarded, and everybody hears the new balances.</summary>
static class TableResults
{
    /// <param name="results">The profit is without the jackpot.</param>
    public static void Book(World world, GameTable table, List<(TableSeat Seat, long Profit, long Jackpot)> results)
    {
        results.ForEach(result => result.Seat.Book());
        // The screen does not add a new level's chips itself, so they must be in the balance that follows.
        var experience = results.Where(result => IsRewarded(result.Seat)).Select(result => (result.Seat.Account, Gain: Reward(result))).ToList();
        table.Save();
        table.Push("UpdateChips", results.ConvertAll(result => new UpdateChipsInfo
        {
            SitNo = result.Seat.SitNo,
            SitInChip = result.Seat.Chips,
            ChipAmount = result.Seat.Balance,
            Profit = result.Profit,
            RoundProfit = LeagueChips(result.Seat, result.Profit),
            ChipBox = IsRewarded(result.Seat) ? world.Get<ChipBoxes>().Of(result.Seat.Account) : null,
        }));
        foreach (var (account, (earned, levelUp)) in experience)
        {
            if (table.Visitors.Contains(account)) TableXp.Tell(account, earned);
            if (levelUp is not null) table.Push("LevelUp", levelUp);
        }
        table.Jackpot?.Announce();

        long LeagueChips(TableSeat seat, long profit) =>
            table is { IsOfTown: true, Tournament: null } ? world.Get<Leagues>().Worth(seat.Account, profit) : 0;

        bool IsRewarded(TableSeat seat) => !seat.Account.IsBot && table.Tournament is null;

        (XpEarneds, LevelUpInfo?) Reward((TableSeat Seat, long Profit, long Jackpot) result)
        {
            var account = result.Seat.Account;
            world.Get<Leagues>().Earn(account, LeagueChips(result.Seat, result.Profit));
            if (table.IsOfTown) world.Get<ChipBoxes>().Fill(account, result.Profit);
            return TableXp.Earn(world, result.Seat, table.Experience * (result.Profit > 0 ? 5 : 2));
        }
    }
}
