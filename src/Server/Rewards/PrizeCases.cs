/*
 * Trades tickets or special cards for random chips. Open and Exchange run alike: they check the
 * request, take the price, draw the contents and leave the granting, the video offer and the reply
 * to Pay. A request that fails a check gets a reply from Refuse that fills in just the ticket
 * balance. The grade, from 0 up, is the index into the prices, the gold chances and the account's
 * cards.
 */
namespace Vell.Server;

/// <summary>Cases for tickets, and chips for special cards.</summary>
sealed class PrizeCases(World world) : Feature
{
    /// <summary>By grade, how often in a hundred a case holds a piece of gold too.</summary>
    static readonly int[] GoldChances = [0, 10, 30];

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Refusable("GET /bonus/RedeemRewardCase/*/*", call => Open(call.Account, call.Value<int>(0), call.Value<int>(1)), Refuse),
        Operation.Refusable("GET /bonus/ExchangeSpecialCard/*/*", call => Exchange(call.Account, call.Value<int>(0), call.Value<int>(1)), Refuse),
    ];

    /// <summary>
    /// Silver and gold left out become 0 rather than keeping their number.
    /// </summary>
    public override void AddCommands(Commands commands) =>
        commands.AddReward(world, "specialcards", "BRONZE SILVER GOLD", "sets the special cards",
            line => line.Account.SpecialCards = [line.Number(0), line.Number(1, 0), line.Number(2, 0)]);

    RedeemRewardResult Open(Account account, int grade, int count)
    {
        // This must come before the charge, since both numbers come from the request: grade serves
        // as an index, and a count below 1 would make the price zero or negative.
        if (!IsOffered(grade, count)) return Refuse(account);
        if (!world.Cashier.ChargeTickets(account, world.Settings.Config.Targets.TicketCase[grade] * count)) return Refuse(account);

        var chips = Draw(RewardRules.CaseRange(world.Settings, account.Info, grade), count);
        // Each case rolls 0 to 99 on its own: grade 0 holds no gold, and grade 1 does for rolls of
        // 0 to 9.
        var gold = Enumerable.Range(0, count).Count(_ => Random.Shared.Next(100) < GoldChances[grade]);
        return Pay(account, grade, count, new() { Chips = chips, Gold = gold }, PlayerRequestType.TicketVideo);
    }

    RedeemRewardResult Exchange(Account account, int grade, int count)
    {
        if (!IsOffered(grade, count) || account.SpecialCards[grade] < count) return Refuse(account);
        account.SpecialCards[grade] -= count;

        var chips = Draw(RewardRules.CardRange(world.Settings, account.Info, grade), count);
        return Pay(account, grade, count, new() { Chips = chips }, PlayerRequestType.ExchangeVideo);
    }

    RedeemRewardResult Pay(Account account, int grade, int count, Reward reward, PlayerRequestType video)
    {
        world.Cashier.Grant(account, reward);
        world.Inbox.OfferVideo(account, video, reward.Chips);
        return new() { Success = true, Case = grade, Count = count, Chip = reward.Chips, Gold = (int)reward.Gold, Ticket = account.Ticket };
    }

    static bool IsOffered(int grade, int count) => grade is >= 0 and < RewardRules.Grades && count is >= 1 and <= RewardRules.MostAtOnce;

    /// <summary>
    /// NextInt64 leaves out its upper end, so 1 is added to let High itself be drawn. Each case or
    /// card has a draw of its own.
    /// </summary>
    static long Draw((long Low, long High) range, int count) =>
        Enumerable.Range(0, count).Sum(_ => Random.Shared.NextInt64(range.Low, range.High + 1));

    static RedeemRewardResult Refuse(WebCall call) => Refuse(call.Account);

    static RedeemRewardResult Refuse(Account account) => new() { Ticket = account.Ticket };
}
