namespace Vell.Client;

/// <summary>A box of the pop event: closed, open with its prize, or grey with what was missed.</summary>
public sealed partial class PopEventItem : Button
{
    const string Closed = "🎁";
    const double PrizeScale = 0.8;

    public PopEventItem()
    {
        InitializeComponent();
        Picture.Sprite = Closed;
        Picture.Scale = 0;
        Picture.ScaleTo(1, 1).Delay(0.05 + 0.75 * Random.Shared.NextDouble()).Ease(Ease.OutElastic);
    }

    public bool IsOpen => ValueInfo.IsVisible;

    protected override Type StyleKeyOverride => typeof(Button);

    /// <param name="factor">The prize is shown as it was before it was multiplied by this.</param>
    public void SetItem(EventPopItem item, int factor, bool isOpen)
    {
        Picture.KillTweens();
        Picture.Scale = PrizeScale;
        Picture.Sprite = EventPrizes.Sprite(item.Type, EventTheme.Of(PokerEventType.Pop), item.Amount());
        Picture.Grey = isOpen ? 0 : 1;
        Opacity = isOpen ? 1 : 0.6;
        ValueInfo.IsVisible = true;
        SetValue(item, item.Amount() / Math.Max(1, factor), animate: isOpen);
    }

    public void SetValue(EventPopItem item, long value, bool animate)
    {
        DefaultValue.Text = EventPrizes.Amount(item.Type, value);
        if (animate) Use.BumpAnim(Picture, 1.3 * PrizeScale, PrizeScale, 0.4);
    }

    public Tween Vanish()
    {
        ValueInfo.IsVisible = false;
        return this.ScaleTo(0, 1).Ease(Ease.InBack);
    }
}
