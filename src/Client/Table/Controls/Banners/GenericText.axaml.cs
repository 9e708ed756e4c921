namespace Vell.Client;

/// <summary>A line that drops in over the table and leaves by itself.</summary>
public sealed partial class GenericText : TopBanner
{
    const double StaySeconds = 7;

    public GenericText() => InitializeComponent();

    /// <summary>A text that replaces another has only what is left of that one's time.</summary>
    public void Show(string text)
    {
        Text.Text = text;
        SlideIn();
        if (!IsDueToLeave) LeaveAfter(StaySeconds);
    }

    public void Hide() => SlideOut();
}
