namespace Vell.Server;

/// <summary>How a bot plays: by the strength of its hand, its position and the price of going on, bent by its character.</summary>
/// <param name="Caution">Added to the strength it wants before it pays; around 0.</param>
/// <param name="Aggression">How often it raises a good hand, 0 to 1.</param>
/// <param name="Bluff">How often it bets with nothing, 0 to 1.</param>
/// <param name="Pace">Its thinking time against the usual.</param>
/// <param name="Talk">How often it says something when there is a reason, 0 to 1.</param>
public sealed record Temper(double Caution, double Aggression, double Bluff, double Pace, double Talk)
{
    public static IReadOnlyList<Temper> All { get; } =
    [
        new(Caution: 0.04, Aggression: 0.55, Bluff: 0.04, Pace: 1.3, Talk: 0.05),
        new(Caution: 0.02, Aggression: 0.85, Bluff: 0.15, Pace: 1.0, Talk: 0.1),
        new(Caution: 0, Aggression: 0.65, Bluff: 0.1, Pace: 1.0, Talk: 0.25),
        new(Caution: -0.06, Aggression: 0.3, Bluff: 0.05, Pace: 0.8, Talk: 0.35),
        new(Caution: -0.04, Aggression: 0.95, Bluff: 0.3, Pace: 0.7, Talk: 0.3),
    ];

    public (ActionType Action, long Amount) Decide(BotView view, Random random)
    {
        var strength = HandStrength.Of(view, random);
        if (view.Board.Count == 0) return BeforeFlop(view, strength, random);

        // Every opponent is one more hand to beat, and a big bet speaks for a better hand than a random one.
        var call = view.Offer.Call;
        var chance = Math.Pow(strength, Math.Sqrt(view.Opponents) + 2 * view.Respect * call / view.Pot * (1 + view.Board.Count / 5.0)) - Caution;
        var isWorthIt = chance > (double)call / (view.Pot + call);
        var bluffs = call == 0 && view.Opponents <= 2 && random.NextDouble() < Bluff * (0.5 + view.Position);
        if (view.Mode.IsVellRules())
            return (call > 0 ? isWorthIt : chance > 0.55 || bluffs) ? (ActionType.Raise, long.MaxValue) : (ActionType.Fold, 0);

        if (bluffs || (chance > (call == 0 ? 0.58 : 0.75) && random.NextDouble() < Aggression))
            return RaiseTo(view, view.HighestBet + (view.Pot + call) * (0.45 + 0.45 * random.NextDouble()));
        return (call == 0 || isWorthIt ? ActionType.Call : ActionType.Fold, 0);
    }

    /// <summary>As a share of the turn: cheap decisions come quickly, dear ones slowly, and now and then any of them takes a while.</summary>
    public double ThinkingTime(BotView view, Random random)
    {
        var weight = view.Offer.Call > view.BigBlind ? 2.2 : 1;
        var daydream = random.Next(25) == 0 ? 0.15 : 0;
        return 0.035 + 0.06 * Pace * weight * random.NextDouble() + daydream;
    }

    (ActionType, long) BeforeFlop(BotView view, double strength, Random random)
    {
        var call = view.Offer.Call;
        var price = view.Respect * Math.Min(0.19, 0.035 * Math.Log2(Math.Max(0.25, (double)call / view.BigBlind)));
        var isShort = view.Offer.Max < 10 * view.BigBlind;
        var wanted = 0.47 + 0.012 * view.Opponents - 0.04 * view.Position + price + Caution - (view.Mode.IsVellRules() ? 0.08 : 0);
        if (strength > wanted + (isShort ? 0.04 : 0.09) + (call == 0 ? 0.07 : 0) && random.NextDouble() < Aggression)
            return RaiseTo(view, isShort ? view.Offer.Max : view.HighestBet * (2.3 + random.NextDouble()));
        return (call == 0 || strength > wanted ? ActionType.Call : ActionType.Fold, 0);
    }

    /// <summary>In round amounts, and all in rather than keep a remnant.</summary>
    static (ActionType, long) RaiseTo(BotView view, double amount)
    {
        var step = Math.Max(1, view.BigBlind / 2);
        return (ActionType.Raise, amount > view.Offer.Max * 0.7 ? view.Offer.Max : (long)(amount / step) * step);
    }
}
