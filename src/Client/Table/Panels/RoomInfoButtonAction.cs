namespace Vell.Client;

/// <summary>What the rows of the player list offer.</summary>
public enum RoomInfoButtonAction { Mute, Kick }
