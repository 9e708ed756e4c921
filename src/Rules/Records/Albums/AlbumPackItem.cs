namespace Vell.Rules;

/// <summary>A pack of album cards.</summary>
public sealed class AlbumPackItem
{
    public string Id { get; set; } = "";
    public AlbumPackWinType Type { get; set; }

    /// <summary>Its groups of cards, each as count, lowest star, highest star and card type.</summary>
    public List<int[]> Packs { get; set; } = [];
}
