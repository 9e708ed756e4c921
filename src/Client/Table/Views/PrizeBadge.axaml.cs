namespace Vell.Client;

/// <summary>What can be won beside the pot: the table's jackpot, or the king's.</summary>
public partial class PrizeBadge : View
{
    public PrizeBadge() => InitializeComponent();

    public void Show(string emblem, string caption, long chips, string note = "")
    {
        (Emblem.Of, Caption.Text, Note.Text, Note.IsVisible) = (emblem, caption, note, note != "");
        if (IsVisible) CountTo(chips);
        else (Chips.Amount, IsVisible) = (chips, true);
    }

    public void CountTo(long chips)
    {
        if (chips != Chips.Amount) Chips.CountTo(chips, 1);
    }
}
