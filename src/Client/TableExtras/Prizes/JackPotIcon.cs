namespace Vell.Client;

/// <summary>The table's jackpot. A press on it shows what it pays.</summary>
public sealed class JackPotIcon : Button
{
    readonly PrizeBadge _badge = new();

    public JackPotIcon()
    {
        (IsVisible, Focusable, Content, _badge.Caption.TranslationName) = (false, false, _badge, "Room/Jackpot");
        Classes.AddRange(["bare", "silent"]);
        Click += (_, _) => Viewers.JackpotPayoutTable.Show();
    }

    protected override Type StyleKeyOverride => typeof(Button);

    /// <summary>Without chips there is no icon.</summary>
    public void SetChip(long chips)
    {
        if (!IsVisible) _badge.Chips.Amount = chips;
        else if (chips != _badge.Chips.Amount || _badge.Chips.IsTweening) _badge.Chips.CountTo(chips, 1);
        IsVisible = chips > 0;
    }
}
