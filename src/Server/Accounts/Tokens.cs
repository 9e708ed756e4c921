namespace Vell.Server;

/// <summary>The access tokens. They end with the server: a client that is told so signs in again by itself.</summary>
sealed class Tokens(World world)
{
    /// <summary>Longer than anyone leaves the game open: the first press after that would be lost.</summary>
    const int Lifetime = 30 * 86_400;

    readonly Dictionary<string, (string UserId, long Ends)> _issued = [];

    public string Issue(Account account)
    {
        var token = Use.RndmStr(40);
        _issued[token] = (account.Id, world.Now + Lifetime);
        return token;
    }

    public Account? OwnerOf(string? token) =>
        _issued.TryGetValue(token ?? "", out var grant) && grant.Ends > world.Now ? world.Accounts.Find(grant.UserId) : null;

    /// <summary>Ends the player's access from other devices.</summary>
    public void KeepOnly(string token, Account account)
    {
        foreach (var other in _issued.Where(issued => issued.Value.UserId == account.Id && issued.Key != token)) _issued.Remove(other.Key);
    }

    public void ExpireAll() => _issued.Clear();
}
