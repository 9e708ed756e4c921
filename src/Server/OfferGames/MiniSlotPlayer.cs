/*
 * Keeps an account's slot seeds, last reel values and purchase counts.
 */
namespace Vell.Server;

sealed class MiniSlotPlayer
{
    public FairSeeds Seeds { get; set; } = new();
    public long[] LastValues { get; set; } = [];
    public List<PurchaseItem> Purchases { get; set; } = [];
}
