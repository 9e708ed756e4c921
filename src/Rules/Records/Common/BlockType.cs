namespace Vell.Rules;

/// <summary>What a player no longer wants from another one.</summary>
public enum BlockType { Invite, GameInvite, Emoji, Message, ChipSend, FriendState }
