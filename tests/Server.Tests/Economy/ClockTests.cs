using Microsoft.Extensions.Time.Testing;

namespace Vell.Server.Tests;

public sealed class ClockTests : IDisposable
{
    static readonly DateTimeOffset FirstDay = new(2026, 3, 10, 12, 0, 0, TimeSpan.Zero);

    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("vell-clock-");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void A_date_gives_its_gifts_once_whatever_the_clock_does_in_between()
    {
        foreach (var day in new[] { 0, 1, 400 }) Assert.True(Visit(day).Values.Sum() > 0);
        foreach (var day in new[] { 0, 1, 400, 1, 400 }) Assert.All(Visit(day).Values, gift => Assert.Equal(0, gift));
    }

    [Fact]
    public void A_clock_that_was_set_forward_keeps_nobody_waiting_and_only_the_first_time_away_is_paid()
    {
        foreach (var day in new[] { 0, 400, 1, 200, 399, 401 })
        {
            var gifts = Visit(day);
            Assert.Equal(day == 400, gifts["calendar"] > 10 * Income.DayAway);
            Assert.All(["calendar", "videos", "lucky wheel"], source => Assert.True(gifts[source] > 0, $"On day {day} there was no {source}."));
        }
    }

    /// <summary>The server starts on a day, and the player signs in and takes whatever is to be had.</summary>
    Dictionary<string, long> Visit(int day)
    {
        using var world = new World(new() { Time = new FakeTimeProvider(FirstDay.AddDays(day)), DataFolder = _folder.FullName, Log = Assert.Fail });
        var reply = world.Run(() => world.SignIns.SignIn(new() { Sn = SN.GuestAndroid, Key = "device", Version = BuildSettings.Current.Version }));
        var player = new CasualPlayer(world, Temper.All[0], world.Accounts.All.Single(account => !account.IsBot));
        for (var round = 0; round < 3; round++) player.Collect(); // what one gift holds may open the next
        player.Income["sign-in"] = reply.VellGift;
        return player.Income;
    }
}
