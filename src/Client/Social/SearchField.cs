namespace Vell.Client;

/// <summary>A line that narrows a list of players by name. It is empty each time it is shown.</summary>
public sealed class SearchField : TextBox
{
    public SearchField()
    {
        MaxLength = 40;
        VerticalAlignment = Avalonia.Layout.VerticalAlignment.Center;
        InnerRightContent = new Icon { Of = "magnifying-glass", Width = 28, Height = 28, Margin = new(8, 0, 0, 0), Opacity = 0.5 };
        this.WhenShown(() =>
        {
            Text = "";
            PlaceholderText = Localization.Text("Friends/Search");
        });
    }

    public bool IsSearching => !string.IsNullOrEmpty(Text);

    protected override Type StyleKeyOverride => typeof(TextBox);

    public bool Finds(string? name) => !IsSearching || name is not null
        && Use.PlainI(name).Contains(Use.PlainI(Text!), StringComparison.CurrentCultureIgnoreCase);
}
