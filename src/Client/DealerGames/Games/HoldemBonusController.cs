/*
 * Plays the bonus table, where the number of a step is also the index of its spot: steps 1, 2 and
 * 3 bet on Flop, Turn and River, so the order of the spots must not change.
 */
namespace Vell.Client;

/// <summary>A bet before each street, on a spot of its own. A fold leaves the bonus in play.</summary>
sealed class HoldemBonusController(Room room) : DealerTableController(room, Facts)
{
    static readonly DealerGame Facts = new(
        BetSpot.Ante, new("History/Name/Flop", SpotKind.Later), new("History/Name/Turn", SpotKind.Later),
        new("History/Name/River", SpotKind.Later), BetSpot.Bonus)
    {
        Places = PositionType.HoldemBonus,
        RingScale = (0.75, 0.52),
        LastStep = 3,
        BetEntries = 5,
        ChoiceFolds = [(0, 0)],
        TotalEntry = 5,
    };

    public override void Choice(TrioBetInfo choice)
    {
        Decided(choice);
        IReady(choice.SitNo);
        // A list too short for the step yields 0, which passes like any amount not above zero. An
        // amount of 50 at index 2 puts 50 on Turn.
        if (choice.Bet.ElementAtOrDefault(choice.Step) is > 0 and var chips) Bet(chips, choice.SitNo, choice.Step);
        else Pass(choice);
        DealerChat.Set(LogSetType.TrioBet, choice);
    }

    protected override IEnumerable<Decision> Decisions(int step, long ante) =>
        Offers(step, ante, "History/Name/Main", Choices.Bets(PokerMode.HoldemBonus, step)).Where(key => key.IsAllowed);
}
