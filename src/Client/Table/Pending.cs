/*
 * Names analytics events after the poker mode, such as Sit_Trio, and records the level reached as
 * a user property.
 */
namespace Vell.Client;

static class Pending
{
    extension(AnalyticsEvents)
    {
        public static void SitEvent(PokerMode mode) => AnalyticsEvents.EventSend($"Sit_{mode}");
        public static void RoomEvent(PokerMode mode) => AnalyticsEvents.EventSend($"Room_{mode}");
        public static void LevelUpEvent(int before, int level) => AnalyticsEvents.SetUserProperty("level", $"{level}");
    }
}
