namespace Vell.Client;

/// <summary>What a lesson yields: words that wait for the player, or a number of seconds in which the table plays.</summary>
public sealed record TutorialStep(string? TextKey)
{
    public double Seconds { get; init; }

    /// <summary>What stays lit while the rest is dimmed.</summary>
    public Control? Subject { get; init; }

    /// <summary>What is lit can be tried out; else a press on it leads on.</summary>
    public bool IsLive { get; init; }

    /// <summary>The betting key that leads on, in place of the box's own.</summary>
    public PlayerActionType? Move { get; init; }

    /// <summary>The raise slider shows; unless a move is asked for, letting go of it leads on.</summary>
    public bool ShowsSlider { get; init; }

    /// <summary>Cards that the box shows, with blanks between.</summary>
    public string Cards { get; init; } = "";

    public string NextKey { get; init; } = "Tutorial/Next";

    /// <summary>None where there is nothing left to skip.</summary>
    public string? QuitKey { get; init; } = "Tutorial/Skip";

    /// <summary>Follows when the player quits here, in place of what follows elsewhere.</summary>
    public Action? Declined { get; init; }

    public static implicit operator TutorialStep(double seconds) => new(TextKey: null) { Seconds = seconds };
}
