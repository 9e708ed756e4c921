namespace Vell.Client;

/// <summary>Tells that a friend invites the player to a table, or has sat down at one.</summary>
public sealed class GameInviteOrState
{
    public void Show(GameInvite invite) => Toast.Tell("🃏", invite.IsState ? "Notice/FriendPlays" : "Notice/GameInvite", invite.Username);
}
