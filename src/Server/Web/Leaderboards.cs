/*
 * Answers a request for a leaderboard with the board that the query's type names. The active
 * players are first ranked in full by one score, and most of the boards are then cut from that
 * ranking: its top rows, its countries or its season. The ring boards leave the ranking aside and
 * are drawn from the rings that the players hold. The asker's own row is looked up in the ranking
 * whichever board is shown.
 */
using System.Globalization;
using Microsoft.AspNetCore.Http;
using static Vell.Rules.Leaders;

namespace Vell.Server;

/// <summary>The rankings, computed from the accounts as they are now. No past season is kept.</summary>
sealed class Leaderboards(World world)
{
    const int Rows = 100, Podium = 3;

    public Operation[] Operations => [new("POST /user/Leaders", call => Board(call.Body<LeadersData<object>>(), call.Account)) { IsRepeatable = true }];

    /// <summary>
    /// Evaluated anew at each use, so a board with several ring groups goes through the accounts
    /// once for each of them.
    /// </summary>
    IEnumerable<Account> Players => world.Accounts.All.Where(account => account.Status == UserStatus.Active);

    static long Chips(Account account) => account.Info.Chip;

    long SeasonChips(Account account) => world.Progress.LeagueOf(account).SeasonTotalChip;

    LeadersData<object> Board(LeadersData<object> query, Account asker)
    {
        // A type without an arm of its own is ranked by chips. That includes undefined types,
        // which are refused only when Data is filled below. A country query without a flag matches
        // nobody and gives an empty ranking.
        var ranking = query.Type switch
        {
            LeadersType.WorldLevel => Ranked(Players, account => account.Info.LevelInfo.Level),
            LeadersType.WorldVip => Ranked(Players, account => account.Info.VipInfo.CurrentPoint),
            LeadersType.CountryChip => Ranked(Players.Where(account => account.Info.Flag.Equals(query.Flag, StringComparison.OrdinalIgnoreCase)), Chips),
            LeadersType.PlayOff or LeadersType.Season or LeadersType.AllSeasons or LeadersType.MonthlyChip => Ranked(Players, SeasonChips),
            _ => Ranked(Players, Chips),
        };
        // CurrentUser is sought in the whole ranking, not in the rows shown: an asker in place 250
        // gets a row although the list ends at 100. It is null when the asker is not ranked, as on
        // another country's board. In Data the order of the arms matters: the IsDefined arm takes
        // every defined type that has no arm above it, and only the rest reach the refusal.
        return new()
        {
            Type = query.Type,
            Flag = query.Flag,
            GroupId = query.GroupId,
            Season = world.Progress.Season,
            NextId = "",
            PrevId = "",
            TimeLeft = world.Progress.SecondsToEndOfSeason,
            TimeLeftPlayOff = world.Progress.SecondsToEndOfSeason,
            CurrentUser = ranking.Find(row => row.UserId == asker.Id),
            Data = query.Type switch
            {
                LeadersType.AllCountries => Countries(ranking),
                LeadersType.AllSeasons => new List<AllSeasons> { Season(ranking, Podium) },
                LeadersType.Season or LeadersType.MonthlyChip => Season(ranking, Rows),
                LeadersType.Rings => Rings(query.GroupId, Rows),
                LeadersType.RingsMain => Enumerable.Range(0, Jackpots.Rings)
                    .Select(ring => new RingsMainResult { GroupId = (RingPointType)ring, Players = Rings((RingPointType)ring, Podium) }).ToList(),
                _ when Enum.IsDefined(query.Type) => ranking.Take(Rows).ToList(),
                _ => throw new WebRefusal(StatusCodes.Status400BadRequest, "There is no such board."),
            },
        };
    }

    /// <summary>
    /// Equal scores are ordered by chips, and players equal in both keep the order of the accounts,
    /// as the sort is stable. Places are never shared: scores of 9, 7 and 7 get the places 1, 2 and
    /// 3.
    /// </summary>
    List<LeaderPlayer> Ranked(IEnumerable<Account> players, Func<Account, long> score) =>
        [.. players.OrderByDescending(score).ThenByDescending(Chips).Select((account, place) => new LeaderPlayer {
            Index = place + 1,
            UserId = account.Id,
            Username = account.Info.Username,
            Picture = account.Info.PictureUrl,
            Flag = account.Info.Flag,
            ChipAmount = account.Info.Chip,
            ChipAmountPlayOff = SeasonChips(account),
            ChipAmountSeason = SeasonChips(account),
            Level = account.Info.LevelInfo.Level,
            LevelInfo = account.Info.LevelInfo,
            Vip = account.Info.VipInfo,
        })];

    /// <summary>
    /// Needs a ranking by chips, since GroupBy keeps its order and the first of each country are
    /// therefore its richest. Their rows are reused as they are, so a player's Index stays the
    /// place in the whole ranking: a country's best player may show 4, while the country's own
    /// Index is 1.
    /// </summary>
    static LeadersAllCountriesResult Countries(List<LeaderPlayer> ranking) => new()
    {
        PlayerCount = ranking.Count,
        ChipAmount = ranking.Sum(row => row.ChipAmount),
        Countries = [.. ranking.GroupBy(row => row.Flag).OrderByDescending(country => country.Sum(row => row.ChipAmount))
            .Select((country, place) => new LeadersAllCountries {
                Index = place + 1,
                Flag = country.Key,
                PlayerCount = country.Count(),
                ChipAmount = country.Sum(row => row.ChipAmount),
                Players = [.. country.Take(Podium)],
            })],
    };

    /// <summary>
    /// The id is cut by position, with one character skipped between year and month: "2031-04"
    /// gives "2031" and "04". An id shorter than five characters would throw. The name comes from
    /// the world's clock, not from the id.
    /// </summary>
    AllSeasons Season(List<LeaderPlayer> ranking, int rows)
    {
        var id = world.Progress.Season;
        var name = world.Time.GetUtcNow().ToString("MMMM yyyy", CultureInfo.InvariantCulture);
        return new() { SeasonId = id, SeasonName = name, DateYear = id[..4], DateMonth = id[5..], Players = [.. ranking.Take(rows)] };
    }

    /// <summary>
    /// Each ring of the group makes an entry, so players without one are left out. Sorting and
    /// cutting come before numbering, so Index runs from 1 without gaps.
    /// </summary>
    List<RingsResult> Rings(RingPointType group, int rows) => [.. Players
        .SelectMany(account => account.Info.Rings.Where(ring => ring.GroupId == group), (account, ring) => (account.Info, Ring: ring))
        .OrderByDescending(entry => entry.Ring.TotalWinPoint).Take(rows).Select((entry, place) => new RingsResult {
            Index = place + 1,
            UserId = entry.Info.UserId,
            UserName = entry.Info.Username,
            Level = entry.Info.LevelInfo.Level,
            ChipAmount = entry.Info.Chip,
            Picture = entry.Info.PictureUrl,
            Flag = entry.Info.Flag,
            GroupId = group,
            Ring = entry.Ring.Ring,
            CurrentPoint = entry.Ring.CurrentPoint,
            TargetPoint = entry.Ring.TargetPoint,
            TotalWinChip = entry.Ring.TotalWinChip,
            TotalWinPoint = entry.Ring.TotalWinPoint,
        })];
}
