namespace Vell.Client;

/// <summary>A quiet word in the place of the betting keys, for a viewer who has nothing to decide.</summary>
public sealed class TableStatus : Border
{
    const double FadeSeconds = 0.3;

    readonly RichText _line = new() { Classes = { "title", "centred" }, FontSize = 26, MaxWidth = 720, MinFontSize = 18 };

    public TableStatus()
    {
        Classes.Add("pill");
        Height = 52;
        CornerRadius = new(26);
        Padding = new(28, 0);
        IsVisible = false;
        Child = _line;
    }

    protected override Type StyleKeyOverride => typeof(Border);

    /// <summary>None takes the line away.</summary>
    public string? Text
    {
        get;
        set
        {
            if (field == value) return;
            if (value is null) this.FadeOut(FadeSeconds);
            else if (field is null) this.FadeIn(FadeSeconds);
            _line.Text = (field = value) ?? _line.Text;
        }
    }
}
