/*
 * Shows a fixed set of news cards in three columns. The constructor registers how a card is made
 * and filled, then shows MasterModels. NewCard ties the press to whatever news the card holds at
 * that time, and Face builds its content. A press first calls the given leave action and then
 * opens the target of the news, if it has one.
 */
namespace Vell.Client;

/// <summary>A card for each thing that is worth a try. A press leaves the inbox for it.</summary>
public sealed class NewsVAV : RecycledList
{
    /// <summary>
    /// The actions look up their target when pressed, so they may name views that do not exist yet;
    /// without a lobby the challenges card just leaves. The last two have no action and do the
    /// same.
    /// </summary>
    static readonly NewsModel[] MasterModels =
    [
        new("News_Referrals", "Referral/ReferralProgramTitle", "News/Infos/Referral", () => ReferralBanner.Show()),
        new("News_Rings", "News/Titles/Rings", "News/Infos/Rings", () => Viewers.SitNGoBanner.Show()),
        new("News_Challenges", "Challenges/Title", "News/Infos/Challenges", () => Values.Scripts.Lobby?.OpenChallenges()),
        new("News_Cash_Back", "LobbyBottom/Title/Cashback", "News/Infos/Cashback", () => Viewers.Cashback.Show()),
        new("News_Sitingo", "News/Titles/GoldenSitNGo", "News/Infos/GoldenSitNGo"),
        new("News_Modes", "News/Titles/NewModes", "News/Infos/NewModes"),
    ];

    public NewsVAV(Action leave)
    {
        Columns = 3;
        Spacing = 16;
        // A card is made once and may be filled many times, so what depends on the news belongs in
        // the second function.
        Row<NewsModel, Button>(() => NewCard(leave), (card, news) => card.Content = Face(news));
        Show(MasterModels);
    }

    static Button NewCard(Action leave)
    {
        var card = new Button { Classes = { "bare", "wide" } };
        // The news is read from DataContext at the press, as a reused card may hold another than
        // it began with.
        card.Click += (_, _) =>
        {
            // Leaving comes first, so that the inbox is dismissed before the target opens.
            leave();
            ((NewsModel)card.DataContext!).Open?.Invoke();
        };
        return card;
    }

    /// <summary>
    /// Builds new content for each filling, so nothing of an earlier news remains on a reused card.
    /// </summary>
    static Surface Face(NewsModel news) => new()
    {
        Classes = { "card" },
        Height = 376,
        Padding = new(20, 12),
        Child = new StackPanel
        {
            Spacing = 4,
            Children =
            {
                new SpriteView { Sprite = news.Title, Width = 330, Height = 200 },
                new LocalizedText { Classes = { "title", "centred" }, MinFontSize = 22, TranslationName = news.TitleKey },
                new LocalizedText { TextWrapping = TextWrapping.Wrap, TextAlignment = TextAlignment.Center, TranslationName = news.InfoKey },
            },
        },
    };

    /// <param name="Title">The name of its picture.</param>
    sealed record NewsModel(string Title, string TitleKey, string InfoKey, Action? Open = null);
}
