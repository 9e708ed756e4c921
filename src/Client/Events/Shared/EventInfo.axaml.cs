using Avalonia.Controls.Shapes;

namespace Vell.Client;

/// <summary>Rules on pages to swipe through, with a dot for each.</summary>
public sealed partial class EventInfo : PopupView
{
    /// <summary>Pages that the player has yet to come near.</summary>
    readonly Queue<Action> _toCome = [];

    public EventInfo()
    {
        InitializeComponent();
        Pages.IndexChanged += SelectPage;
        PreviousKey.Click += (_, _) => Pages.Previous();
        NextKey.Click += (_, _) =>
        {
            if (IsLast(Pages.Index)) Close();
            else Pages.Next();
        };
    }

    /// <summary>One large sprite with two small ones in front of it.</summary>
    public static Control Group(string large, string left, string right)
    {
        var group = new Anchored { Children = { new Rays { Width = 420, Height = 420 } } };
        group.Add(new SpriteView { Sprite = large, Width = 240, Height = 240 }, new Point(0, 16));
        group.Add(new SpriteView { Sprite = left, Width = 128, Height = 128 }, new Point(-160, -70));
        group.Add(new SpriteView { Sprite = right, Width = 128, Height = 128 }, new Point(160, -70));
        return group;
    }

    /// <param name="key">The first half of the keys of its title and its text.</param>
    public void AddPage(string key, Func<Control> art)
    {
        var page = Pages.Add(new StackPanel { Spacing = 12, Margin = new(40, 16, 40, 0) });
        _toCome.Enqueue(() =>
        {
            page.Add(new Panel { Height = 320, Children = { art() } });
            page.Add(new LocalizedText { Classes = { "title", "centred" }, FontSize = 42, TranslationName = key + "/Title" });
            page.Add(new LocalizedText { Classes = { "body", "lead" }, TranslationName = key + "/Text" });
        });
        Dots.Add(new Ellipse { Width = 18, Height = 18, Fill = Palette.Brush("Ink") });
        SelectPage(Pages.Index);
    }

    public void SelectPage(int index)
    {
        // The next page is there before it is turned to.
        while (_toCome.Count > 0 && Pages.Children.Count - _toCome.Count <= index + 1) _toCome.Dequeue()();
        foreach (var (page, dot) in Dots.Children.Index())
        {
            dot.Opacity = page == index ? 1 : 0.25;
            dot.Scale = page == index ? 1 : 0.8;
        }
        PreviousKey.IsEnabled = index > 0;
        NextIcon.Of = IsLast(index) ? "check-bold" : "caret-right-bold";
    }

    protected override void OnShown() => Audio.PlayOneShot(Audio._audio.panelOpen);

    protected override void OnHidden() => Audio.PlayOneShot(Audio._audio.panelClose);

    bool IsLast(int index) => index == Pages.Children.Count - 1;
}
