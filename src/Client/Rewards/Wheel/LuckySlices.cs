namespace Vell.Client;

/// <summary>What is printed on the two wheels for this player.</summary>
public static class LuckySlices
{
    // From the smallest prize to the largest.
    static readonly string[] FreePictures = ["🍋", "🍒", "🍇", "🍉", "🎲", "🔔", "🍀", "⭐", "🎁", "💰", "👑", "💎"];
    static readonly string[] GoldPictures = ["🪙", "🪙", "🪙", "💰", "💰", "💰", "🏅", "🏅", "🏆", "🏆", "👑", "💎"];

    static GameSettings Settings => Values.SettingsOrDefaults;

    public static int DailyStreak => Math.Clamp(Values.BonusState.Streak, 0, RewardRules.StreakDays - 1);
    public static int GoldStreak => RewardRules.GoldStreak(Settings, Values.BonusState.GoldenSpin);

    /// <summary>The gold spin on offer: the one that was bought last, else the one for the player's segment.</summary>
    public static Product? GoldProduct =>
        Values.Products?.Find(product => product.Id == Values.BonusState.GoldenSpin.LastPurchase)
        ?? Use.SegmentProduct(ProductType.LuckySpin).FirstOrDefault();

    public static long[] Free() => Each(slice => RewardRules.LuckySlice(Settings, Values.MyInfo, DailyStreak, slice).GrantedReward);

    public static long[] Gold() => Each(slice => RewardRules.GoldSlice(Settings, Values.MyInfo, GoldProduct ?? new(), GoldStreak, slice));

    /// <summary>As a <see cref="WheelDisc"/> takes them. Of two largest the first is the best.</summary>
    public static string Describe(long[] chips, bool isGold)
    {
        var byWorth = chips.Index().OrderBy(slice => slice.Item).ThenByDescending(slice => slice.Index).Select(slice => slice.Index).ToList();
        return string.Join(", ", chips.Select((amount, slice) =>
            $"{Text(amount)} {(isGold ? GoldPictures : FreePictures)[byWorth.IndexOf(slice)]}{(slice == byWorth[^1] ? "!" : "")}"));
    }

    /// <summary>With a decimal where there are at most two figures before it.</summary>
    public static string Text(long chips) =>
        chips.ToShortDollars(chips is > 1_000_000 and < 99_000_000 or > 1_000_000_000 and < 99_000_000_000 ? "0.#" : "0");

    static long[] Each(Func<int, long> worth) => [.. Enumerable.Range(0, RewardRules.WheelSlices).Select(worth)];
}
