using Microsoft.Extensions.Time.Testing;

namespace Vell.Server.Tests;

public sealed class ClockTests : IDisposable
{
    static readonly DateTimeOffset FirstDay = new(2026, 3, 10, 12, 0, 0, TimeSpan.Zero);

    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("vell-clock-");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void Days_that_the_clock_goes_back_to_give_nothing_again()
    {
        var newcomer = Visit(null, day: 0).Id;
        foreach (var day in new[] { 1, 40 }) Assert.True(Visit(newcomer, day).Gifts > 0);
        foreach (var day in new[] { 0, 1, 39, 40, 12, 40 }) Assert.Equal(0, Visit(newcomer, day).Gifts);
        Assert.True(Visit(newcomer, day: 41).Gifts > 0);
    }

    /// <summary>The server starts on a day, and the player takes whatever is to be had.</summary>
    (string Id, long Gifts) Visit(string? id, int day)
    {
        using var world = new World(new() { Time = new FakeTimeProvider(FirstDay.AddDays(day)), DataFolder = _folder.FullName, Log = Assert.Fail });
        var player = new CasualPlayer(world, Temper.All[0], world.Accounts.Find(id));
        for (var round = 0; round < 3; round++) player.Collect(); // what one gift holds may open the next
        return (player.Info.UserId, player.Income.Values.Sum());
    }
}
