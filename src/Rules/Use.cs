namespace Vell.Rules;

/// <summary>The game's small helpers, one file a theme. Those that need the player's state or a control are extension members in the client.</summary>
public static partial class Use;
