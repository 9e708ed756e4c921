/*
 * Checks which player seed a FairShuffleController ends up with: once signed in, with a server
 * that refuses the new seed, and once for a coin flip, where nobody signs in. Both tests get the
 * panel from Open, which sets the area before the panel joins the window and then runs a layout
 * pass.
 */
using static Vell.Client.FairShuffleController;

namespace Vell.Client.Tests;

/// <summary>The seed panel away from the table.</summary>
public class SeedPanelTests : OnlineTest
{
    [AvaloniaFact]
    public void A_seed_that_the_server_refuses_gives_way_to_the_one_that_counts()
    {
        SignIn();
        Values.BonusState.LastSpinPoker = new() { Server = ["old", "next"], Player = ["used", "mine"] };
        var panel = Open(FairArea.SpinPoker);
        Assert.Equal(("next", "mine"), (panel.RoomNextSeed.Text, panel.Seed));
        // The refusal is arranged before GenerateSeed asks. The loading sign shows at once and
        // goes with the answer, after which "mine" must be back.
        Command("failweb 1 SetSeed");
        panel.GenerateSeed();
        Assert.True(panel.SeedSetLoading.IsVisible);
        Until(() => !panel.SeedSetLoading.IsVisible);
        Assert.Equal("mine", panel.Seed);
    }

    [AvaloniaFact]
    public void The_coin_flip_draws_a_seed_once_and_keeps_it()
    {
        var panel = Open(FairArea.CoinFlip);
        var seed = panel.Seed;
        Assert.Matches("^[a-z0-9]{10}$", seed);
        panel.IsVisible = false;
        panel.IsVisible = true;
        Assert.Equal((seed, false), (panel.Seed, panel.SeedSetLoading.IsVisible));
    }

    FairShuffleController Open(FairArea area)
    {
        var panel = new FairShuffleController { fairArea = area };
        Window.Root.Children.Add(panel);
        Window.UpdateLayout();
        return panel;
    }
}
