using System.Globalization;

namespace Vell.Client;

/// <summary>A seat's stake on one bet spot, and what it paid to one.</summary>
public partial class LogSpot : UserControl
{
    public LogSpot() => InitializeComponent();

    /// <param name="ratio">-1 for a stake that was returned.</param>
    public void Show(string nameKey, long stake, long win, float ratio)
    {
        var isFree = stake == 0 && win > 0;
        (Title.Text, Bet.Text) = (Localization.Text(nameKey), isFree ? Localization.Text("BlackJack/Free") : stake.ToShortDollars());
        Win.IsVisible = stake > 0 || isFree;
        Opacity = Win.IsVisible ? 1 : 0.4;
        var (text, ink) = ratio switch
        {
            < 0 => ("0", "InkPeach"),
            > 0 => ("x" + ratio.ToString("0.##", CultureInfo.InvariantCulture), "InkGain"),
            _ => isFree ? (win.ToShortDollars(), "InkGain") : ("-", "InkLoss"),
        };
        (Win.Text, Win.Foreground) = (text, Palette.Brush(ink));
    }
}
