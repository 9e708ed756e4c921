namespace Vell.Client;

/// <summary>What one player may bring to a seat, in steps of the big blind. A personal minimum above the table's maximum raises that too.</summary>
public readonly record struct BuyInRange(long Min, long Max, long BigBlind)
{
    public long Steps => Min >= Max ? 0 : BigBlind < 1 ? 1 : Math.Max(1, (Max - Min) / BigBlind + (Max % BigBlind > 0 ? 1 : 0));

    public static BuyInRange Of(RoomInfo table, PlayerMinBuyIn limit, long balance)
    {
        var min = AsksForAll(table, limit) ? Math.Max(table.MinBuy, Math.Min(balance, table.MaxBuy))
            : limit.MinBuyinForMe < 1 ? table.MinBuy : limit.MinBuyinForMe;
        return new(min, Math.Max(min, table.MaxBuy), table.BigBlind);
    }

    /// <summary>A private table that keeps its seats topped off takes as much as the player has, up to its maximum.</summary>
    public static bool AsksForAll(RoomInfo table, PlayerMinBuyIn limit) => table.IsPrivate && table.IsAutoTopOff && limit.MinBuyinForMe <= table.MaxBuy;

    /// <summary>The last step is the maximum, also where that lies between two blinds.</summary>
    public long AmountAt(long step) => step >= Steps ? Max : Math.Min(Min + BigBlind * step, Max);

    /// <summary>The first step when even that is too much.</summary>
    public long HighestStepFor(long balance) =>
        balance >= Max ? Steps : Steps <= 1 ? 0 : Math.Clamp((balance - Min) / BigBlind, 0, Steps - 1);
}
