namespace Vell.Client;

public sealed record PokerEventGroupModel(PokerEventScheduleResponse EventModel)
    : LobbyGroupModel(LobbyGroupModelType.PokerEvent, EventModel.OrderIndex);
