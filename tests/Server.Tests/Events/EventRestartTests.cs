/*
 * Leaves two running events half played, crashes the server and checks that a player who signs in
 * again finds them as they were. Server commands fix the points, the next box and the next ball,
 * so the values to expect are known. /bonus/State is read on both sides of the crash and compared.
 * Then the pot is collected and the pack opened, since restored state must also still work.
 */
using static Vell.Rules.AlbumEventAction;

namespace Vell.Server.Tests;

public sealed class EventRestartTests : ServerTest
{
    protected override bool IsSaved => true;

    [Fact]
    public async Task Opened_boxes_a_waiting_factor_a_run_with_its_pot_and_unopened_packs_outlive_a_crash()
    {
        var client = await Player();
        foreach (var line in new[] { "event pop", "event heatwave", "eventpoints 50", "eventbox Factor", "eventball Chip1", "albumpack 2" })
            Assert.Equal("Done.", Server.Command(line));
        var popped = await client.Ask<EventPopResponse>("/event/Pop", new EventSpinRequest { EventId = "pop", PopIndex = 5 });
        Assert.Equal(1, popped.Status);
        await Act(StartGame);
        await Act(OpenBox);
        var before = await client.Ask<BonusStateResponse>("/bonus/State");
        var pot = RunOf(before).Rewards.Chip;
        await Crash();

        client = await Player();
        var after = await client.Ask<BonusStateResponse>("/bonus/State");
        var pop = after.Events[0].UserEvent;
        Assert.Equal((3, popped.Event!.Point, 5), (pop.Factor, pop.Point, pop.PopItems.Single().Id));
        // Events[0] is the pop event and Events[1] the heat wave, where one opened ball makes
        // level 1.
        Assert.Equal((BoxStatus.InProgress, pot, 1), (RunOf(after).State, RunOf(after).Rewards.Chip, after.Events[1].UserEvent.Level));
        Assert.Equal(before.Album!.Packs.Single().Id, after.Album!.Packs.Single().Id);

        var chips = client.Me.Chip;
        Assert.Equal(pot, (await Act(Collect)).Rewards!.Chip);
        // Signing in again reads the balance afresh, while chips was noted before the pot was
        // collected.
        Assert.Equal(chips + pot, (await Player()).Me.Chip);
        Assert.Equal(1, (await client.Ask<OpenAlbumResponse>($"/bonus/OpenAlbumPack/{after.Album.Packs[0].Id}")).Success);

        Task<EventBoxResponse> Act(AlbumEventAction action) =>
            client.Ask<EventBoxResponse>("/event/Box/", new AlbumEventRequest { EventId = "heatwave", ActionType = action });
    }

    static BoxUserEvent RunOf(BonusStateResponse state) => Use.Cast<BoxUserEvent>(state.Events[1].UserEvent.Data)!;
}
