/*
 * Checks that a bot woken by presence still counts as online after the server is stopped and
 * started again.
 */
namespace Vell.Server.Tests;

public sealed class PresenceTests : ServerTest
{
    protected override bool IsSaved => true;

    [Fact]
    public async Task Who_was_just_met_at_a_table_stays_for_a_while_also_after_a_restart()
    {
        var id = World.Run(() => World.Accounts.Bots.First(bot => !World.Presence.Of(bot).IsOnline)).Id;
        World.Run(() => World.Presence.Wake(World.Accounts.Find(id)!));
        await Server.DisposeAsync();
        await InitializeAsync();
        Assert.True(Look().IsOnline);

        Time.Advance(TimeSpan.FromMinutes(11));
        var later = Look();
        // Eleven minutes on the bot may have left, but then no more than 60 before now.
        Assert.True(later.IsOnline || later.LastOnline >= World.Now - 60);

        PlayerOnline Look() => World.Run(() => World.Presence.Of(World.Accounts.Find(id)!));
    }
}
