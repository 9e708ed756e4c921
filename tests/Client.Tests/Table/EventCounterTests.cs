/*
 * Makes two events earn points at nearly the same time and checks that the counter shows each
 * number with its own event's name.
 */
namespace Vell.Client.Tests;

public class EventCounterTests : TableControlTest
{
    [AvaloniaFact]
    public void A_number_never_stands_beside_the_name_of_another_event()
    {
        Values.Scripts.Room = Room;
        Room.CurrentUserSitNo = 0;
        Values.BonusState.Events = [Running("spin", PokerEventType.Spin, 63, "Orchard"), Running("heat", PokerEventType.AlbumEvent, 2)];
        Earn("spin");
        // This comes while the first event is due to be shown and must not replace its 63 or its
        // name.
        Earn("heat");
        Clock.Step(1);
        Assert.Equal((63, "Orchard"), (Room.EventCounter.TotalAmount.Amount, Room.EventCounter.EventName.Text));
        // The reward of 1 lifts the event from 2 points to 3. It has no name of its own, so the
        // theme's is shown.
        Earn("heat", rewarded: 1);
        Clock.Step(2.5);
        Assert.Equal((3, EventTheme.Of(PokerEventType.AlbumEvent).Name), (Room.EventCounter.TotalAmount.Amount, Room.EventCounter.EventName.Text));
    }

    static void Earn(string id, long rewarded = 0) =>
        EventCounter.UpdatePoint(new() { EventId = id, Current = 10, Target = 40, Reward = 20, Rewarded = rewarded });

    static PokerEventScheduleResponse Running(string id, PokerEventType type, long points, string name = "") =>
        new() { Event = new() { Id = id, Type = type, Name = name }, UserEvent = new() { EventId = id, Point = points } };
}
