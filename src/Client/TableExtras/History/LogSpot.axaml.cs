using System.Globalization;

namespace Vell.Client;

/// <summary>A seat's stake on one bet spot, and what it paid to one.</summary>
public partial class LogSpot : UserControl
{
    public LogSpot() => InitializeComponent();

    /// <param name="ratio">-1 for a stake that was returned.</param>
    public void Show(string name, long stake, float ratio)
    {
        (Title.Text, Bet.Text) = (Localization.Text($"History/Name/{name}"), stake.ToShortDollars());
        (Opacity, Win.IsVisible) = (stake > 0 ? 1 : 0.4, stake > 0);
        var (text, ink) = ratio switch
        {
            < 0 => ("0", "InkPeach"),
            > 0 => ("x" + ratio.ToString("0.##", CultureInfo.InvariantCulture), "InkGain"),
            _ => ("-", "InkLoss"),
        };
        (Win.Text, Win.Foreground) = (text, Palette.Brush(ink));
    }
}
