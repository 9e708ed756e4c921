namespace Vell.Server.Tests;

public class JackpotRulesTests : TableTest
{
    /// <summary>By rank from the full house on: how many of all hands of seven cards.</summary>
    static readonly double[] Hands = [3_473_184, 224_848, 37_260, 4_324];

    const double AllHands = 133_784_560;

    /// <summary>Friends at a table of their own can show down every hand for the least bet, and would look for the fullest jackpot.</summary>
    [Theory]
    [InlineData(PokerMode.Holdem)]
    [InlineData(PokerMode.Vell)]
    [InlineData(PokerMode.Holdem357)]
    public void The_side_bet_costs_also_those_who_never_fold(PokerMode mode)
    {
        foreach (var table in Tables.All.Where(table => table.Info.Mode == mode && table.Jackpot is not null))
        {
            Assert.InRange(Return(table), 0.89, 0.99);
            table.Jackpot!.Chips = 0;
            Assert.InRange(Return(table), 0.89, 0.91);
            table.Jackpot.Chips = long.MaxValue / 2;
            Assert.InRange(Return(table), 0.98, 0.99);
        }
    }

    static double Return(GameTable table) =>
        table.Jackpot!.State().Payout[HandIds.FullHouse..].Zip(Hands, (prize, hands) => prize * hands).Sum() / AllHands / table.Info.SmallBlind;
}
