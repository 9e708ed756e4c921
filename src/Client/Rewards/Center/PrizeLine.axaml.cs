namespace Vell.Client;

/// <summary>One line of what a win consists of: a picture, what for, and how much.</summary>
public sealed partial class PrizeLine : UserControl
{
    public PrizeLine() => InitializeComponent();

    public string? Sprite { get => Symbol.Sprite; set => Symbol.Sprite = value; }

    /// <summary>The key of its words.</summary>
    public string? Caption { get => Words.TranslationName; set => Words.TranslationName = value; }

    public string Prefix { get => Figure.Prefix; set => Figure.Prefix = value; }
    public long Amount { get => Figure.Amount; set => Figure.Amount = value; }

    public void ShowRatio(double ratio) => Ratio.Text = ratio > 0 ? Use.ToPercentText(ratio) : "";

    /// <summary>There only for an amount above 0.</summary>
    public void ShowIfAny(long amount)
    {
        Amount = amount;
        IsVisible = amount > 0;
    }

    public Tween CountTo(long amount, double seconds) => Figure.CountTo(amount, seconds);
}
