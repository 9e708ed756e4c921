namespace Vell.Server;

/// <summary>The end of a round at any table: the seats are booked, the players rewarded, and everybody hears the new balances.</summary>
static class TableResults
{
    /// <param name="isWithTown">The house or one of its townsfolk has played.</param>
    public static void Book(World world, GameTable table, List<SeatResult> results, bool isWithTown)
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
            RoundProfit = LeagueChips(result),
            ChipBox = IsRewarded(result.Seat) ? world.Get<ChipBoxes>().Of(result.Seat.Account) : null,
        }));
        foreach (var (account, (earned, levelUp)) in experience)
        {
            if (table.Visitors.Contains(account)) TableXp.Tell(account, earned);
            if (levelUp is not null) table.Push("LevelUp", levelUp);
        }
        table.Jackpot?.Announce();

        long LeagueChips(SeatResult result) => table.Tournament is null ? world.Get<Leagues>().Worth(result.Seat.Account, result.TownProfit) : 0;

        bool IsRewarded(TableSeat seat) => !seat.Account.IsBot && table.Tournament is null;

        (XpEarneds, LevelUpInfo?) Reward(SeatResult result)
        {
            var account = result.Seat.Account;
            world.Get<Leagues>().Earn(account, LeagueChips(result));
            if (isWithTown) world.Get<ChipBoxes>().Fill(account, result.TownProfit);
            return TableXp.Earn(world, result.Seat, TableXp.Unit(table, isWithTown) * (result.TownProfit > 0 ? 5 : 2));
        }
    }
}
