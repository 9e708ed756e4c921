/*
 * Works out the payouts of the slot, multi-packet and lottery offers and of picked side products.
 * Ratios come from the caller, and casts to long drop fractions of a chip.
 */
namespace Vell.Rules;

/// <summary>What the offers that are games pay.</summary>
public static class OfferRules
{
    public const int SlotCycle = 3, SlotValueCount = 8, MultiPackets = 5, LotterySeats = 10;

    /// <summary>Names the side products that a lottery's winner gets.</summary>
    public const string LotteryWin = "lottery_win";

    /// <summary>
    /// Cycles through 0, 1 and 2: four purchases give step 1, and a product never bought gives 0.
    /// </summary>
    public static int SlotStep(IEnumerable<PurchaseItem> purchases, string productId) =>
        (purchases.FirstOrDefault(bought => bought.Id == productId)?.Count ?? 0) % SlotCycle;

    public static long[] SlotValues(Ratios ratios, long total) => [.. ratios.SOSlot.Select(ratio => (long)(total * ratio))];

    /// <summary>
    /// A packet outside the table has ratio 0 and pays nothing.
    /// </summary>
    public static long MultiChips(Ratios ratios, long total, int packet) => (long)(total * ratios.SOMulti.ElementAtOrDefault(packet));

    /// <summary>
    /// The shares add up rather than compound: 0.25 and 0.5 turn 1000 into 1750.
    /// </summary>
    public static long LotteryJackpot((VipConfig Vip, LeagueInfo League) benefit, long jackpot) =>
        (long)((benefit.Vip.Purchase + 1 + benefit.League.Purchase) * jackpot);

    public static long LotteryPrize(Ratios ratios, LotteryType ticket, long jackpot) => (long)(ratios.LotteryJackpot.ElementAtOrDefault((int)ticket) * jackpot);

    /// <summary>
    /// Seeds are joined in the order of Players, so reordering the list changes the hash.
    /// </summary>
    public static string LotteryHash(LotteryInfoResponse draw) => Use.Sha256(draw.Seed + string.Concat(draw.Players.Select(player => player.Seed)));

    /// <summary>
    /// The multiplier is a bonus on top: 0.5 turns 1000 into 1500.
    /// </summary>
    public static long Multiplied(long chips, double multiplier) => (long)(chips * (multiplier + 1));

    /// <summary>The sum of the factors among picked prizes; 1 when there is none.</summary>
    public static int FactorOf(IEnumerable<SideProduct> prizes) =>
        Math.Max(1, prizes.Where(prize => prize.Type == SideProductType.Factor).Sum(prize => Use.Cast<int>(prize.Model)));

    /// <summary>
    /// Factors add up before they apply, so 2 and 3 multiply by 5; parts of the sum other than
    /// chips, gold and event points stay as they are.
    /// </summary>
    public static Reward Picked(IReadOnlyList<SideProduct> prizes)
    {
        var (sum, factor) = (Reward.Of(prizes), FactorOf(prizes));
        return sum with { Chips = sum.Chips * factor, Gold = sum.Gold * factor, EventPoints = sum.EventPoints * factor };
    }
}
