namespace Vell.Client;

/// <summary>The key of a <see cref="VideoDouble"/>, which is there only while the offer is.</summary>
public sealed class DoubleKey : VideoKey
{
    PlayerRequestType _kind;

    public DoubleKey()
    {
        Classes.AddRange(["big", "go"]);
        IsVisible = false;
        ToolTip.SetPlacement(this, PlacementMode.Bottom); // the key often comes under a resting pointer, and what was won has to be read
        ToolTip.SetVerticalOffset(this, 0);
        Bonuses.WhenRenewed(this, () => Offer(_kind));
        Watched += video => VideoDouble.Claim(this, _kind, video, won =>
        {
            IsVisible = false;
            if (!this.IsGone) Doubled?.Invoke(won);
        });
    }

    public event Action<Reward>? Doubled;

    public void Offer(PlayerRequestType kind)
    {
        _kind = kind;
        var chips = VideoDouble.Offered(kind);
        Label = Markup.Isolated("+" + chips.ToShortDollars());
        IsVisible = chips > 0;
        ToolTip.SetTip(this, Localization.Text("Rewards/DoubleTip"));
    }
}
