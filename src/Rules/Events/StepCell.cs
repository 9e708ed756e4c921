namespace Vell.Rules;

/// <summary>A cell of the step event's board.</summary>
/// <param name="Value">Its prize, as in a pay table; for a cell that moves the marker, the cell where that ends.</param>
public sealed record StepCell(EventRewardType Type, long Value = 0)
{
    /// <summary>Sends the marker all the way back.</summary>
    public bool IsBlackHole => Type == EventRewardType.Backward && Value == 0;

    public bool IsBackward => Type == EventRewardType.Backward && Value > 0;
    public bool IsForward => Type == EventRewardType.Forward;
    public bool IsSuperSpin => Type == EventRewardType.SuperSpin;
    public bool IsFreeRose => Type == EventRewardType.EventItem;
}
