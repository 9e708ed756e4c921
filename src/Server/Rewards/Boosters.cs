/*
 * Starts boosters when a reward holds some, and works out how long they still run for the player,
 * the profile and the doubling factor. Nothing ticks or expires: Grant stores a start and a
 * length, and Left compares them with the clock at each look.
 */
using static Vell.Server.Amounts;

namespace Vell.Server;

/// <summary>Timed boosters. Each doubles one thing while it runs, and more of a kind makes it run longer.</summary>
sealed class Boosters(World world) : Feature
{
    /// <summary>2 while the booster runs, else 1.</summary>
    public int Factor(Account account, BoostType type) => Left(account, type) > 0 ? 2 : 1;

    public Boost Of(Account account)
    {
        var boost = new Boost();
        foreach (var type in Enum.GetValues<BoostType>()) boost.Set(type, Left(account, type));
        return boost;
    }

    public override void AddCommands(Commands commands)
    {
        commands.Add("booster", "Xp|Gift|Video|League|Vip [SECONDS]", "starts a booster", line => world.Cashier.Grant(line.Account, new()
        {
            Boosters = [new() { Type = line.Choice<BoostType>(0), Second = Math.Min(line.Number(1, Hour), 365 * Day) }],
        }));
    }

    public override void AddToPlayer(Account account, CurrentUserInfo player) => player.Boost = Of(account);

    public override void AddToProfile(Account account, Account viewer, PlayerProfile profile) => profile.Boost = Of(account);

    public override void Grant(Account account, Reward reward)
    {
        if (reward.Boosters is []) return;
        foreach (var booster in reward.Boosters)
            account.State<BoosterEnds>().Add(new(booster.Type, world.Now, Left(account, booster.Type) + booster.Second));
        account.Push("UpdateBoost", Of(account));
    }

    /// <summary>
    /// Takes the longest and not the sum, because a run already contains the remainder of those
    /// before it. The appended older end keeps Max from failing when no run matches.
    /// </summary>
    long Left(Account account, BoostType type) => account.Peek<BoosterEnds>() is not { } ends ? 0 : ends.Started
        .Where(run => run.Type == type && run.Start <= world.Now)
        .Select(run => world.SecondsUntil(run.Start + run.Seconds))
        .Append(world.Gifts.SecondsUntil(ends.At.GetValueOrDefault(type)))
        .Max();
}
