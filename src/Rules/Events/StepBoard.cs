using static Vell.Rules.EventRewardType;

namespace Vell.Rules;

/// <summary>The board of the step event, which the server plays on and the client shows.</summary>
public static class StepBoard
{
    const long M = 1_000_000, Minute = 60;

    /// <summary>What a finished round pays, before the shares of VIP level and league.</summary>
    public const long RoundChips = 100 * M;

    /// <summary>Cell 0 is the start and holds nothing.</summary>
    public static IReadOnlyList<StepCell> Cells { get; } =
    [
        new(Chip1), new(Chip1, M / 2), new(Chip1, 1 * M), new(EventItem, 5), new(Chip1, 1 * M),
        new(Forward, 9), new(XpBooster, 15 * Minute), new(Factor, 3), new(Chip1, 2 * M), new(Chip2, 3 * M),
        new(SuperSpin), new(Chip2, 3 * M), new(Backward, 8), new(EventRewardType.Album, 3), new(Chip2, 4 * M),
        new(EventItem, 20), new(Backward, 0), new(Chip2, 5 * M), new(Forward, 21), new(Factor, 5),
        new(LeagueBooster, 30 * Minute), new(Chip3, 7 * M), new(SuperSpin), new(Chip3, 8 * M), new(Backward, 20),
        new(Gold, 1), new(EventItem, 30), new(EventRewardType.Album, 5), new(Chip3, 10 * M), new(Chip3, 12 * M),
    ];

    public static int Last => Cells.Count - 1;
}
