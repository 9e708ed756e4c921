namespace Vell.Client;

/// <summary>One amount of a <see cref="TopShower"/>.</summary>
public sealed partial class ShowerItem : StackPanel
{
    public ShowerItem() => InitializeComponent();

    public string? Sign { get => Plus.Text; set => Plus.IsVisible = (Plus.Text = value) != ""; }
    public string? Picture { get => Icon.Of; set => Icon.Of = value; }
    public string? Caption { get => Label.TranslationName; set => Label.TranslationName = value; }

    /// <summary>The total: larger, and in full also at rest.</summary>
    public bool IsMain
    {
        get;
        set
        {
            field = value;
            if (value) (ValueText.FontSize, ValueText.MinWidth) = (32, 190);
        }
    }

    /// <summary>At rest; a dash while the amount is yet to be counted.</summary>
    public void Show(long? amount)
    {
        this.Scale = 1;
        ValueText.Text = amount is not { } chips ? "-" : IsMain ? chips.ToDollars() : chips.ToShortDollars();
    }

    /// <summary>A step of its count.</summary>
    public void Write(long amount) => ValueText.Text = amount.ToDollars();
}
