/*
 * Answers the leader board queries with nothing stored here: it sorts the active accounts, or
 * takes the order from Seasons and the rings from Trophies. Board picks the ranking by type, and
 * its local functions fill in the rest of the reply, such as the asker's own row, as a side
 * effect. Listed and Row turn accounts into client rows; Rings does so for ring holders. The
 * country board and the ring boards build their own shapes on the same helpers.
 */
using System.Globalization;
using Microsoft.AspNetCore.Http;
using static Vell.Rules.Leaders;

namespace Vell.Server;

/// <summary>The rankings, computed from the accounts and the calendar when they are asked for.</summary>
sealed class Rankings(World world) : Feature
{
    const int Rows = 100, Podium = 3, ShortestRefresh = 60;

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Query("POST /user/Leaders", call => Board(call.Body<LeadersData<object>>(), call.Account)),
        Operation.Query("GET /user/GroupsWinner", _ => GroupWinners()),
    ];

    IEnumerable<Account> Players => world.Accounts.All.Where(account => account.Status == UserStatus.Active);

    Seasons Seasons => world.Get<Seasons>();

    static WebRefusal NoSuchBoard => new(StatusCodes.Status400BadRequest, "There is no such board.");

    LeadersData<object> Board(LeadersData<object> query, Account asker)
    {
        // The reply exists before its data, because Top, PlayOff, Month and RingBoard write to it
        // while the data is computed. TimeLeft runs to the next multiple of Rivals.Beat, but 20
        // seconds would be sent as 60.
        var reply = new LeadersData<object>
        {
            Type = query.Type,
            Flag = query.Flag,
            GroupId = query.GroupId,
            NextId = "",
            PrevId = "",
            TimeLeft = Math.Max(ShortestRefresh, Rivals.Beat - world.Now % Rivals.Beat),
            TimeLeftPlayOff = world.SecondsUntil(Period.PlayOff(world.Now).End),
        };
        // The level and VIP boards sort a list already sorted by chips. The sort is stable, so
        // chips decide between equals. Only the periods in Recent can be asked for, and another
        // season id is refused.
        reply.Data = query.Type switch
        {
            LeadersType.WorldChip => Top(ByChips(Players)),
            LeadersType.WorldLevel => Top(ByChips(Players).OrderByDescending(account => (account.Info.LevelInfo.Level, account.Info.LevelInfo.Xp))),
            LeadersType.WorldVip => Top(ByChips(Players).OrderByDescending(account => account.Info.VipInfo.CurrentPoint)),
            LeadersType.CountryChip => Top(ByChips(Players.Where(IsOfCountry)), listsAsker: IsOfCountry(asker)),
            LeadersType.AllCountries => Countries(),
            LeadersType.PlayOff => PlayOff(Period.Recent(Period.PlayOff, world.Now)),
            LeadersType.MonthlyChip => Month(Period.Season(world.Now)),
            LeadersType.Season => Month(Period.Recent(Period.Season, world.Now).Find(season => IsAsked(season.Id)) ?? throw NoSuchBoard),
            LeadersType.AllSeasons => Period.Recent(Period.Season, world.Now).Skip(1)
                .Select(season => Describe(season, Listed(Seasons.Ranking(season), Podium, season))).ToList(),
            LeadersType.Rings => RingBoard(),
            LeadersType.RingsMain => RingGroups(),
            _ => throw NoSuchBoard,
        };
        return reply;

        // Without a flag in the query nobody matches, and the board is empty.
        bool IsOfCountry(Account account) => account.Info.Flag.Equals(query.Flag, StringComparison.OrdinalIgnoreCase);

        // With no season named the first period tested fits, which is the running one, as Recent
        // starts with the latest.
        bool IsAsked(string id) => string.IsNullOrEmpty(query.Season) || id == query.Season;

        List<LeaderPlayer> Top(IEnumerable<Account> ranked, Period? period = null, bool listsAsker = true)
        {
            // The whole ranking is kept, not just the rows shown, so that an asker far below them
            // still learns the true place.
            var ranking = ranked.ToList();
            var place = ranking.IndexOf(asker);
            // An asker who is not ranked comes right after the last: with 40 ranked, place 40
            // gives an index of 41. On another country's board the asker has no row.
            if (listsAsker) reply.CurrentUser = Row(asker, place < 0 ? ranking.Count : place, period);
            return Listed(ranking, Rows, period);
        }

        List<LeaderPlayer> PlayOff(List<Period> recent)
        {
            var age = recent.FindIndex(playOff => IsAsked(playOff.Id));
            if (age < 0) throw NoSuchBoard;
            reply.Season = recent[age].Id;
            // The list runs from the latest back, so the next play-off is one position earlier.
            // Before the running one and after the oldest kept there is none, and the id is empty.
            reply.NextId = recent.ElementAtOrDefault(age - 1)?.Id ?? "";
            reply.PrevId = recent.ElementAtOrDefault(age + 1)?.Id ?? "";
            return Top(Seasons.Ranking(recent[age]), recent[age]);
        }

        // The client draws the running month as it does the board of chips, from that amount.
        AllSeasons Month(Period period)
        {
            // Top has to run before the loop below, since it sets the CurrentUser that the loop
            // relies on.
            var season = Describe(period, Top(Seasons.Ranking(period), period));
            reply.Season = season.SeasonName;
            if (query.Type != LeadersType.MonthlyChip) return season;
            // The asker's row is an object of its own even when the asker is also listed, so it is
            // changed too. The rows are made for this reply, and the accounts keep their chips.
            foreach (var row in season.Players.Append(reply.CurrentUser!)) row.ChipAmount = row.ChipAmountSeason;
            return season;
        }

        List<RingsResult> RingBoard()
        {
            // No place is looked up here: the asker gets an index of 101, one past the longest
            // list.
            reply.CurrentUser = Row(asker, Rows, null);
            return Rings(RingHolders(), query.GroupId, Rows);
        }
    }

    static IEnumerable<Account> ByChips(IEnumerable<Account> players) => players.OrderByDescending(account => account.Info.Chip);

    /// <summary>
    /// The invariant culture keeps month names in English whatever the server's locale is.
    /// </summary>
    static AllSeasons Describe(Period season, List<LeaderPlayer> players) => new()
    {
        SeasonId = season.Id,
        SeasonName = season.FirstDay.ToString("MMMM yyyy", CultureInfo.InvariantCulture),
        DateYear = $"{season.FirstDay.Year}",
        DateMonth = $"{season.FirstDay.Month:00}",
        Players = players,
    };

    /// <summary>
    /// Places come from the order given, so the ranking must already be sorted, best first.
    /// </summary>
    List<LeaderPlayer> Listed(IEnumerable<Account> ranking, int rows, Period? period = null) =>
        [.. ranking.Take(rows).Select((account, place) => Row(account, place, period))];

    LeaderPlayer Row(Account account, int place, Period? period)
    {
        // The score goes into both the play-off and the season field, and the period passed in
        // decides which of them it is. Without a period both are 0.
        var (info, score) = (account.Info, period is null ? 0 : Seasons.ScoreOf(account, period));
        return new()
        {
            Index = place + 1,
            UserId = account.Id,
            Username = info.Username,
            Picture = info.PictureUrl,
            Flag = info.Flag,
            IsBlueTick = info.IsBlueTick,
            ChipAmount = info.Chip,
            ChipAmountPlayOff = score,
            ChipAmountSeason = score,
            Level = info.LevelInfo.Level,
            LevelInfo = info.LevelInfo,
            Vip = info.VipInfo,
        };
    }

    LeadersAllCountriesResult Countries()
    {
        // Accounts are sorted before they are grouped, and GroupBy keeps that order, so the podium
        // of each country is its richest three. Lower case joins flags that differ only in case,
        // and a flag that is not two characters long is left out.
        var countries = ByChips(Players).Where(account => account.Info.Flag.Length == 2).GroupBy(account => account.Info.Flag.ToLowerInvariant())
            .Select(country => new LeadersAllCountries
            {
                Flag = country.Key,
                PlayerCount = country.Count(),
                ChipAmount = country.Sum(account => account.Info.Chip),
                Players = Listed(country, Podium),
            })
            .OrderByDescending(country => country.ChipAmount).ToList();
        // Places can be given only after the sort by total, and on a finished list: a lazy query
        // would build the countries anew and lose them.
        foreach (var (place, country) in countries.Index()) country.Index = place + 1;
        return new()
        {
            Countries = countries,
            PlayerCount = countries.Sum(country => country.PlayerCount),
            ChipAmount = countries.Sum(country => country.ChipAmount),
        };
    }

    /// <summary>
    /// A player appears once per ring entry, so the callers filter or group by ring.
    /// </summary>
    List<(CurrentUserInfo Info, RingPoint Ring)> RingHolders() =>
        [.. Players.SelectMany(world.Get<Trophies>().RingsOf, (account, ring) => (account.Info, ring))];

    List<RingsMainResult> RingGroups()
    {
        // Gathered once and used for all five groups, so the accounts are not walked again for
        // each.
        var holders = RingHolders();
        return
        [
            .. from ring in Enumerable.Range(0, Races.Rings)
               let best = Rings(holders, (RingPointType)ring, Podium)
               select new RingsMainResult { GroupId = (RingPointType)ring, Players = best, CurrentPoint = best.FirstOrDefault()?.TotalWinPoint ?? 0 },
        ];
    }

    /// <summary>Who has the most points in each ring group.</summary>
    ArenaWinnerDto[] GroupWinners() =>
    [
        .. from holder in RingHolders()
           where holder.Ring.TotalWinPoint > 0
           group holder by holder.Ring.GroupId into rivals
           orderby rivals.Key
           let best = rivals.MaxBy(rival => rival.Ring.TotalWinPoint)
           select new ArenaWinnerDto
           {
               // A group exists only if someone in it has points, so there is a best one; among
               // equals MaxBy keeps the first met. Rings that nobody has scored in are missing
               // from the result.
               UserId = best.Info.UserId,
               Username = best.Info.Username,
               Level = best.Info.LevelInfo.Level,
               PictureUrl = best.Info.PictureUrl,
               Flag = best.Info.Flag,
               GroupId = (int)rivals.Key,
               WinChip = best.Ring.TotalWinChip,
               WinRingPoint = best.Ring.TotalWinPoint,
               WinRingCount = best.Ring.Ring,
           },
    ];

    /// <summary>
    /// Holders without points are dropped before the places are given, so a list may be shorter
    /// than asked for or empty. Equals keep the order of the holders.
    /// </summary>
    static List<RingsResult> Rings(List<(CurrentUserInfo Info, RingPoint Ring)> holders, RingPointType group, int rows) =>
    [
        .. holders.Where(entry => entry.Ring.GroupId == group && entry.Ring.TotalWinPoint > 0)
            .OrderByDescending(entry => entry.Ring.TotalWinPoint).Take(rows)
            .Select((entry, place) => RingsResult.Of(entry.Info, entry.Ring, place + 1)),
    ];
}
