namespace Vell.Client;

/// <summary>The table's jackpot. A press on it shows what it pays.</summary>
public sealed class JackPotIcon : Button
{
    readonly PrizeBadge _badge = new();

    public JackPotIcon()
    {
        IsVisible = Focusable = false;
        Content = _badge;
        _badge.Caption.TranslationName = "Room/Jackpot";
        Classes.AddRange(["bare", "silent"]);
        Click += (_, _) => Viewers.JackpotPayoutTable.Show();
    }

    protected override Type StyleKeyOverride => typeof(Button);

    /// <summary>Trio and high card flush spell their jackpot out.</summary>
    public bool IsSpelledOut
    {
        get => _badge.Chips.Format is null;
        set
        {
            _badge.Chips.Format = value ? null : "#.## ";
            _badge.Chips.Prefix = value ? "$" : "";
            _badge.Chips.FontSize = value ? 23 : 28;
            _badge.Emblem.Width = value ? 38 : 56;
        }
    }

    /// <summary>At trio and high card flush, where every change flashes and a drop is spelled out.</summary>
    public void SetJackpot(long chips)
    {
        var amount = _badge.Chips;
        amount.CompleteTweens();
        if (chips < amount.Amount) JackpotDecrement(amount.Amount - chips);
        amount.CountTo(chips, 0.5);
        amount.ColorTo(Palette.Color("InkGold"), 0.3).From(Palette.Color(chips < 1 ? "InkLoss" : "InkGain"));
    }

    /// <summary>Without chips there is no icon.</summary>
    public void SetChip(long chips)
    {
        _badge.Chips.Amount = chips;
        IsVisible = chips > 0;
    }

    /// <summary>After each hand.</summary>
    public void Bounce()
    {
        _badge.KillTweens();
        if (IsVisible) _badge.ScaleTo(1, 1).From(0.85).Ease(Ease.OutBounce);
    }

    void JackpotDecrement(long chips)
    {
        var amount = new AmountText { Classes = { "centred", "loss" }, Amount = chips };
        var drop = ((Panel)Parent!).Add(new Border { Classes = { "pill" }, Width = 220, Opacity = 0, Child = amount }, new Point(0, -25));
        drop.Sequence().Append(drop.MoveYTo(-85, 0.3)).Join(drop.FadeTo(1, 0.3))
            .Insert(1, drop.MoveYTo(-100, 0.3)).Join(drop.FadeTo(0, 0.3)).Call(drop.Destroy);
    }
}
