/*
 * Shows a text beside a timer icon and ties its own visibility to that text: null hides the pill,
 * while an empty string leaves it in view.
 */
namespace Vell.Client;

/// <summary>A clock and the time that is left; hidden while it has none.</summary>
public sealed class TimeLeftPill : Border
{
    readonly RichText _time = new() { Classes = { "number", "centred" }, MinWidth = 112 };

    public TimeLeftPill()
    {
        Classes.Add("pill");
        Height = 52;
        CornerRadius = new(26);
        IsVisible = false;
        Child = new StackPanel
        {
            Classes = { "row" },
            Spacing = 10,
            HorizontalAlignment = Avalonia.Layout.HorizontalAlignment.Center,
            Children = { new Icon { Of = "timer", Width = 30, Height = 30 }, _time },
        };
    }

    public string? Time
    {
        get => _time.Text;
        set
        {
            _time.Text = value;
            IsVisible = value is not null;
        }
    }

    /// <summary>
    /// Lets the styles written for Border reach this type, which would otherwise be looked up under
    /// its own name.
    /// </summary>
    protected override Type StyleKeyOverride => typeof(Border);
}
