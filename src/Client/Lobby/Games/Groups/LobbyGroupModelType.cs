/*
 * Tells the kinds of list entry apart, for choosing cell, hint and button text.
 */
namespace Vell.Client;

public enum LobbyGroupModelType { Standard, SitNGo, PokerEvent, DynamicOffer, MiniGame, Video }
