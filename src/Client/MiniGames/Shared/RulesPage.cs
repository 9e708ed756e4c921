namespace Vell.Client;

/// <summary>How a game is played, in a picture and a few lines.</summary>
public sealed class RulesPage : PopupView
{
    public RulesPage(MiniGameLook look)
    {
        var art = new ModeArt();
        art.Show(look.Card);
        Header = Localization.Text(look.NameKey);
        FrameWidth = 900;
        DismissOnVeil = true;
        Content = new StackPanel
        {
            Spacing = 16,
            Children =
            {
                new Viewbox { Height = 260, Child = art },
                new LocalizedText { Classes = { "body", "lead" }, TranslationName = look.RulesKey },
            },
        };
    }
}
