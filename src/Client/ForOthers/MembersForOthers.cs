/*
 * Adds members to existing types through extension blocks, so callers use them as if the types
 * declared them. They copy a status, fill in the current rules or settings, or set a type.
 */
namespace Vell.Client;

// Nothing in the game itself uses these: they are there for callers from outside.
public static class MembersForOthers
{
    extension(PlayerOnline player)
    {
        // Stores a snapshot: onlineStatus stays as it is until this is called again.
        public void CalcOnlineStatus() => player.onlineStatus = player.StatusFromHere;
    }

    extension(ReferencesDto referral)
    {
        public void CalcOnlineStatus() => referral.onlineStatus = referral.PlayerOnline.StatusFromHere;
    }

    extension(RushInfo)
    {
        public static long Free_Chip(int level) => RushInfo.Free_Chip(level, RushInfo.Rules);
        public static long Point(int level) => RushInfo.Point(level, RushInfo.Rules);
    }

    extension(LevelInfo)
    {
        public static LevelBonus LevelBonus(int level) => LevelInfo.LevelBonus(level, Values.SettingsOrDefaults);
    }

    extension(ButtonPanelProvider button)
    {
        public void SetType(ViewerType type) => button.type = type;
    }

    extension(CircleNotification badge)
    {
        public void SetType(CircleType type)
        {
            // The type is set first, so the badge already carries it when it is added.
            badge.Type = type;
            CircleNotifications.Add(badge);
        }

        public void Remove()
        {
            // Any marks a badge with nothing to remove, so a second call does nothing. Below, the
            // type is reset only after the removal, which still sees the old one.
            if (badge.Type == CircleType.Any) return;
            CircleNotifications.Remove(badge);
            badge.Type = CircleType.Any;
            badge.Set(0);
        }
    }
}
