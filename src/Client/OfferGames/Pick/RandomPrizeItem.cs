namespace Vell.Client;

/// <summary>One prize of a box or a cup: bright when it was won, grey when it was missed.</summary>
public sealed class RandomPrizeItem : Anchored
{
    readonly RichText _valueText = new() { Classes = { "number", "centred" }, FontSize = 36, MinFontSize = 20, Width = 230 };

    RandomPrizeItem(SideProductType type, object? model, Benefit benefit, bool isWin, bool hasGlow)
    {
        Width = Height = 230;
        IsHitTestVisible = false;
        prizeType = type;
        Opacity = isWin ? 1 : 0.45;
        if (isWin && hasGlow) this.Add(new Rays { Width = 260, Height = 260 }, new(0, 20));
        this.Add<Control>(type == SideProductType.Chip
            ? new ChipStack { Amount = 137_600, Width = 150, Height = 140 }
            : new SpriteView { Sprite = benefit.Sprite, Width = 136, Height = 136 }, new(0, 26));
        this.Add(_valueText, new(0, -78));
        if (type is SideProductType.Chip or SideProductType.Gold or SideProductType.Event) value = Use.Cast<long>(model);
        _valueText.Text = type switch
        {
            SideProductType.Chip => value.ToDollars(),
            SideProductType.Factor => "×" + benefit.Amount,
            SideProductType.Boost => Use.ToReadableTimeSingle(Use.Cast<Booster>(model)!.Second, isShort: false),
            _ => benefit.Summary,
        };
    }

    public SideProductType prizeType { get; }

    /// <summary>The amount of a prize that a factor multiplies; 0 for the others.</summary>
    public long value { get; }

    /// <summary>None for a kind that has no picture.</summary>
    /// <param name="eventId">Whose points can be won.</param>
    public static RandomPrizeItem? Of(SideProductType type, object? model, string? eventId, bool isWin = true, bool hasGlow = true) =>
        Benefit.Of(type, model, eventId) is { } benefit ? new(type, model, benefit, isWin, hasGlow) : null;

    public void Multiply(int factor, double seconds) =>
        _valueText.Count(value, value * factor, seconds, amount => prizeType == SideProductType.Chip ? amount.ToDollars() : amount.ToGrouped())
            .OnComplete(() => Use.BumpAnim(_valueText, 1.4, 1, 0.4));
}
