namespace Vell.Server;

/// <summary>How a bot plays: by the strength of its hand, its position and the price of going on, bent by its character.</summary>
/// <param name="Caution">Added to the strength it wants before it pays; around 0.</param>
/// <param name="Aggression">How often it raises a good hand, 0 to 1.</param>
/// <param name="Bluff">How often it bets with nothing, 0 to 1.</param>
/// <param name="Pace">Its thinking time against the usual.</param>
/// <param name="Talk">How often it says something when there is a reason, 0 to 1.</param>
public sealed record Temper(double Caution, double Aggression, double Bluff, double Pace, double Talk)
{
    /// <summary>The share of their hands with which players pay an all-in.</summary>
    const double Paying = 0.3;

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
        if (view.Board.Count == 0) return BeforeFlop(view, random);

        var call = view.Offer.Call;
        var bluffs = call == 0 && view.Opponents <= 2 && random.NextDouble() < Bluff * (0.5 + view.Position);
        if (view.Mode.IsVellRules())
        {
            var isAllIn = bluffs || (call > 0 ? IsWorthIt(view, Chance(view, random)) : GainsByAllIn(view, random));
            return isAllIn ? (ActionType.Raise, long.MaxValue) : (ActionType.Fold, 0);
        }

        var chance = Chance(view, random);
        if (bluffs || (chance > (call == 0 ? 0.58 : 0.75) && random.NextDouble() < Aggression))
            return RaiseTo(view, view.HighestBet + (view.Pot + call) * (0.45 + 0.45 * random.NextDouble()));
        return (call == 0 || IsWorthIt(view, chance) ? ActionType.Call : ActionType.Fold, 0);
    }

    /// <summary>In seconds: most decisions come at once; a bet after the flop gives pause, now and then a long one.</summary>
    public double ThinkingTime(BotView view, Random random)
    {
        var longest = view.Board.Count == 0 ? 0.9 : view.Offer.Call == 0 ? 1.3 : random.Next(8) == 0 ? 4.5 : 1.7;
        return 0.45 + longest * Pace * random.NextDouble();
    }

    /// <summary>By the price of the call.</summary>
    static bool IsWorthIt(BotView view, double chance) => chance > (double)view.Offer.Call / (view.Pot + view.Offer.Call);

    /// <summary>Of winning the hand. A big bet speaks for one of the better hands that this deck can give, the more so the later it comes.</summary>
    double Chance(BotView view, Random random)
    {
        var call = view.Offer.Call;
        var believed = 1 / (1 + 2 * view.Respect * call / view.Pot * (1 + view.Board.Count / 5.0));
        // Every opponent is one more hand to beat, but most of those who have yet to pay will not.
        var rivals = call == 0 ? view.Opponents : view.Callers + 0.25 * (view.Opponents - view.Callers);
        return Math.Pow(HandStrength.Of(view, believed, random), Math.Sqrt(rivals)) - Caution;
    }

    /// <summary>Whether the pots that nobody contests are worth what the others cost.</summary>
    bool GainsByAllIn(BotView view, Random random)
    {
        var (chips, uncontested) = (view.Offer.Max, Math.Pow(1 - Paying, view.Opponents));
        var chance = HandStrength.Of(view, Paying, random) - Caution;
        return uncontested * view.Pot + (1 - uncontested) * (chance * (view.Pot + 2 * chips) - chips) > 0;
    }

    (ActionType, long) BeforeFlop(BotView view, Random random)
    {
        var (call, strength) = (view.Offer.Call, HandStrength.Of(view, 1, random));
        var isRaised = view.HighestBet > view.BigBlind;
        var price = isRaised ? view.Respect * Math.Min(0.16, 0.012 * (1 + view.Opponents) + 0.03 * Math.Log2(Math.Max(1, (double)call / view.BigBlind))) : 0;
        var isShort = view.Offer.Max < 10 * view.BigBlind;
        var wanted = 0.48 + 0.018 * view.Opponents - 0.04 * view.Position + price + Caution - (view.Mode.IsVellRules() ? 0.09 : 0);
        // A hand worth playing mostly opens with a raise; to raise again, or out of the big blind, it must be better.
        var (margin, urge) = isRaised || call == 0 ? (isShort ? 0.04 : 0.08, Aggression) : (0, Math.Sqrt(Aggression));
        if (strength > wanted + margin && random.NextDouble() < urge)
            return RaiseTo(view, isShort ? view.Offer.Max : view.HighestBet * (2.3 + random.NextDouble()));
        // After a bet far above the pot there is little left to play for, so its price alone counts.
        var isHuge = call > Math.Max(0.6 * view.Pot, 6 * view.BigBlind);
        return (call == 0 || strength > wanted || (isHuge && IsWorthIt(view, Chance(view, random))) ? ActionType.Call : ActionType.Fold, 0);
    }

    /// <summary>In round amounts, and all in rather than keep a remnant.</summary>
    static (ActionType, long) RaiseTo(BotView view, double amount)
    {
        var step = Math.Max(1, view.BigBlind / 2);
        return (ActionType.Raise, amount > view.Offer.Max * 0.7 ? view.Offer.Max : (long)(amount / step) * step);
    }
}
