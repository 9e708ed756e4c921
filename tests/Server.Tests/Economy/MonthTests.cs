/*
 * Lets players live for days on a fake clock to see whether the economy holds: income should lift
 * a casual player but not to the top, and a script must not earn too much by staying awake. Both
 * tests share the pattern of collecting, sitting down and following once a second while the clock
 * advances. Figures go to the test output, and whatever the server logs is gathered in a list that
 * has to be empty at the end.
 */
using Microsoft.Extensions.Time.Testing;

namespace Vell.Server.Tests;

/// <summary>What a month makes of people who play a hundred hands a day, as the townsfolk do, and collect whatever waits.</summary>
public sealed class MonthTests : IDisposable
{
    const int Days = 31, HandsPerVisit = 50, DaysAwake = 6;
    const long CasualDay = 2_700_000_000;
    const string Heading = "day      chips  stake  gold earned  cards  league  level";

    static readonly int[] VisitHours = [8, 19], DaysToTell = [1, 7, 14, Days];

    readonly FakeTimeProvider _time = new(new(2026, 3, 1, 0, 0, 0, TimeSpan.Zero));
    readonly List<string> _faults = [];
    readonly World _world;

    public MonthTests() => _world = new(new() { Time = _time, Log = _faults.Add });

    public void Dispose() => _world.Dispose();

    [Fact(Explicit = true)]
    public void A_casual_player_climbs_for_a_month_and_has_more_to_reach()
    {
        // Two players of each temper, all in one world, so they can meet at the tables.
        List<CasualPlayer> players = [.. Temper.All.Concat(Temper.All).Select(temper => new CasualPlayer(_world, temper))];
        List<int> stakes = [];
        Tell(Heading + "   of the poorest, the middle one and the richest");
        for (var day = 1; day <= Days; day++)
        {
            // The fake clock refuses to go back, so the morning's hands have to be over before
            // 19:00.
            foreach (var hour in VisitHours) Visit(players, _time.GetUtcNow().Date.AddHours(hour));
            // Sorted anew each day, so the poorest, the middle one and the richest may be other
            // people than the day before.
            players = [.. players.OrderBy(player => player.Info.Chip)];
            var middle = players[players.Count / 2];
            if (DaysToTell.Contains(day))
            {
                stakes.Add(middle.Stake.GroupId);
                foreach (var player in new[] { players[0], middle, players[^1] }) Tell(Row(day, player));
            }
            _time.SetUtcNow(_time.GetUtcNow().Date.AddDays(1));
        }
        TellSources(players);

        Assert.Empty(_faults);
        // The middle player's stake has to rise from day 1 to 7 and from 7 to 31 and still stay
        // below the top; day 14 is only told.
        Assert.True(stakes[0] < stakes[1] && stakes[1] < stakes[^1] && stakes[^1] < ModeCatalogue.Groups - 1);
        Assert.All(players, player => Assert.True(player.Cards < AlbumRules.Cards && player.Info.League.Id < Leagues.Count - 1));
    }

    /// <summary>The cheapest way to play hands: a script that stays at dragon tiger around the clock, for the least bet.</summary>
    [Fact(Explicit = true)]
    public void Who_never_sleeps_has_the_income_of_a_few_casual_days()
    {
        var player = new CasualPlayer(_world, Temper.All[0], mode: PokerMode.DragonTiger);
        Tell(Heading);
        for (var day = 1; day <= DaysAwake; day++)
        {
            for (var hour = 0; hour < 24; hour++)
            {
                player.Collect();
                // This goal is out of reach, so the player stays until GetUp ends the hour and
                // books its result.
                player.SitDown(hands: int.MaxValue);
                for (var second = 0; second < 3600; second++)
                {
                    player.Follow();
                    _time.Advance(TimeSpan.FromSeconds(1));
                }
                player.GetUp();
            }
            Tell(Row(day, player));
        }
        TellSources([player]);

        Assert.Empty(_faults);
        // At most 6 * 4 * 2.7 billion, which is 64.8 billion chips.
        Assert.InRange(player.Info.Chip, 0, DaysAwake * 4 * CasualDay);
    }

    void Visit(List<CasualPlayer> players, DateTime start)
    {
        _time.SetUtcNow(new(start, TimeSpan.Zero));
        players.ForEach(player => player.Collect());
        players.ForEach(player => player.SitDown(HandsPerVisit));
        // Ends when each player has got up on reaching the 50 hands; the last round of collecting
        // takes what those hands have opened.
        while (players.Exists(player => player.IsPlaying))
        {
            players.ForEach(player => player.Follow());
            _time.Advance(TimeSpan.FromSeconds(1));
        }
        players.ForEach(player => player.Collect());
    }

    /// <summary>
    /// The widths match the columns of Heading, so change them together.
    /// </summary>
    static string Row(int day, CasualPlayer player) => $"{day,3} {player.Info.Chip.ToChipKMB(),10} {player.Stake.GroupId,6} "
        + $"{player.Income["gold"],12} {player.Cards,6} {player.Info.League.Id,7} {player.Info.LevelInfo.Level,6}";

    static void TellSources(List<CasualPlayer> players)
    {
        Tell("\nFrom where, in millions of chips:");
        // An average over all players, also those without the source, cut to whole millions:
        // 3,500,000 between two is told as 1. Gold is left out, as it is not chips.
        foreach (var source in players.SelectMany(player => player.Income).Where(each => each.Key != "gold").GroupBy(each => each.Key, each => each.Value))
            Tell($"{source.Sum() / players.Count / 1_000_000,8:N0}  {source.Key}");
    }

    static void Tell(string line) => TestContext.Current.TestOutputHelper?.WriteLine(line);
}
