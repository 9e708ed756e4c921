using System.Text.Json.Nodes;

namespace Vell.Server;

/// <summary>Tells a player all that is due, to which every feature adds its share.</summary>
sealed class BonusOperations(World world) : Feature
{
    public override IEnumerable<Operation> Operations => [Operation.Query("GET /bonus/State", call => State(call.Account))];

    object State(Account account)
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
