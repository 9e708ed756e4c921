namespace Vell.Server.Tests;

public class JackpotRulesTests
{
    /// <summary>By rank from the full house on: how many of all hands of seven cards.</summary>
    static readonly int[] Hands = [3_473_184, 224_848, 37_260, 4_324];

    const int AllHands = 133_784_560;

    /// <summary>Friends at a table of their own can show down every hand for the least bet, so their jackpot must not live on the house's floor.</summary>
    [Fact]
    public void The_side_bet_costs_also_those_who_never_fold()
    {
        const int Rounds = 5_000_000, Bet = 100;
        var rules = JackpotRules.Of(PokerMode.Holdem)!;
        var random = new Random(1);
        var (jackpot, paid) = (0L, 0L);
        for (var round = 0; round < Rounds; round++)
        {
            jackpot = Math.Max(jackpot, TableJackpot.FloorInSmallBlinds * Bet) + Bet * rules.FeedPercent / 100;
            var hand = random.Next(AllHands);
            var rank = Array.FindIndex(Hands, count => (hand -= count) < 0);
            if (rank < 0) continue;
            var prize = JackpotRules.Share(jackpot, rules.Permille[HandIds.FullHouse + rank]);
            jackpot -= prize;
            paid += prize;
        }
        Assert.InRange((double)paid / Rounds / Bet, 0.9, 0.98);
    }
}
