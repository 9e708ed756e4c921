using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The list of telephone codes. No way to sign in needs one so far, so choosing a row does nothing.</summary>
public sealed class DialCodeVAV : RecycledList
{
    public DialCodeVAV()
    {
        Spacing = 8;
        Row<DialModel, DialRow>((row, dial) => row.Show(dial));
        Show(DialModel.All);
    }

    sealed class DialRow : Border
    {
        readonly Flag _flag = new() { Width = 42, Height = 30, Margin = new(0, 0, 16, 0) };
        readonly TextBlock _code = new() { Classes = { "number" }, [DockPanel.DockProperty] = Dock.Right };
        readonly TextBlock _country = new() { Classes = { "name" }, VerticalAlignment = VerticalAlignment.Center };

        public DialRow() => (Padding, Child) = (new(24, 8), new DockPanel { Children = { _flag, _code, _country } });

        public void Show(DialModel dial) => (_flag.Of, _code.Text, _country.Text) = (dial.FlagCode, dial.Code, Use.ToCountryName(dial.FlagCode));
    }
}
