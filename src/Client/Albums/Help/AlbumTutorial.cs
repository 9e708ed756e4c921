/*
 * Builds the album's help from one page per enum value, in the order of the values. Each page gets
 * its text from a key made with the value's name and its picture from Art, which is handed over as
 * a function. Art answers with a group of emojis, a strip of cards from the loaded album or the
 * heat wave, or a row of card backs.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The album's help: nine pages, and the video where there is one.</summary>
public static class AlbumTutorial
{
    const double CardWidth = 190;

    /// <summary>
    /// The names are parts of the text keys, so renaming one also needs new texts.
    /// </summary>
    public enum TutorialItemType { VellAlbum = 1, Collection, StandartCards, LegendCards, LimitedCards, JokerCards, Rating, DuplicateCenter, GiftCards }

    [Opens(ViewerType.AlbumTutorial)]
    public static void Show()
    {
        var help = new EventInfo { Header = Localization.Text("Album/Title") };
        foreach (var page in Enum.GetValues<TutorialItemType>()) help.AddPage($"Album/Tutorial/{page}", () => Art(page));
        // Missing end points, a null address and an empty one all fail this pattern, and the video
        // key is then left as it was.
        if (Values.EndPoints?.AlbumTutorialVideo is { Length: > 0 } video)
        {
            help.VideoKey.IsVisible = true;
            help.VideoKey.Click += (_, _) => Viewers.TutorialVideo.Show(video);
        }
        help.Open();
    }

    static Control Art(TutorialItemType page) => page switch
    {
        TutorialItemType.VellAlbum => EventInfo.Group("📔", "Side_Product_1", "Side_Product_3"),
        TutorialItemType.Collection => EventInfo.Group("🦁", "👑", "🐬"),
        TutorialItemType.StandartCards => Strip(AlbumItemType.Normal, every: 9),
        TutorialItemType.LegendCards => Strip(AlbumItemType.Legend),
        TutorialItemType.LimitedCards => Strip(AlbumItemType.Limited),
        TutorialItemType.JokerCards => new AlbumTutorialScrollViewList(
            Enumerable.Range(0, AlbumRules.HeatCardStars.Length).Reverse().Select(CardFacts.OfHeatWave),
            _ => Localization.Text("Event/Name/AlbumEvent")),
        TutorialItemType.Rating => Ratings(),
        TutorialItemType.DuplicateCenter => EventInfo.Group("🤝", "⭐", "Side_Product_2"),
        _ => EventInfo.Group("🎁", "🥰", "🎴"),
    };

    /// <summary>Cards of that type from all over the album, with the names of their collections.</summary>
    static AlbumTutorialScrollViewList Strip(AlbumItemType type, int every = 1)
    {
        // Places are counted after the filter by type: with every = 9, the matching cards 0, 9, 18
        // and so on stay. Without an album the list is empty, so the caption below has no card to
        // look up.
        var cards = (Values.Album?.AllCards() ?? []).Where(card => card.Type == type).Where((_, place) => place % every == 0);
        return new(cards.Select(CardFacts.Of), card => CardFacts.SetName(Values.Album!.Sets[card.Set]));
    }

    /// <summary>The back of the first set with one to five stars.</summary>
    static StackPanel Ratings()
    {
        var strip = new StackPanel { Classes = { "row" }, HorizontalAlignment = HorizontalAlignment.Center };
        for (var stars = 1; stars <= 5; stars++)
            strip.Add(new AlbumCollectionItem(CardWidth)).ShowBack(new(0, AlbumItemType.Normal, "", SetLook.Of(0).Motif(0, stars)));
        return strip;
    }
}
