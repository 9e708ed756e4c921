/*
 * Pays out bonus codes, those built in and those issued by command, through two addresses that do
 * the same. Redeem looks the code up, refuses it with its status if it isn't open, and otherwise
 * notes it with the account before paying. Names pass through Normal both when issued and when
 * redeemed, so the two meet.
 */
using static Vell.Server.Amounts;

namespace Vell.Server;

/// <summary>Codes, typed by the player or brought by a push message. Letter case and outer blanks don't count.</summary>
sealed class BonusCodes(World world) : Feature
{
    /// <summary>
    /// Keys must be in capitals, as Normal makes them, or they can't be found.
    /// </summary>
    static readonly Dictionary<string, BonusCode> Standing = new()
    {
        ["WELCOME"] = new(new() { Chips = 50 * Million, Gold = 5, VipPoints = 10 }),
        ["WEEKEND"] = new(new() { Chips = 25 * Million, Gold = 2 }),
        ["NUGGET"] = new(new() { Gold = 3 }),
        ["OPENING"] = new(new(), PurchaseStatus.CodeExpire),
        ["FIRST100"] = new(new(), PurchaseStatus.AlreadyPurchased),
        ["WITHDRAWN"] = new(new(), PurchaseStatus.Failed),
    };

    public override IEnumerable<Operation> Operations => new[] { "UsePromoCode", "NotificationBonus" }.Select(name =>
        Operation.Refusable($"GET /bonus/{name}/*", call => Redeem(call.Account, Normal(call[0])), _ => BonusReplies.Refused()));

    public override void AddCommands(Commands commands)
    {
        commands.Add("codes", "", "lists the promo and notification codes", line => line.Answer = string.Join('\n',
            Standing.Concat(world.State<IssuedCodes>().ByName).Select(code =>
                $"{code.Key}: {code.Value.Reward.Chips.ToChipKMB()} chips, {code.Value.Reward.Gold} gold, {code.Value.Status}")));
        // Issuing a name again replaces its reward, but players who have used it stay barred.
        commands.Add("code", "CODE CHIPS [GOLD]", "issues a code", line => world.State<IssuedCodes>().ByName[Normal(line.Word(0))] =
            new(new() { Chips = line.Number(1), Gold = Math.Min(line.Number(2, 0), int.MaxValue) }));
    }

    BonusResponse Redeem(Account account, string name)
    {
        // An issued code goes before a built-in one of the same name.
        var code = world.Peek<IssuedCodes>()?.ByName.GetValueOrDefault(name) ?? Standing.GetValueOrDefault(name);
        if (code is not { Status: PurchaseStatus.Success }) return BonusReplies.Refused(code?.Status ?? PurchaseStatus.CodeNotFound);
        // Add is false for a name already there, which is what makes a code pay once.
        var isNew = account.State<GiftsTaken>().Codes.Add(name);
        return isNew ? world.Pay(account, code.Reward) : BonusReplies.Refused(PurchaseStatus.CodeAlreadyUsed);
    }

    static string Normal(string typed) => Use.PlainI(typed).Trim().ToUpperInvariant();
}
