using System.Globalization;
using static Vell.Rules.Tally;

namespace Vell.Server;

/// <summary>Counts every hand of a person into the totals and into the record of its game.</summary>
sealed class Statistics(World world) : Feature
{
    public const int ProfitDays = 7;
    const int FifthSpot = 4, FifthSpotSlot = 5, River = 3;

    /// <summary>A day, counted from 1970, as the profit lists name it.</summary>
    public static string DateOf(int day) => DateTime.UnixEpoch.AddDays(day).ToString("dd-MM-yyyy", CultureInfo.InvariantCulture);

    /// <summary>The second level after five hands, the tenth after about four hundred.</summary>
    public static long LevelAfter(long hands) => hands == 0 ? 0 : 1 + (long)Math.Sqrt(hands / 5.0);

    public override void HandFinished(FinishedHand hand)
    {
        var played = hand.Account.Played;
        world.Accounts.Save(hand.Account);
        Count(hand, played.TimePlayedProfitBigPotBigJackRefBonus, played.WinLoseFoldRaised, played.FavoriteStake, played.Profit);
        played.ChipLevel = Math.Max(played.ChipLevel, hand.Account.Info.Chip);
        if (!Games.Contains(hand.Mode.Counted())) return;

        var game = played.Of(hand.Mode);
        Count(hand, game.TimePlayedProfitBigPotBigJackRefBonus, game.WinLoseFoldRaised, game.FavoriteStake, game.Profit);
        game.Level = LevelAfter(game.TimePlayedProfitBigPotBigJackRefBonus[Hands]);
        if (hand.Mode.IsDealerTable()) CountBets(hand, game);
        else game.FoldRatio[hand.IsFolded ? FoldStreet(hand) : NeverFolded]++;
        if (!hand.IsFolded) KeepBest(hand, game);
    }

    public override void TournamentFinished(FinishedTournament result)
    {
        var (played, mode) = (result.Account.Played, result.Table.Info.Mode);
        AddProfit(result.Profit, played.TimePlayedProfitBigPotBigJackRefBonus, played.Profit);
        if (Games.Contains(mode.Counted())) AddProfit(result.Profit, played.Of(mode).TimePlayedProfitBigPotBigJackRefBonus, played.Of(mode).Profit);
    }

    public override void AddToProfile(Account account, Account viewer, PlayerProfile profile)
    {
        if (account.IsBot)
        {
            profile.Played = new TownsfolkPast(account).Played(world.Today);
            return;
        }
        var played = profile.Played = Json.Read<Played>(Json.WriteWhole(account.Played))!;
        played.ChipLevel = Math.Max(played.ChipLevel, account.Info.Chip);
        played.Profit = LastWeek(played.Profit);
        foreach (var game in Games.Select(played.Of)) game.Profit = LastWeek(game.Profit);
    }

    static void CountBets(FinishedHand hand, PlayedInfo game)
    {
        foreach (var (spot, stake) in hand.Stakes.Take(FifthSpot + 1).Index().Where(bet => bet.Item > 0))
        {
            // The slots are those of a round's results, where the fifth holds the total, but for baccarat.
            var slot = spot == FifthSpot && hand.Mode != PokerMode.Baccarat ? FifthSpotSlot : spot;
            game.Bet[slot] += stake;
            game.BetPlay[slot]++;
            if (hand.Results[spot] > 0) game.WinBet[slot]++;
        }
    }

    /// <summary>Who left the table has no fold in the log: it counts on the street that was being played.</summary>
    static int FoldStreet(FinishedHand hand)
    {
        var sit = hand.Log.Sits.Find(sit => sit.UserId == hand.Account.Id);
        return Enumerable.Range(0, River + 1).FirstOrDefault(street => sit?.Get(street).Action == ActionType.Fold, Math.Min(hand.Log.Step, River));
    }

    static void KeepBest(FinishedHand hand, PlayedInfo game)
    {
        foreach (var (slot, made) in MadeHands.Best(hand).Index())
        {
            if (made.Cards.Count < 2 || (made.Id, made.Total).CompareTo((game.HandId[slot], game.HandValue[slot])) <= 0) continue;
            game.HandId[slot] = made.Id;
            game.HandValue[slot] = made.Total;
            game.Cards[slot] = made.AllCards(",");
        }
    }

    /// <summary>The chips of a sit-and-go are no money: its hands count, but only what the whole of it has won or cost.</summary>
    void Count(FinishedHand hand, long[] totals, long[] outcomes, long[] stakes, List<Profit> days)
    {
        totals[Seconds] += hand.Seconds;
        totals[Hands]++;
        totals[BiggestJackpot] = Math.Max(totals[BiggestJackpot], hand.Jackpot);
        if (hand.IsWon && !hand.IsTournament) totals[BiggestPot] = Math.Max(totals[BiggestPot], hand.Won);
        stakes[Math.Clamp(hand.GroupId, 0, stakes.Length - 1)]++;

        if (hand.IsFolded) outcomes[Folded]++;
        else if (hand.IsWon) outcomes[Won]++;
        else if (hand.Profit < 0) outcomes[Lost]++;
        if (hand.HasRaised) outcomes[Raised]++;

        var today = AddProfit(hand.IsTournament ? 0 : hand.Profit + hand.Jackpot, totals, days);
        today.Hands++;
        today.Time += hand.Seconds;
    }

    Profit AddProfit(long amount, long[] totals, List<Profit> days)
    {
        totals[Tally.Profit] += amount;
        var today = DateOf(world.Today);
        if (days.LastOrDefault()?.Date != today) days.Add(new() { Date = today });
        if (days.Count > ProfitDays) days.RemoveAt(0);
        days[^1].Amount += amount;
        return days[^1];
    }

    /// <summary>Today and the six days before it, played or not.</summary>
    List<Profit> LastWeek(List<Profit> days) =>
    [
        .. Enumerable.Range(world.Today - ProfitDays + 1, ProfitDays).Select(DateOf)
            .Select(date => days.Find(day => day.Date == date) ?? new() { Date = date }),
    ];
}
