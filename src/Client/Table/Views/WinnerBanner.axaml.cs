namespace Vell.Client;

/// <summary>The band under the board that tells who won what.</summary>
public partial class WinnerBanner : View
{
    public WinnerBanner() => InitializeComponent();

    /// <param name="isOwn">The viewer's win is told larger.</param>
    public void Show(string headline, string detail, bool isOwn)
    {
        (Headline.Text, Detail.Text, Detail.IsVisible) = (headline, detail, detail != "");
        (Width, Headline.FontSize, Headline.Height) = !isOwn ? (660, 46, 102) : detail == "" ? (880, 72, 144) : (880, 60, 120);
        this.KillTweens();
        (IsVisible, this.Scale) = (true, 0);
        this.ScaleTo(1, 0.5).Ease(Ease.OutBounce);
    }

    public void Hide()
    {
        this.KillTweens();
        if (IsVisible) this.ScaleTo(0, 0.3).OnComplete(() => IsVisible = false);
    }
}
