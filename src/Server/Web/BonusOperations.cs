using System.Text.Json.Nodes;

namespace Vell.Server;

/// <summary>The bonus family.</summary>
static class BonusOperations
{
    public static Operation[] Of(World world) => [Operation.Query("GET /bonus/State", call => State(world, call.Account))];

    static object State(World world, Account account)
    {
        // Nothing is due until a feature says so.
        var tomorrow = world.SecondsToEndOfDay;
        var state = new BonusStateResponse
        {
            EndOfDay = tomorrow,
            LeagueResult = null,
            RefId = "-",
            LastPurchaseMultiSpecial = "",
            GiftLimit = account.Info.Benefit(world.Settings).League.GiftLimit,
            SpecialCardInfo = account.SpecialCards,
        };
        world.Features.Tell(feature => feature.AddToState(account, state));
        state.Ticket = account.Ticket;
        if (world.Switches.State.Count == 0) return state;

        var changed = JsonObject.Create(Json.ToElement(state))!;
        foreach (var (key, value) in world.Switches.State) changed[key] = value?.DeepClone();
        return changed;
    }
}
