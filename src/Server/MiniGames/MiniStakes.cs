namespace Vell.Server;

/// <summary>
/// What the games of the web service have in common: their stakes, and the modes of those that have a free game each
/// day.
/// </summary>
sealed class MiniStakes(World world) : Feature
{
    public const long M = 1_000_000, B = 1_000 * M, GoldToChip = HouseRules.GoldToChip;

    const int Day = 86_400;

    public static long[] Chips => [2 * M, 5 * M, 10 * M, 25 * M, 50 * M, 100 * M, 250 * M, 500 * M, B, 2_500 * M, 5 * B];

    /// <summary>The gold that a mode is played for. The house gives the stake of the free one.</summary>
    public static long Worth(PayType mode) => mode switch { PayType.Bronze => 2, PayType.Silver => 10, PayType.Gold => 50, _ => 1 };

    public static long Price(PayType mode) => mode == PayType.DailyFree ? 0 : Worth(mode);

    public static PayType? ModeOf(string name) =>
        Enum.GetValues<PayType>().Where(mode => $"{mode}" == name).Cast<PayType?>().FirstOrDefault();

    /// <summary>Takes a stake that stands in the game's table, and returns its worth in chips; 0 when nothing was taken.</summary>
    public long Take(Account account, IStakeTables tables, MiniGamePayType payType, long amount)
    {
        if (!tables.Amounts(payType).Contains(amount)) return 0;
        var isGold = payType == MiniGamePayType.Gold;
        if (world.Cashier.Charge(account, isGold ? 0 : amount, isGold ? amount : 0) is not null) return 0;
        return isGold ? amount * GoldToChip : amount;
    }

    /// <summary>Takes the price of a mode, or uses up the free game.</summary>
    public bool Take(Account account, GameType game, PayType mode)
    {
        if (mode != PayType.DailyFree) return world.Cashier.Charge(account, gold: Price(mode)) is null;
        var due = account.State<FreeMiniGames>().Due;
        if (due.GetValueOrDefault(game) > world.Gifts.Now) return false;
        due[game] = world.Gifts.Now + Day;
        return true;
    }

    /// <param name="topMultiple">How many times its stake the best prize is.</param>
    public MiniGameModeResult Modes(Account account, GameType game, int topMultiple) => new()
    {
        Mods = [.. Enum.GetValues<PayType>().Select(mode => new MiniGameMode
        {
            GameType = game, PayType = mode, Price = Price(mode), Jackpot = Worth(mode) * GoldToChip * topMultiple,
        })],
        DailyFree =
        {
            Available = true,
            TimeLeft = world.Gifts.SecondsUntil(account.Peek<FreeMiniGames>()?.Due.GetValueOrDefault(game) ?? 0),
        },
    };
}
