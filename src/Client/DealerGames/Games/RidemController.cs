namespace Vell.Client;

/// <summary>Three equal bets. At each step the one on the spot of that number may be pulled back.</summary>
sealed class RidemController(Room room) : DealerTableController(room, Facts)
{
    static readonly DealerGame Facts = new(
        BetSpot.Ante, new("History/Name/Bet1", SpotKind.Matched), new("History/Name/Bet2", SpotKind.Matched),
        new("History/Name/Lucky3", SpotKind.Side), new("History/Name/Lucky6", SpotKind.Side))
    {
        LastStep = 2,
        BetEntries = 5,
        AutoAnteReserve = 0, // the two matched bets count among those that are repeated
        TotalEntry = 5,
    };

    public override void Choice(TrioBetInfo choice)
    {
        Decided(choice);
        IReady(choice.SitNo);
        if (choice.Bet.ElementAtOrDefault(choice.Step) >= 0) return;
        Bets.Collect(choice.SitNo, choice.Step);
        DealerChat.Set(LogSetType.TrioBet, choice);
    }

    protected override IEnumerable<Decision> Decisions(int step, long ante) =>
        [new(Localization.Text("Dealer/PullBack"), Choices.PullBack, "gold", Stake(step)), new(Localization.Text("Dealer/Ride"), Choices.Pass)];
}
