using Microsoft.Extensions.Time.Testing;

namespace Vell.Server.Tests;

/// <summary>What a month makes of people who play a hundred hands a day, as the townsfolk do, and collect whatever waits.</summary>
public sealed class MonthTests : IDisposable
{
    const int Days = 31, HandsPerVisit = 50;

    static readonly int[] VisitHours = [8, 19], DaysToTell = [1, 7, 14, Days];

    readonly FakeTimeProvider _time = new(new(2026, 3, 1, 0, 0, 0, TimeSpan.Zero));
    readonly List<string> _faults = [];
    readonly World _world;

    public MonthTests() => _world = new(new() { Time = _time, Log = _faults.Add });

    public void Dispose() => _world.Dispose();

    [Fact(Explicit = true)]
    public void A_casual_player_climbs_for_a_month_and_has_more_to_reach()
    {
        var operations = WebService.OperationsOf(_world).ToDictionary(operation => operation.Route);
        List<CasualPlayer> players = [.. Temper.All.Select(temper => new CasualPlayer(_world, temper, operations))];
        List<int> stakes = [];
        Tell("day  chips of the poorest, the middle one and the richest   stake  gold earned  cards  league  level");
        for (var day = 1; day <= Days; day++)
        {
            foreach (var hour in VisitHours) Visit(players, _time.GetUtcNow().Date.AddHours(hour));
            players = [.. players.OrderBy(player => player.Info.Chip)];
            var middle = players[players.Count / 2];
            if (DaysToTell.Contains(day))
            {
                stakes.Add(middle.Stake.GroupId);
                Tell($"{day,3}  {players[0].Info.Chip.ToChipKMB(),10} {middle.Info.Chip.ToChipKMB(),10} {players[^1].Info.Chip.ToChipKMB(),10} {stakes[^1],22} "
                    + $"{middle.Income["gold"],12} {middle.Cards,6} {middle.Info.League.Id,7} {middle.Info.LevelInfo.Level,6}");
            }
            _time.SetUtcNow(_time.GetUtcNow().Date.AddDays(1));
        }
        Tell("\nFrom where, in millions of chips:");
        foreach (var source in players.SelectMany(player => player.Income).Where(each => each.Key != "gold").GroupBy(each => each.Key, each => each.Value))
            Tell($"{source.Sum() / players.Count / 1_000_000,8:N0}  {source.Key}");

        Assert.Empty(_faults);
        Assert.True(stakes[0] < stakes[1] && stakes[1] < stakes[^1] && stakes[^1] < ModeCatalogue.Groups - 1);
        Assert.All(players, player => Assert.True(player.Cards < AlbumRules.Cards && player.Info.League.Id < Leagues.Count - 1));
    }

    void Visit(List<CasualPlayer> players, DateTime start)
    {
        _time.SetUtcNow(new(start, TimeSpan.Zero));
        players.ForEach(player => player.Collect());
        players.ForEach(player => player.SitDown(HandsPerVisit));
        while (players.Exists(player => player.IsPlaying))
        {
            players.ForEach(player => player.Follow());
            _time.Advance(TimeSpan.FromSeconds(1));
        }
        players.ForEach(player => player.Collect());
    }

    static void Tell(string line) => TestContext.Current.TestOutputHelper?.WriteLine(line);
}
