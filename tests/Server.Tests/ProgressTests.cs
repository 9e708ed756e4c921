using Microsoft.Extensions.Time.Testing;

namespace Vell.Server.Tests;

public sealed class ProgressTests : IDisposable
{
    readonly FakeTimeProvider _time = new();
    readonly List<string> _log = [];
    readonly World _world;
    readonly Account _player;

    public ProgressTests()
    {
        _world = new(new() { Time = _time, Log = _log.Add });
        _player = _world.Accounts.Create();
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Experience_carries_over_into_the_next_levels()
    {
        Assert.Null(_world.Progress.EarnXp(_player, (int)Progress.XpToLeave(1) - 1));
        var news = _world.Progress.EarnXp(_player, (int)Progress.XpToLeave(2) + 4)!;
        Assert.Equal((3, 2, 3L, Progress.XpToLeave(3), 2, 2), (news.Level, news.LevelUp, news.Xp, news.EndXp, news.Ticket, _player.Ticket));
    }

    [Fact]
    public void Leagues_are_won_by_profit_and_lost_by_absence()
    {
        var leagues = _world.Settings.League.Leagues;
        _world.Progress.EarnLeagueChips(_player, leagues.Take(7).Sum(league => league.Target) + leagues[7].SafeZone);
        _world.Progress.EarnLeagueChips(_player, -5);
        Assert.Equal((7, leagues[7].SafeZone), (_player.Info.League.Id, _player.Info.League.CurrentChip));

        foreach (var (hours, id) in new[] { (48, 7), (48, 6), (4800, 5) })
        {
            _time.Advance(TimeSpan.FromHours(hours));
            Assert.Equal((id, 0L, 172_800L), (_world.Progress.LeagueOf(_player).Id, _player.Info.League.CurrentChip, _player.Info.League.TimeLeft));
        }
        Assert.Equal((7, 0L), (_player.Info.League.MaxLeagueId, _player.Info.League.SeasonTotalChip));
    }

    [Fact]
    public void A_jackpot_race_pays_its_best_three_and_starts_again()
    {
        var jackpots = _world.Get<Jackpots>();
        var (racers, chips) = (Enumerable.Range(0, 4).Select(_ => _world.Accounts.Create()).ToList(), _player.Info.Chip);
        foreach (var (racer, points) in racers.Zip([100, 400, 300, 199])) jackpots.AddPoints(racer, 1, points);
        var race = jackpots.Race(1);
        Assert.Equal((999L, racers[1].Id), (race.Current, race.Users[0].UserId));

        jackpots.AddPoints(racers[3], 1, 1);
        Assert.Equal([0, 0.5, 0.3, 0.2], racers.Select(racer => (racer.Info.Chip - chips) / (double)race.Jackpot));
        Assert.Equal((0L, 3, 0), (jackpots.Race(1).Current, jackpots.Winners(1).Count, jackpots.Winners(0).Count));
    }

    [Fact]
    public void Appointments_are_kept_once_unless_called_off_and_a_fault_stops_none()
    {
        var kept = new List<int>();
        _world.After(TimeSpan.FromSeconds(1), () => throw new InvalidOperationException());
        _world.After(TimeSpan.FromSeconds(2), () => kept.Add(2)).Dispose();
        _world.After(TimeSpan.FromSeconds(3), () => kept.Add(3));
        _time.Advance(TimeSpan.FromMinutes(1));
        Assert.Equal([3], kept);
        Assert.Single(_log);
    }
}
