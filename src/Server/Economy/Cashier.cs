namespace Vell.Server;

/// <summary>
/// Every price and every reward goes through here; only a seat books its own chips. It tells the client nothing:
/// the caller's reply does, or <see cref="Sessions.Refresh"/>.
/// </summary>
sealed class Cashier(World world)
{
    /// <summary>The chips that are not tied to a seat or to a tournament's buy-in.</summary>
    public long FreeChips(Account account) => account.Info.Chip - world.Tables.ReservedChips(account);

    /// <summary>Takes the whole price, or nothing and says what is missing.</summary>
    public ErrorInfo? Charge(Account account, long chips = 0, long gold = 0)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(Math.Min(chips, gold));
        var shortage = Refusals.Chips(chips, FreeChips(account)) ?? Refusals.Gold(gold, account.Info.Gold);
        if (shortage is null) Book(account, -chips, -gold);
        return shortage;
    }

    public void Pay(Account account, long chips, long gold = 0)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(Math.Min(chips, gold));
        Book(account, chips, gold);
    }

    void Book(Account account, long chips, long gold)
    {
        account.Info.Chip += chips;
        account.Info.Gold += gold;
        world.Accounts.Save(account);
    }
}
