namespace Vell.Client;

/// <summary>The other side of a private conversation.</summary>
/// <param name="Presence">None where it is not known.</param>
public sealed record ChatPartner(string UserId, string Name, string Picture, PlayerOnline? Presence);
