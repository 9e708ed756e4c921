namespace Vell.Client;

/// <summary>The points in which the tables of baccarat and dragon tiger differ.</summary>
/// <param name="Emblems">By side: the picture over its field, in a game that has any.</param>
public sealed record DuelGame(Duel Duel, DealerGame Round, string[] Emblems)
{
    /// <summary>The room that the fields leave for the rules and the outcome.</summary>
    public (double Y, double Width) Line { get; init; } = (108, 930);

    /// <summary>Of a side's first, second and third card.</summary>
    public double[] CardX { get; init; } = [0];

    public bool ShowsTotals { get; init; }

    public static DuelGame Baccarat()
    {
        var duel = new BaccaratDuel();
        var round = RoundOf(duel, ("Player", new(-295, -30), new(350, 220), "ActionCall"), ("Banker", new(295, -30), new(350, 220), "ActionAllIn"),
            ("PlayerPair", new(-584, 72), new(208, 172), "ActionCall"), ("BankerPair", new(584, 72), new(208, 172), "ActionAllIn"),
            ("Tie", new(0, -30), new(220, 220), "ActionWin"));
        return new(duel, round with { Places = PositionType.Baccarat, TotalEntry = 5 }, []) { CardX = [-60, 0, 60], ShowsTotals = true };
    }

    public static DuelGame DragonTiger()
    {
        var duel = new DragonTigerDuel();
        var round = RoundOf(duel, ("Dragon", new(-430, 54), new(340, 226), "ActionAllIn"), ("Tiger", new(430, 54), new(340, 226), "ActionRaise"),
            ("Tie", new(0, -34), new(496, 94), "ActionWin"), ("SuitedTie", new(0, -135), new(496, 94), "ActionBlind"));
        round = round with { Places = PositionType.DragonTiger, PressEntries = 5, ResumesWindow = false, HasPayTable = false };
        return new(duel, round, ["🐲", "🐯"]) { Line = (62, 490) };
    }

    static DealerGame RoundOf(Duel duel, params (string Name, Point Middle, Size Size, string Tint)[] fields) => new(
        [.. fields.Select((field, spot) => new BetSpot($"History/Name/{field.Name}", spot < duel.Hands.Length ? SpotKind.Main : SpotKind.Side)
        {
            Field = new(field.Middle, field.Size, field.Tint, FormattableString.Invariant($"{duel.Odds[spot]}:1")),
        })])
    {
        BetEntries = fields.Length,
        AutoAnteReserve = 0,
        WinnerAfter = 2.9,
        CountdownPlace = new(0, DuelCards.RowY),
    };
}
