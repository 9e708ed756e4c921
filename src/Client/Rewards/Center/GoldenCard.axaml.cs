namespace Vell.Client;

/// <summary>The lit ground of a page's main thing.</summary>
public sealed partial class GoldenCard : UserControl
{
    public GoldenCard()
    {
        InitializeComponent();
        IsHitTestVisible = false;
    }
}
