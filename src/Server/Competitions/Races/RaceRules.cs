namespace Vell.Server;

/// <summary>How the race for one jackpot is run.</summary>
/// <param name="Prizes">By place.</param>
/// <param name="Overtime">The seconds that it goes on after the target is reached.</param>
/// <param name="Pace">The seconds between two games of the townsfolk.</param>
/// <param name="RivalGame">One such game: how far it brings the race, and its score if it has one.</param>
sealed record RaceRules(
    JackpotType Type, int Level, PlayerRequestType Letter, long Target, long[] Prizes, long Overtime, int Pace,
    Func<(long Steps, RaceScore? Score)> RivalGame)
{
    /// <summary>A sit-and-go's ring points are worth this part in the race, whose jackpot grows by a buy-in with each of its points.</summary>
    public const int RingPointsPerPoint = 20;

    const int Minute = 60, GamesToAScore = 100;

    public string Id => $"{Type}/{Level}";

    /// <summary>Points are gathered; in the other races a player's best game counts.</summary>
    public bool AddsScores => Type == JackpotType.SitNGo;

    public static RaceRules SitNGo(SitNGoConfig config, int ring, long buyIn) => new(
        JackpotType.SitNGo, ring, PlayerRequestType.JackPotSitInGo, config.Target, [.. config.Ratio.Select((_, place) => config.Jackpot(buyIn, place))],
        Overtime: 0, Pace: (25 + 2 * ring) * Minute, () =>
        {
            var points = SitAndGo.RingPoints[Random.Shared.Next(SitAndGo.RingPoints.Length)] / RingPointsPerPoint;
            return (points, new(points));
        });

    public static RaceRules VideoPoker(VideoPokerConfig config, int packet) => new(
        JackpotType.VideoPoker, packet, PlayerRequestType.JackPotVideoPoker, config.JackpotTarget[packet], [config.Jackpot[packet]],
        config.NextTime[packet], Pace: (30 + 7 * packet) * Minute,
        () => (config.Deals[packet], Random.Shared.Next(GamesToAScore) == 0 ? RaceScore.OfHand(StraightFlush()) : null));

    public static RaceRules Hilo(HiloConfig config, int packet) => new(
        JackpotType.Hilo, packet, PlayerRequestType.JackPotHilo, config.JackpotTarget[packet], [config.Jackpot[packet]], config.NextTime[packet],
        Pace: (10 + 3 * packet) * Minute, () =>
        {
            var guesses = Math.Min(Random.Shared.Next(1, HiloRules.Levels + 1), Random.Shared.Next(1, HiloRules.Levels + 1));
            return (guesses, Random.Shared.Next(GamesToAScore) == 0 ? RaceScore.OfRisk((int)config.MinRiskPoint + Random.Shared.Next(400)) : null);
        });

    static HandResponse StraightFlush()
    {
        var (lowest, suit) = (Random.Shared.Next(1, 10), $"{"shcd"[Random.Shared.Next(4)]}");
        return HandEvaluate.Evaluate(Enumerable.Range(lowest, 5).Select(rank => new Card(rank, suit)));
    }
}
