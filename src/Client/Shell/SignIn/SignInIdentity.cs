namespace Vell.Client;

/// <summary>Whom a provider vouches for.</summary>
public sealed record SignInIdentity(string Token, string? Name = null, string? Mail = null);
