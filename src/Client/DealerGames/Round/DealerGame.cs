namespace Vell.Client;

/// <summary>The points in which the rounds of the dealer games differ.</summary>
/// <param name="Spots">By bet index.</param>
public sealed record DealerGame(params BetSpot[] Spots)
{
    /// <summary>Its list of bet spots.</summary>
    public PositionType Places { get; init; }

    /// <summary>The rings of the seat in front, and those of the others, as far as their points leave room.</summary>
    public (double Front, double Side) RingScale { get; init; } = (0.82, 0.6);

    /// <summary>Step 0 is the opening window; the decisions follow.</summary>
    public int LastStep { get; init; } = 1;

    /// <summary>The length of the array that "Bet" sends.</summary>
    public int BetEntries { get; init; } = 3;

    /// <summary>Its length after a press on a spot, where that differs.</summary>
    public int? PressEntries { get; init; }

    /// <summary>Whether "again" and "double" name the matched bets too, or leave them to the server.</summary>
    public bool RepeatsMatched { get; init; } = true;

    public int ChoiceSpot { get; init; } = 2;

    /// <summary>What a fold gives up, and after how many tenths of a second.</summary>
    public (int Spot, int Delay)[] ChoiceFolds { get; init; } = [(0, 0), (1, 0)];

    /// <summary>The step at which no bet is a fold. At the others it is a check.</summary>
    public int FoldStep { get; init; } = 1;

    /// <summary>The antes that must be left on the seat for auto-ante to bet.</summary>
    public int AutoAnteReserve { get; init; } = 2;

    /// <summary>The entry of a result that holds the seat's total.</summary>
    public int TotalEntry { get; init; } = 4;

    /// <summary>A seat wins by the entries that are settled, whatever the others hold.</summary>
    public bool WinsBySpots { get; init; }

    /// <summary>Seconds for which a paid bet rests on its spot.</summary>
    public double CollectAfter { get; init; } = 3;

    /// <summary>Seconds from a seat's last payout to its showing as a winner.</summary>
    public double WinnerAfter { get; init; } = 3.5;

    /// <summary>A player who joins while a window is open may still use it.</summary>
    public bool ResumesWindow { get; init; } = true;

    public LogSetType BetLog { get; init; } = LogSetType.TrioBet;
    public LogSetType WinnersLog { get; init; } = LogSetType.TrioWinners;

    /// <summary>The slot of the hand history that a decision's bet counts under.</summary>
    public LogT ChoiceLog { get; init; } = LogT.Bet_4;

    /// <summary>Of the opening window: where no cards lie yet.</summary>
    public Point CountdownPlace { get; init; } = new(0, 228);

    /// <summary>Neither a bet nor the last seconds of a window are heard.</summary>
    public bool IsQuiet { get; init; }

    public bool HasAutoAnte { get; init; } = true;
    public bool HasPayTable { get; init; } = true;
    public bool HasMultiplierDial { get; init; }
}
