namespace Vell.Client;

/// <summary>Lets the viewer show cards that nobody saw: once a hand, for five seconds after it is decided.</summary>
public sealed class ShowCardsOffer : Button
{
    const double OfferSeconds = 5, SlideSeconds = 0.3, Rest = -468, Away = -620;

    Job? _expiry;

    public ShowCardsOffer()
    {
        Classes.Add("big");
        Width = 380;
        IsVisible = false;
        this.Y = Away;
        Content = new LocalizedText { TranslationName = "Room/ShowCards" };
    }

    /// <summary>The viewer folded, or won without a showdown.</summary>
    public bool IsShowCard { get; set; }

    /// <summary>The viewer was dealt in, and has not been asked yet.</summary>
    public bool IsShowCardActive { get; set; }

    protected override Type StyleKeyOverride => typeof(Button);

    public void Offer()
    {
        if (!IsShowCard || !IsShowCardActive) return;
        (IsShowCardActive, IsVisible, IsHitTestVisible) = (false, true, true);
        this.KillTweens();
        this.MoveYTo(Rest, SlideSeconds).Ease(Ease.OutBack);
        _expiry = this.After(OfferSeconds, Withdraw);
    }

    public void Withdraw()
    {
        (IsShowCard, IsShowCardActive, IsHitTestVisible) = (false, false, false);
        _expiry?.Cancel();
        this.KillTweens();
        if (IsVisible) this.MoveYTo(Away, SlideSeconds).OnComplete(() => IsVisible = false);
    }

    protected override void OnClick()
    {
        if (!IsHitTestVisible) return; // the keyboard reaches it while it slides away
        base.OnClick();
        Withdraw();
        Connection.ShowCards();
    }
}
