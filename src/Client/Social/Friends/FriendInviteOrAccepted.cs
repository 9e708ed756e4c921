namespace Vell.Client;

/// <summary>Tells of a friend request, or that one was accepted.</summary>
public sealed class FriendInviteOrAccepted
{
    public void Show(FriendInviteAndAccept friend) => Toast.Tell("🤝", friend.IsAccepted ? "Notice/FriendAccepted" : "Notice/FriendInvite", friend.Username);
}
