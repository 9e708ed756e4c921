/*
 * Gathers the paths of the pictures that offers use, so that OfferTrees and other code name a
 * constant in place of a literal path.
 */
namespace Vell.Server;

/// <summary>Paths on the picture host.</summary>
static class OfferPictures
{
    public const string Cup = "/offers/1f3c6.webp", Moon = "/offers/1f319.webp", Gift = "/offers/1f381.webp", Compass = "/offers/1f9ed.webp";
    public const string Sun = "/offers/1f31e.webp", Crown = "/offers/1f451.webp", Lightning = "/offers/26a1.webp", Gem = "/offers/1f48e.webp";
    public const string Lock = "/offers/1f512.webp", Done = "/offers/2705.webp", Purse = "/offers/1f4b0.webp", Toolbox = "/offers/1f9f0.webp";
}
