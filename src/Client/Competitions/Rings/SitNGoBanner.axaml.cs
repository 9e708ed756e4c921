/*
 * Builds a jewel and a name for each ring once, and lets them spring up one after another whenever
 * Show opens the popup.
 */
namespace Vell.Client;

/// <summary>Advertises the five rings of the sit-and-go tables.</summary>
public sealed partial class SitNGoBanner : PopupView
{
    public SitNGoBanner()
    {
        InitializeComponent();
        OkButton.Click += (_, _) => Close();
        foreach (var ring in Enumerable.Range(0, RingChoice.Rings))
        {
            var jewel = new SpriteView { Width = 176, Height = 176 };
            Use.ToRing(jewel, ring);
            Images.Add(new StackPanel { Children = { jewel, new TextBlock { Classes = { "title", "centred" }, Text = Use.ToRingName(ring) } } });
        }
    }

    public void Show()
    {
        Open();
        foreach (var (index, image) in Images.Children.Index())
        {
            // A tween left from an earlier showing would work against the new start at zero.
            image.KillTweens();
            image.Scale = 0;
            // Ring 0 starts after 0.2 seconds and ring 4 after 1.0.
            image.ScaleTo(1, 0.3).Ease(Ease.OutBounce).Delay(0.2 + 0.2 * index);
        }
    }
}
