/*
 * Holds what one level shows on both tracks, as RushInfo.RushModel works it out from the pass and
 * the rules.
 */
namespace Vell.Rules;

/// <summary>A row of the rush pass.</summary>
public sealed class RushPassItemModel
{
    public RushPassItemType modelType { get; set; }

    /// <summary>The level.</summary>
    public int ItemId { get; set; }

    /// <summary>
    /// From 0 to 1 while the level fills: with 10 of 25 points gathered, the level after the
    /// current one gets 0.4, reached levels 1 and later ones 0.
    /// </summary>
    public float fillAmount { get; set; }
    public long Premium_Chip { get; set; }
    public long Premium_Gold { get; set; }
    public long Free_Chip { get; set; }
    public long Free_Gold { get; set; }
    public bool IsCollectable { get; set; }
    public bool IsCollectButtonActive { get; set; }
    public AlbumPackItem? FreeAlbumPackItem { get; set; }
    public AlbumPackItem? PremiumAlbumPackItem { get; set; }
    public List<Booster> FreeBooster { get; set; } = [];
    public List<Booster> PremiumBooster { get; set; } = [];
}
