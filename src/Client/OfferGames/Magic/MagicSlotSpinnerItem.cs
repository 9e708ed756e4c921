namespace Vell.Client;

/// <summary>One reward on a reel of the magic slot.</summary>
public sealed class MagicSlotSpinnerItem : Anchored
{
    readonly SpriteView _image = new() { Width = 84, Height = 84 };

    public MagicSlotSpinnerItem()
    {
        this.Add(_image, new(0, 22));
        this.Add(valueText, new(0, -42));
    }

    public RichText valueText { get; } = new() { Classes = { "number", "centred" }, FontSize = 34, MinFontSize = 18, Width = 170 };

    /// <summary>As reels, the list of winnings and the pay table show it.</summary>
    public static Benefit? LookOf(SideProductType kind, object? model) => kind switch
    {
        SideProductType.Multiplier => new("🌟", $"X{Use.Cast<double>(model)}", $"X{Use.Cast<double>(model)}"),
        SideProductType.Boost when Use.Cast<Booster>(model) is { } booster => Benefit.Boost(booster) with { Amount = Benefit.TimeOf(booster) },
        _ => Benefit.Of(kind, model),
    };

    public void Set(SideProductResponse prize)
    {
        var look = LookOf(prize.Type, prize.Model);
        _image.Sprite = look?.Sprite;
        valueText.Text = look?.Summary;
    }
}
