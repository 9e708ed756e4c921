using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The album's help: nine pages, and the video where there is one.</summary>
public static class AlbumTutorial
{
    const double CardWidth = 190;

    public enum TutorialItemType { VellAlbum = 1, Collection, StandartCards, LegendCards, LimitedCards, JokerCards, Rating, DuplicateCenter, GiftCards }

    [Opens(ViewerType.AlbumTutorial)]
    public static void Show()
    {
        var help = new EventInfo { Header = Localization.Text("Album/Title") };
        foreach (var page in Enum.GetValues<TutorialItemType>()) help.AddPage($"Album/Tutorial/{page}", Art(page));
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
        TutorialItemType.StandartCards => Strip(Cards(AlbumItemType.Normal, every: 23)),
        TutorialItemType.LegendCards => Strip(Cards(AlbumItemType.Legend, every: 2)),
        TutorialItemType.LimitedCards => Strip(Cards(AlbumItemType.Limited, every: 2)),
        TutorialItemType.JokerCards => Strip(new[] { 1, 2, 19, 12, 18 }.Select(CardFacts.OfHeatWave)),
        TutorialItemType.Rating => Strip(Enumerable.Range(1, 5).Select(RatedBack), isBack: true),
        TutorialItemType.DuplicateCenter => EventInfo.Group("🤝", "⭐", "Side_Product_2"),
        _ => EventInfo.Group("🎁", "🥰", "🎴"),
    };

    static CardFacts RatedBack(int stars) => new(0, AlbumItemType.Normal, "", SetLook.Of(0).Motif(0, stars));

    static IEnumerable<CardFacts> Cards(AlbumItemType type, int every) =>
        (Values.Album?.AllCards() ?? []).Where(card => card.Type == type).Where((_, place) => place % every == 0).Take(5).Select(CardFacts.Of);

    static StackPanel Strip(IEnumerable<CardFacts> cards, bool isBack = false)
    {
        var strip = new StackPanel { Classes = { "row" }, HorizontalAlignment = HorizontalAlignment.Center };
        foreach (var card in cards)
        {
            var view = strip.Add(new AlbumCollectionItem(CardWidth));
            _ = isBack ? view.ShowBack(card) : view.Show(card);
        }
        return strip;
    }
}
