/*
 * Wraps a dynamic offer as a list entry; without a game mode, its Mode is Any.
 */
namespace Vell.Client;

public sealed record DynamicOfferGroupModel(OfferScheduleResult OfferSchedule)
    : LobbyGroupModel(LobbyGroupModelType.DynamicOffer, OfferSchedule.OrderIndex, imageUrl: OfferSchedule.Model?.LobbyImage);
