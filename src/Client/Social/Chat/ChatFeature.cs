/*
 * Supplies the two unread counts to their badges through functions, and passes an arriving
 * player's chat ban on to VellEventHandler.
 */
namespace Vell.Client;

sealed class ChatFeature : Feature
{
    public override IEnumerable<Badge> Badges =>
    [
        new(CircleType.ChatPublicUnread, () => Values.ChatPublicUnread),
        new(CircleType.ChatPrivateUnread, () => Values.ChatPrivateUnread),
    ];

    public override void PlayerArrived(CurrentUserInfo player) =>
        VellEventHandler.SetStartChatBanned(player.ChatBannedTimeLeft, player.ChatBanendReActiveGold);
}
