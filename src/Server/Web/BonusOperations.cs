using System.Text.Json.Nodes;

namespace Vell.Server;

/// <summary>The bonus family.</summary>
static class BonusOperations
{
    public static IEnumerable<Operation> Of(World world) => new Operation[] {
        new("GET /bonus/State", call => State(world, call.Account)),
        new("GET /bonus/GlobalJackpot/*", call => Enumerable.Range(0, IsSitNGo(call) ? Jackpots.Rings : 0).Select(world.Jackpots.Race).ToList()),
        new("GET /bonus/GlobalJackpot/*/*", call => IsSitNGo(call) ? world.Jackpots.Race(call.Value<int>(1)) : null),
        new("GET /bonus/GlobalJackpotWinner/*", call => IsSitNGo(call) ? world.Jackpots.Winners(null) : []),
        new("GET /bonus/GlobalJackpotWinner/*/*", call => IsSitNGo(call) ? world.Jackpots.Winners(call.Value<int>(1)) : []),
    }.Select(operation => operation with { IsRepeatable = true });

    /// <summary>The only game here that runs a jackpot race.</summary>
    static bool IsSitNGo(WebCall call) => call[0] == nameof(JackpotType.SitNGo);

    static object State(World world, Account account)
    {
        // But for the bingo card no bonus can be claimed from this server, so none is ever due: the lobby would open a popup that leads nowhere.
        var tomorrow = world.SecondsToEndOfDay;
        var state = new BonusStateResponse
        {
            EndOfDay = tomorrow,
            Daily = tomorrow,
            LuckyTime = tomorrow,
            LuckyVideoCount = world.Settings.Config.Limits.LuckyVideo,
            NextVideoTime = tomorrow,
            NextSpecialTime = tomorrow,
            Bingo = HouseSettings.BingoPeriod,
            FreeBingo = (int)world.SecondsUntil(account.FreeBingoDue),
            LeagueResult = null,
            RefId = "-",
            LastPurchaseMultiSpecial = "",
            GiftLimit = account.Info.Benefit(world.Settings).League.GiftLimit,
            Ticket = account.Ticket,
            SpecialCardInfo = account.SpecialCards,
            UserTutorials = account.Tutorials,
        };
        if (world.Switches.State.Count == 0) return state;

        var changed = JsonObject.Create(Json.ToElement(state))!;
        foreach (var (key, value) in world.Switches.State) changed[key] = value?.DeepClone();
        return changed;
    }
}
