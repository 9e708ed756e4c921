/*
 * Holds the switches as plain values with no logic. A setting that is never filled in stays off:
 * flags are false, PictureCacheSize is 0, LobbyMusic is null, and the two enums read as First and
 * Default.
 */
namespace Vell.Rules;

/// <summary>The client's feature switches.</summary>
public sealed class Confg
{
    public bool ApiGetError { get; set; }
    public bool SocketMessageParserError { get; set; }
    public bool PurchaserInitializeFailed { get; set; }
    public bool PictureCache { get; set; }
    public bool VipSpecialShader { get; set; }
    public bool NoelConcept { get; set; }
    public bool HappyYearBonus { get; set; }
    public int PictureCacheSize { get; set; }
    public bool BundleError { get; set; }
    public AdProviderType AdProviderType { get; set; }
    public bool IsFbDisable { get; set; }
    public bool IsLobbyChipAnimDownload { get; set; }
    public ConceptType ConceptType { get; set; }
    public string? LobbyMusic { get; set; }
}
