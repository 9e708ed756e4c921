namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>Shows its content while one scheduled offer or event runs, and writes the time left into <see cref="timer"/>.</summary>
public sealed class TimeLeftListener : Decorator
{
    (string? Id, string? Schedule) _followed;

    public TimeLeftListener() => IsVisible = false;

    /// <summary>True follows an offer, false an event.</summary>
    public bool offerOrEvent { get; set; } = true;
    public string? offerKeyToListen { get; set; }
    [ResolveByName] public RichText? timer { get; set; }
    public bool disableOnEnd { get; set; }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        if (offerOrEvent)
        {
            _followed = (offerKeyToListen, Values.BonusState.Offers?.FirstOrDefault(offer => offer.OfferId == offerKeyToListen)?.ScheduleId);
            VellEventHandler.OnSpecialOfferTimeTick += Tick;
        }
        else
        {
            _followed = (offerKeyToListen, Values.BonusState.Events?.FirstOrDefault(scheduled => scheduled.Event?.Id == offerKeyToListen)?.ScheduleId);
            VellEventHandler.OnPokerEventTimeTick += Tick;
        }
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnDetachedFromVisualTree(e);
        VellEventHandler.OnSpecialOfferTimeTick -= Tick;
        VellEventHandler.OnPokerEventTimeTick -= Tick;
    }

    void Tick<TKind>(TKind kind, string time, string id, string schedule, bool ended)
    {
        if ((id, schedule) != _followed) return;
        timer?.Text = time;
        if (!ended || disableOnEnd) IsVisible = !ended;
    }
}
