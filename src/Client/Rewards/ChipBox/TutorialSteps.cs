namespace Vell.Client;

/// <summary>One step of a <see cref="PageTutorial"/>.</summary>
/// <param name="StepId">The number of its text.</param>
/// <param name="StepObject">What it is about. The step is left out when that is not shown.</param>
public sealed record TutorialSteps(int StepId, Control StepObject, InformationPositions Position)
{
    /// <summary>A hand points at the object, which is a key, and pressing that passes the step.</summary>
    public bool IsHand { get; init; }

    /// <summary>For a player with a super box the steps end before this one.</summary>
    public bool IsBreakAction { get; init; }

    /// <summary>The object is hidden but for the time of this step.</summary>
    public bool IsOutPage { get; init; }

    /// <summary>False leaves a hand to speak for itself.</summary>
    public bool IsBoxActive { get; init; } = true;

    /// <summary>Runs when the step starts.</summary>
    public Action? PageEvent { get; init; }

    public bool StepEnd { get; set; }
}
