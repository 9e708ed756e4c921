namespace Vell.Client;

/// <summary>Counts at the table the points of the running event.</summary>
public sealed class EventCounter
{
    public void SetParent(Sit sit) { }

    public void Hide() { }

    public void UpdatePoint(EventPointEarned earned)
    {
        var progress = Values.BonusState.Events.Find(running => running.UserEvent?.EventId == earned.EventId)?.UserEvent;
        if (earned.Rewarded > 0) progress?.Point += (int)earned.Rewarded;
    }
}
