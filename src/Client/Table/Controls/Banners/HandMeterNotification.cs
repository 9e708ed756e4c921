/*
 * A FeatureNotice that puts itself into the room's Back panel and, when accepted, turns on the
 * HandMeter setting before the room follows it.
 */
namespace Vell.Client;

/// <summary>Presents the hand meter to a new player.</summary>
public sealed class HandMeterNotification : FeatureNotice
{
    public HandMeterNotification(Room room)
        : base("📈", Localization.Text("Notice/HandMeter"), Localization.Text("Notice/HandMeterMessage"), () => TurnOn(room))
    {
        room.Back.Children.Add(this);
    }

    static void TurnOn(Room room)
    {
        Values.PlayerSettings.HandMeter = true;
        room.FollowSettings();
    }
}
