namespace Vell.Client;

/// <summary>The points in which the tables of baccarat and dragon tiger differ.</summary>
/// <param name="Emblems">By side: the picture over its field, in a game that has any.</param>
public sealed record DuelGame(Duel Duel, DealerGame Round, string[] Emblems)
{
    const double Top = 80;

    /// <summary>Of a side's first, second and third card.</summary>
    public double[] CardX { get; init; } = [0];

    public bool ShowsTotals { get; init; }

    public static DuelGame Baccarat()
    {
        var duel = new BaccaratDuel();
        var round = RoundOf(duel, ("Player", -279, 320, 236, "ActionCall"), ("Banker", 279, 320, 236, "ActionAllIn"),
            ("PlayerPair", -549, 192, 176, "ActionCall"), ("BankerPair", 549, 192, 176, "ActionAllIn"), ("Tie", 0, 210, 236, "ActionWin"));
        return new(duel, round with { TotalEntry = 5 }, []) { CardX = [-60, 0, 60], ShowsTotals = true };
    }

    public static DuelGame DragonTiger()
    {
        var duel = new DragonTigerDuel();
        var round = RoundOf(duel, ("Dragon", -406, 342, 226, "ActionAllIn"), ("Tiger", 406, 342, 226, "ActionRaise"),
            ("Tie", -114, 214, 226, "ActionWin"), ("SuitedTie", 114, 214, 226, "ActionBlind"));
        return new(duel, round with { PressEntries = 5, ResumesWindow = false, HasPayTable = false }, ["🐲", "🐯"]);
    }

    static DealerGame RoundOf(Duel duel, params (string Name, double X, double Width, double Height, string Tint)[] fields) => new(
        [.. fields.Select((field, spot) => new BetSpot($"History/Name/{field.Name}", spot < duel.Hands.Length ? SpotKind.Main : SpotKind.Side)
        {
            Field = new(new(field.X, Top - field.Height / 2), new(field.Width, field.Height), field.Tint, FormattableString.Invariant($"{duel.Odds[spot]}:1")),
        })])
    {
        LastStep = 0,
        BetEntries = fields.Length,
        AutoAnteReserve = 0,
        WinnerAfter = 2.9,
        CountdownPlace = new(0, DuelCards.RowY),
    };
}
