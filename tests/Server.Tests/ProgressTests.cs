/*
 * Tests level progress and scheduled actions on a World built directly, without a server, on a
 * fake clock that moves only when a test advances it.
 */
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
        // One point short of leaving level 1, so there is no news yet.
        Assert.Null(_world.Progress.EarnXp(_player, (int)Progress.XpToLeave(1) - 1));
        // The first point ends level 1, the next XpToLeave(2) points end level 2, and 3 points
        // remain in level 3. Two levels bring two tickets.
        var news = _world.Progress.EarnXp(_player, (int)Progress.XpToLeave(2) + 4)!;
        Assert.Equal((3, 2, 3L, Progress.XpToLeave(3), 2, 2), (news.Level, news.LevelUp, news.Xp, news.EndXp, news.Ticket, _player.Ticket));
    }

    [Fact]
    public void Appointments_are_kept_once_unless_called_off_and_a_fault_stops_none()
    {
        var kept = new List<int>();
        _world.After(TimeSpan.FromSeconds(1), () => throw new InvalidOperationException());
        // Disposing what After returns calls the appointment off.
        _world.After(TimeSpan.FromSeconds(2), () => kept.Add(2)).Dispose();
        _world.After(TimeSpan.FromSeconds(3), () => kept.Add(3));
        _time.Advance(TimeSpan.FromMinutes(1));
        Assert.Equal([3], kept);
        // The exception of the first appointment is logged once and does not keep the third from
        // running.
        Assert.Single(_log);
    }
}
