namespace Vell.Server;

/// <summary>A player's tasks.</summary>
sealed class ChallengeBook
{
    /// <summary>The day for which they were dealt.</summary>
    public int Day { get; set; }

    /// <summary>Each in the form of <see cref="Challenge.ToArry"/>.</summary>
    public List<long[]> Tasks { get; set; } = [];
}
