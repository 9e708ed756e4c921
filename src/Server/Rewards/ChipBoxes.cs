/*
 * Keeps a box of chips for each account that fills from hands played and is emptied by collecting.
 * Of is the way in: it closes a box whose term is over and opens a fresh one, so Fill, Grant and
 * Collect call it before they change anything. Fill raises Current, Release moves the part not yet
 * released into Collectable, and Collect pays that out. The box sits in account.Info, while
 * ChipBoxTerm holds its end and the amount released.
 */
using static Vell.Server.Amounts;

namespace Vell.Server;

/// <summary>
/// Each hand takes a turn of the box and adds a share of what it won or lost; every tenth turn makes that collectable. A box lasts a day
/// from its first hand, and what it holds then is kept. Turns from a purchase or a prize make it a super box.
/// </summary>
sealed class ChipBoxes(World world) : Feature
{
    public const int FreeTurns = 100;
    public const long FreeCapacity = Income.ChipBox;

    const int TurnsToRelease = 10, SuperTerm = 3 * Day;
    const long CapacityOfSuperTurn = 10 * Million;

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Refusable("GET /bonus/ChipBoxCollect", call => Collect(call.Account), call => new ChipBoxResponse { ChipBox = Of(call.Account) }),
    ];

    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        settings.Config.Ratios.ChipBox = 0.05;
        settings.Config.Ratios.SuperBox = 0.1;
    }

    public override void AddCommands(Commands commands)
    {
        commands.Add("chipbox", "HANDS CHIPS", "fills the chip box as if so many hands had each won these chips", line =>
        {
            for (var hands = Math.Min(line.Number(0), 1000); hands > 0; hands--) Fill(line.Account, line.Number(1));
            Tell(line.Account);
        });
        commands.Add("superbox", "TURNS", "gives turns of a super box",
            line => world.Cashier.Grant(line.Account, new() { ChipBoxTurns = (int)Math.Min(line.Number(0), 10_000) }));
    }

    public override void AddToPlayer(Account account, CurrentUserInfo player) => player.ChipBox = Of(account);

    public override void Grant(Account account, Reward reward)
    {
        if (reward.ChipBoxTurns < 1) return;
        // Of comes first so that an expired box is closed before the turns arrive; otherwise its
        // old turns and chips would live on for another term.
        var box = Of(account);
        box.IsSuperBox = true;
        box.Hands += reward.ChipBoxTurns;
        box.Target += reward.ChipBoxTurns * CapacityOfSuperTurn;
        account.State<ChipBoxTerm>().Ends = world.Gifts.Now + SuperTerm;
        Tell(account);
    }

    public override void Purchased(Purchase purchase) => purchase.Result.ChipBox = Of(purchase.Buyer);

    /// <summary>The box as it is now.</summary>
    public ChipBox Of(Account account)
    {
        var term = account.State<ChipBoxTerm>();
        if (term.Ends > 0 && term.Ends <= world.Gifts.Now)
        {
            // The unreleased rest must move to Collectable before the box is replaced, as only
            // Collectable is carried over. Released then starts again from 0 with the new box.
            Release(account);
            var capacity = FreeCapacity + account.Info.Benefit(world.Settings).League.ChipBox;
            account.Info.ChipBox = new() { Hands = FreeTurns, Target = capacity, Collectable = account.Info.ChipBox.Collectable };
            term.Ends = term.Released = 0;
            world.Accounts.Save(account);
        }
        account.Info.ChipBox.Expire = world.Gifts.SecondsUntil(term.Ends);
        return account.Info.ChipBox;
    }

    public void Fill(Account account, long profit)
    {
        var box = Of(account);
        var term = account.State<ChipBoxTerm>();
        if (term.Ends == 0) term.Ends = world.Gifts.Now + Day;
        if (box.Hands < 1 || box.Current >= box.Target) return;

        var ratios = world.Settings.Config.Ratios;
        var share = (box.IsSuperBox ? ratios.SuperBox : ratios.ChipBox) * (1 + account.Info.Benefit(world.Settings).Vip.ChipBox);
        // Wins and losses fill alike: a loss of 2,000,000 at 0.05 with no VIP share adds 100,000,
        // cut off at Target.
        box.Current = Math.Min(box.Target, box.Current + (long)(Math.Abs(profit) * share));
        // A free box of 100 turns releases at 90, 80 and so on down to 0, so its last turn leaves
        // nothing behind. A full box releases at once because Fill ignores later hands.
        if (--box.Hands % TurnsToRelease == 0 || box.Current == box.Target) Release(account);
        world.Accounts.Save(account);
    }

    ChipBoxResponse Collect(Account account)
    {
        var box = Of(account);
        var chips = box.Collectable;
        box.Collectable = 0;
        world.Cashier.Pay(account, chips);
        return new() { Reward = chips, ChipBox = box };
    }

    /// <summary>
    /// Reads the box straight from account.Info: Of calls this while Ends is still past, so going
    /// through Of would recurse without end. With Current at 500 and Released at 300 it adds 200 to
    /// Collectable.
    /// </summary>
    static void Release(Account account)
    {
        var box = account.Info.ChipBox;
        var term = account.State<ChipBoxTerm>();
        box.Collectable += box.Current - term.Released;
        term.Released = box.Current;
    }

    void Tell(Account account) => account.Push("UpdateChipBox", Of(account));
}
