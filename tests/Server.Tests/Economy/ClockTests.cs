using Microsoft.Extensions.Time.Testing;

namespace Vell.Server.Tests;

public sealed class ClockTests : IDisposable
{
    static readonly DateTimeOffset FirstDay = new(2026, 3, 10, 12, 0, 0, TimeSpan.Zero);

    /// <summary>Offers and events have their own calendar.</summary>
    static readonly string[] Daily = ["calendar", "videos", "lucky wheel"];

    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("vell-clock-");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void A_date_gives_its_gifts_once_and_going_back_gives_nothing()
    {
        foreach (var day in new[] { 0, 1, 400 }) Assert.True(Visit(day).Values.Sum() > 0);
        foreach (var day in new[] { 0, 1, 400, 1, 400 }) Assert.All(Visit(day).Values, gift => Assert.Equal(0, gift));
        foreach (var gifts in new[] { 399, 12, -1, -400, -399 }.Select(Visit)) Assert.All(Daily.Append("sign-in"), source => Assert.Equal(0, gifts[source]));
    }

    [Fact]
    public void A_clock_that_was_set_forward_keeps_nobody_waiting_and_only_the_first_time_away_is_paid()
    {
        foreach (var day in new[] { 0, 400, 0 }) Visit(day);
        foreach (var day in new[] { 1, 2, 200, 399, 401 })
        {
            var gifts = Visit(day);
            Assert.All(Daily, source => Assert.True(gifts[source] > 0, $"On day {day} there was no {source}."));
            Assert.True(gifts["calendar"] < 10 * Income.DayAway);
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
