namespace Vell.Client;

/// <summary>Recorded hands, which play in real time: choose the moment of a picture with --at.</summary>
static class TableSamples
{
    [Sample("table-holdem")] static Control Holdem() => Replay("holdem");
    [Sample("table-all-in")] static Control AllIn() => Replay("all-in");
    [Sample("table-split-pot")] static Control SplitPot() => Replay("split-pot");
    [Sample("table-rejoin")] static Control Rejoin() => Replay("rejoin");
    [Sample("table-watching")] static Control Watching() => Replay("watching");
    [Sample("table-omaha")] static Control Omaha() => Replay("omaha");
    [Sample("table-joker")] static Control Joker() => Replay("joker");
    [Sample("table-royal")] static Control Royal() => Replay("royal");
    [Sample("table-turbo")] static Control Turbo() => Replay("turbo");
    [Sample("table-vell")] static Control Vell() => Replay("vell");
    [Sample("table-king")] static Control King() => Replay("king");
    [Sample("table-sit-and-go")] static Control SitAndGo() => Replay("sit-and-go");

    static HandReplay Replay(string name) => new(HandReplay.Read(name));
}
