/*
 * Fills the base list with recently met players and, while shown, passes news from
 * Last100StateAction on to update their presence.
 */
namespace Vell.Client;

/// <summary>The players met most recently at the tables.</summary>
public sealed class Last100VAV : PlayerList
{
    public Last100VAV() : base("🃏", "Friends/NoRecent", "Friends/NoRecentAdvice") =>
        this.WhileShown(() => Values.Last100StateAction += OnFriendState, () => Values.Last100StateAction -= OnFriendState);

    protected override void Ask(Action<List<PlayerFriend>> reply, Action failed) => Api.User.GetLast100(reply, failed);
}
