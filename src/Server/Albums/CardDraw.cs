namespace Vell.Server;

/// <summary>Draws the cards of a pack.</summary>
static class CardDraw
{
    static readonly int[] WeightByStars = [0, 50, 28, 14, 6, 2];

    /// <summary>For each group its number of cards within its stars, the rarer the more stars they have.</summary>
    public static List<AlbumItem> Of(IEnumerable<int[]> groups, IReadOnlyCollection<AlbumItem> cards) =>
        [.. groups.SelectMany(group => Enumerable.Range(0, group[0]).Select(_ => One(cards, lowest: group[1], highest: group[2])))];

    public static AlbumItem One(IReadOnlyCollection<AlbumItem> cards, int lowest, int highest)
    {
        var byStars = cards.Where(card => card.Star >= lowest && card.Star <= highest).GroupBy(card => card.Star).ToList();
        var drawn = byStars.Count > 0 ? Lots.Draw(byStars, alike => WeightByStars[alike.Key]) : cards.AsEnumerable();
        return drawn.Shuffle().First();
    }
}
