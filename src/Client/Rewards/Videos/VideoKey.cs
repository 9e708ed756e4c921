using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A key that shows a rewarded video: <c>&lt;VideoKey Classes="go" Placement="DailyBonus" /&gt;</c>. A ring turns in it until one is there.</summary>
public class VideoKey : Button
{
    public static readonly StyledProperty<string?> LabelProperty = AvaloniaProperty.Register<VideoKey, string?>(nameof(Label));

    readonly Picture _picture = new() { Of = "🎬", Width = 44, Height = 44 };
    readonly LoadingRing _loader = new() { Width = 44, Height = 44, IsVisible = false };

    public VideoKey()
    {
        var label = new RichText { [!TextBlock.TextProperty] = this[!LabelProperty], VerticalAlignment = VerticalAlignment.Center };
        Content = new StackPanel { Classes = { "row" }, Children = { _picture, _loader, label } };
        this.WhenShown(() => Offer.Register());
    }

    /// <summary>The video ran to its end: time to claim its reward.</summary>
    public event Action<AdInfo>? Watched;

    public string Placement { get; set; } = "DailyBonus";

    /// <summary>Markup.</summary>
    public string? Label { get => GetValue(LabelProperty); set => SetValue(LabelProperty, value); }

    protected override Type StyleKeyOverride => typeof(Button);

    VideoOffer Offer => field ??= NewOffer();

    protected override void OnClick()
    {
        base.OnClick();
        Offer.WatchVideo();
    }

    VideoOffer NewOffer()
    {
        var offer = new VideoOffer(Placement, this, info => Watched?.Invoke(info));
        offer.Changed += () =>
        {
            _picture.IsVisible = offer.IsReady;
            _loader.IsVisible = !offer.IsReady;
        };
        return offer;
    }
}
