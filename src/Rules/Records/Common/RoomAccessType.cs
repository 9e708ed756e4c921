/*
 * Lists the kinds of access to a room; an unset value reads as Public.
 */
namespace Vell.Rules;

public enum RoomAccessType { Public, Private, Invite, Vip }
