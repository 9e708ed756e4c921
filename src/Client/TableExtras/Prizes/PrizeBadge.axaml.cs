namespace Vell.Client;

/// <summary>The plate of what can be won beside the pot: the table's jackpot, or the king's.</summary>
public partial class PrizeBadge : View
{
    public PrizeBadge() => InitializeComponent();
}
