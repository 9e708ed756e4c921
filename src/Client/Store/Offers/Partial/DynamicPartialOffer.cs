namespace Vell.Client;

/// <summary>A ready-made screen that <see cref="DynamicOffer"/> places in the middle of its canvas and fills from the server's reply.</summary>
public abstract class DynamicPartialOffer : View
{
    /// <summary>Whether the offer screen's balances are hidden meanwhile.</summary>
    public bool hideDSOChip { get; protected init; } = true;

    /// <inheritdoc cref="hideDSOChip"/>
    public bool hideDSOGold { get; protected init; } = true;

    /// <summary>When it has been placed, and again whenever the offer has been read anew.</summary>
    public abstract void Initialize(DynamicOfferResponse response, OfferScheduleResult offerScheduleResult, bool purchaseSuccess);

    /// <param name="time">None once the offer is no longer on sale.</param>
    public virtual void OnSpecialOfferTimeTick(string? time) => (Content as OfferStage)?.timer.Time = time;

    /// <summary>A step was refused or failed.</summary>
    protected void Denied()
    {
        Toast.Tell("📡", "Request/Failed");
        ReadAgain();
    }

    /// <summary>The server may have played the step all the same. If it can't be asked, the page goes on as it was.</summary>
    protected void ReadAgain()
    {
        if (!this.IsGone) DynamicOffer.Instance?.Refresh(goOn: FreeKeys);
    }

    /// <summary>Lets the next step be taken.</summary>
    protected virtual void FreeKeys() { }
}
