namespace Vell.Client;

/// <summary>All that a view needs to show one card, of the album or of the heat wave.</summary>
public sealed record CardFacts(int Index, AlbumItemType Type, string Name, AlbumMotif Motif)
{
    public int Set => Index / AlbumRules.SetSize;

    public static CardFacts Of(AlbumItem card)
    {
        var motif = SetLook.Of(card.Index / AlbumRules.SetSize).Motif(card.Index % AlbumRules.SetSize, card.Star);
        return new(card.Index, card.Type, Localization.Text($"Album/Items/Name/{card.Index}", Markup.Literal(card.Name)), motif);
    }

    /// <summary>Those of the indexes that the album knows.</summary>
    public static List<CardFacts> Of(IEnumerable<int> indexes) =>
        [.. indexes.Select(index => Values.Album?.Card(index)).OfType<AlbumItem>().Select(Of)];

    public static CardFacts OfHeatWave(int index) => new(index, AlbumItemType.Normal,
        Localization.Text($"Album/HeatCards/Name/{index}"), SetLook.HeatWave.Motif(index, AlbumRules.HeatCardStars.Ratio(index)));

    public static string SetName(AlbumSet set) => Localization.Text($"Album/Sets/Name/{set.Index}", Markup.Literal(set.Name));
}
