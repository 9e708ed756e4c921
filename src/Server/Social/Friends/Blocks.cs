/*
 * Keeps, for each owner, the kinds of contact blocked by the other player's id, and answers other
 * features' questions about them. In every check the first account is the one who may have blocked
 * and the second the one who is blocked; only MayInvite takes the host before the guest.
 */
namespace Vell.Server;

/// <summary>What a player does not want from another. The other is not told.</summary>
sealed class Blocks(World world) : Feature
{
    public override IEnumerable<Operation> Operations =>
    [
        Operation.Query("GET /friend/BlackList", call => world.Friends.Cards(call.Account, Circle.Of(call.Account).Blocks.Keys)),
        Operation.Query("GET /user/Block/*/*/*", call =>
            Enum.TryParse<BlockType>(call[1], out var type) && Enum.IsDefined(type) && Set(call.Account, call[0], type, call.Value<bool>(2))),
        Operation.Refusable("GET /user/RemoveBlock/*", call => call.Account.State<Circle>().Blocks.Remove(call[0]), _ => false),
    ];

    public IReadOnlyList<BlockType> Of(Account owner, Account other) => Circle.Of(owner).Blocks.GetValueOrDefault(other.Id) ?? [];

    public bool Stops(Account owner, Account sender, BlockType type) => Of(owner, sender).Contains(type);

    public bool MayInvite(Account host, Account guest) => guest.Settings.GameInvite && !Stops(guest, host, BlockType.GameInvite);

    /// <summary>Says whether it is blocked now.</summary>
    bool Set(Account owner, string otherId, BlockType type, bool isBlocked)
    {
        if (world.Accounts.Find(otherId) is not { } other || other == owner) return false;
        var circle = owner.State<Circle>();
        // Taking the type out before adding it keeps it from being listed twice.
        List<BlockType> types = [.. Of(owner, other).Where(kept => kept != type)];
        if (isBlocked) types.Add(type);
        // An empty list is removed because the blacklist shows every key.
        if (types.Count > 0) circle.Blocks[otherId] = types;
        else circle.Blocks.Remove(otherId);
        // Blocking friend requests also withdraws the one that already waits.
        if (isBlocked && type == BlockType.Invite) circle.Requests.Remove(otherId);
        return isBlocked;
    }
}
