/*
 * Lists the screens a client can be on; None is 0, the value of an unset field.
 */
namespace Vell.Rules;

public enum ClientActiveScreen { None, Lobby, Room, LobbyChat, Hilo, VideoPoker, CoinFlip, SpinPoker, Mine, TrioWheel, EventSpin }
