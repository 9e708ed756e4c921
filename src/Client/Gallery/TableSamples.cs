/*
 * Offers recorded hands as gallery samples, by game mode or by situation. A sample's method names
 * a record; Replay reads it and gives it to a new HandReplay, which is itself the control shown. A
 * further sample needs a record that HandReplay.Read finds by its name, and a method here with its
 * own Sample key.
 */
namespace Vell.Client;

/// <summary>Recorded hands, which play in real time: choose the moment of a picture with --at.</summary>
static class TableSamples
{
    [Sample("hand-holdem")] static Control Holdem() => Replay("holdem");
    [Sample("hand-all-in")] static Control AllIn() => Replay("all-in");
    [Sample("hand-split-pot")] static Control SplitPot() => Replay("split-pot");
    [Sample("hand-rejoin")] static Control Rejoin() => Replay("rejoin");
    [Sample("hand-watching")] static Control Watching() => Replay("watching");
    [Sample("hand-omaha")] static Control Omaha() => Replay("omaha");
    [Sample("hand-joker")] static Control Joker() => Replay("joker");
    [Sample("hand-royal")] static Control Royal() => Replay("royal");
    [Sample("hand-turbo")] static Control Turbo() => Replay("turbo");
    [Sample("hand-vell")] static Control Vell() => Replay("vell");
    [Sample("hand-king")] static Control King() => Replay("king");
    [Sample("hand-vell-royal")] static Control VellRoyal() => Replay("vell-royal");
    [Sample("hand-king-omaha")] static Control KingOfOmaha() => Replay("king-omaha");
    [Sample("hand-king-royal")] static Control KingRoyal() => Replay("king-royal");
    [Sample("hand-king-vell")] static Control KingVell() => Replay("king-vell");
    [Sample("hand-king-vell-royal")] static Control KingVellRoyal() => Replay("king-vell-royal");
    [Sample("hand-sit-and-go")] static Control SitAndGo() => Replay("sit-and-go");

    /// <summary>
    /// Passes on the whole record, where TablePanelSamples.AtTable keeps only two kinds of push
    /// from it.
    /// </summary>
    static HandReplay Replay(string name) => new(HandReplay.Read(name));
}
