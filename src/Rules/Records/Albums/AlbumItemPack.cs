namespace Vell.Rules;

/// <summary>The card groups that come with a store product.</summary>
public sealed class AlbumItemPack(string productId, List<int[]> packs)
{
    public string ProductId { get; set; } = productId;
    public List<int[]> Packs { get; set; } = packs;
}
