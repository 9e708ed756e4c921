/*
 * Wraps a running poker event as a list entry, once IsListed has let it through.
 */
namespace Vell.Client;

public sealed record PokerEventGroupModel(PokerEventScheduleResponse EventModel)
    : LobbyGroupModel(LobbyGroupModelType.PokerEvent, EventModel.OrderIndex, imageUrl: EventModel.Event.LobbyButtonIcon)
{
    /// <summary>
    /// A null event or icon fails the pattern too, so Build never wraps an event without its
    /// picture.
    /// </summary>
    public static bool IsListed(PokerEventScheduleResponse running) =>
        running is { TimeLeft: > 0, Event.LobbyButtonIcon.Length: > 0, UserEvent: not null };
}
