/*
 * Handles the typed commands that steer the store for testing, and two openers that the viewer
 * system finds by their Opens attribute. Each command takes its words, hands the work to Purchaser
 * or DynamicOffer and returns the line to print. A missing argument is answered with a message,
 * not with an exception.
 */
namespace Vell.Client;

/// <summary>What the console can do with the store on the client's side.</summary>
static class StoreCommands
{
    [ConsoleCommand("shop", "works|unavailable|declines|withholds", "how the stand-in shop behaves; what it withheld comes when it works again")]
    static string Shop(string[] words)
    {
        if (!Enum.TryParse<StandInShop.Behaviour>(words.FirstOrDefault(), ignoreCase: true, out var mood))
            return $"Choose from {string.Join(", ", Enum.GetNames<StandInShop.Behaviour>())}.";

        (Purchaser.Instance.Service as StandInShop)?.Mood = mood;
        Purchaser.Instance.RestorePurchases();
        return "Done.";
    }

    [ConsoleCommand("buy", "PRODUCT", "starts the purchase of a product, also of one that lies on no shelf (bingo_3, emoji_3)")]
    static string Buy(string[] words)
    {
        if (Use.FindProduct(words.FirstOrDefault() ?? "") is not { } product) return "There is no such product.";
        Purchaser.Instance.Buy(product, default);
        return "Done.";
    }

    [ConsoleCommand("subscriptions", "", "the subscriptions that the shop knows of")]
    static string Subscriptions(string[] words) => Purchaser.Instance.GetAllSubscription();

    [ConsoleCommand("exportoffer", "", "writes the element tree of the open offer into a file")]
    static string ExportOffer(string[] words) => DynamicOffer.Instance?.CreateData() ?? "No element tree is shown.";

    [Opens(ViewerType.DynamicOffer)]
    static void OpenNewestOffer()
    {
        if (Values.BonusState.Offers.Find(offer => offer.IsDynamic) is { } offer) OfferDoors.Open(offer, isUserCall: true);
    }

    [Opens(ViewerType.PacketBenefits)]
    static void OpenBenefits() => Viewers.PacketBenefits.Show(new() { Chip = 3_500_000_000, Gold = 25, VipPoint = 1000, ChipBox = 100 });
}
