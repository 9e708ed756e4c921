/*
 * Fills a bank for each player from winning hands and empties it for gold. HandFinished adds the
 * share and pushes the new balance; Withdraw checks the amount, charges the gold, then moves the
 * chips to the player. Both a refusal and a payment answer with a Statement, told apart by
 * Success.
 */
using static Vell.Server.Amounts;

namespace Vell.Server;

/// <summary>The house puts a share of every win aside, and gold takes it out at a better rate than the store's.</summary>
sealed class CashBank(World world) : Feature
{
    const long Capacity = 5_000 * Million;

    // Against the house a larger share would outweigh its edge.
    const double PokerShare = 0.1, DealerShare = 0.01;

    public override IEnumerable<Operation> Operations =>
        [Operation.Refusable("GET /bonus/CashPay/*", call => Withdraw(call.Account, call.Value<int>(0)), call => Statement(call.Account))];

    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        settings.Config.Rewards.CashPay = 50 * Million;
        settings.Config.Targets.CashPayGold = [1, 2, 5, 10, 25, 50];
    }

    public override void AddCommands(Commands commands) => commands.AddReward(world, "cashbank", "CHIPS", "fills the cash bank",
        line => line.Account.State<BankedChips>().Chips = line.Number(0));

    public override void AddToState(Account account, BonusStateResponse state) => state.CashBank = account.State<BankedChips>().Chips;

    public override void HandFinished(FinishedHand hand)
    {
        if (hand.IsTournament || hand.TownProfit <= 0) return;
        var bank = hand.Account.State<BankedChips>();
        var share = (long)(hand.TownProfit * (hand.Mode.IsDealerTable() ? DealerShare : PokerShare));
        // Near the limit only the remaining room is added: with 1000 free, a share of 100,000 adds
        // 1000. A bank filled beyond it by command gains nothing, and loses nothing either.
        bank.Chips += Math.Clamp(Capacity - bank.Chips, 0, share);
        hand.Account.Push("UpdateCashBank", bank.Chips);
    }

    CashPayResponse Withdraw(Account account, int gold)
    {
        var bank = account.State<BankedChips>();
        // At the configured 50 million for each gold, 5 gold take out 250 million.
        var chips = gold * world.Settings.Config.Rewards.CashPay;
        var isCovered = world.Settings.Config.Targets.CashPayGold.Contains(gold) && bank.Chips >= chips;
        // The charge comes last, so gold is spent only when the amount is on offer and the bank
        // covers it.
        if (!isCovered || world.Cashier.Charge(account, gold: gold) is not null) return Statement(account);

        bank.Chips -= chips;
        world.Cashier.Pay(account, chips);
        // Made after the payment, so it shows the new balances.
        var reply = Statement(account);
        reply.Success = true;
        reply.Collected = chips;
        reply.DecrementGold = gold;
        return reply;
    }

    CashPayResponse Statement(Account account) =>
        new() { ChipAmount = world.Tables.ShownChips(account), GoldAmount = account.Info.Gold, Collectable = account.State<BankedChips>().Chips };
}
