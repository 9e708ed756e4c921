/*
 * Numbers the outcomes from 1, which keeps an unset 0 apart from them.
 */
namespace Vell.Rules;

public enum FriendResponseStatus
{
    Success = 1,
    InviteNotExist = 2,
    Limit = 3,
    AlreadyExistsFriend = 4,
    AlreadyExistsInvite = 5,
}
