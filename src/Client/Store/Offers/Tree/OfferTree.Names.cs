/*
 * Finds the elements of a built tree that carry reserved names, so that an offer's values can be
 * put into them. Most properties search _all through Named, or through Labels where only elements
 * with a label count. The search runs anew on each access and keeps the order of _all, on which
 * the pairing with products rests. BuyButtons goes by the control instead of the name, and
 * SideIcons is a list that is kept.
 */
namespace Vell.Client;

// The reserved names. A digit in one selects nothing: product i goes to the i-th element that was built.
sealed partial class OfferTree
{
    public List<OfferElement> Chips => Labels("ct", "ctkmb", "ct{0}");
    public List<OfferElement> ExtraChips => Labels("exb", "exb{0}");
    public List<OfferElement> VipPoints => Labels("vpt", "vptl", "vpt{0}", "vpt{0}l");
    public List<OfferElement> Discounts => Labels("cd", "cdkmb", "cd{0}");
    public List<OfferElement> Prices => Labels("p", "p{0}");
    public List<OfferElement> Gold => Labels("gt", "gtw", "gt{0}", "gt{0}w", "gtw{0}");
    public List<OfferElement> TimeLeft => Labels("tml");
    public List<OfferElement> SideTexts => Labels("sa");
    public List<OfferElement> AlbumMinimums => Labels("minof");
    public List<OfferElement> AlbumStars => Labels("albmstar");

    public List<OfferElement> On => Named("On", "O{0}On");
    public List<OfferElement> Off => Named("Off", "O{0}Off");
    public List<OfferElement> Purchased => Named("Purchased", "O{0}Purchased");
    public List<OfferElement> AlbumSlots => Named("album");

    public List<OfferElement> SideIcons { get; } = [];
    public List<OfferElement> BuyButtons => _all.FindAll(element => element.BuyButton is not null);

    /// <summary>
    /// An element with the right name but no label is left out, so it does not use up a place in
    /// the pairing with products.
    /// </summary>
    List<OfferElement> Labels(params string[] patterns) => Named(patterns).FindAll(element => element.Label is not null);

    List<OfferElement> Named(params string[] patterns)
    {
        // Each pattern is tried with 0, 1 and 2: "ct{0}" gives ct0, ct1 and ct2. A pattern without
        // a placeholder gives the same name three times, which the set folds into one.
        var names = patterns.SelectMany(_ => (string[])["0", "1", "2"], (pattern, digit) => pattern.Replace("{0}", digit)).ToHashSet();
        return _all.FindAll(element => names.Contains(element.Node.Name));
    }
}
