namespace Vell.Server;

/// <summary>
/// The seeds of one player in one game of the web service; it is saved with the account. The hash of the secret seed is published
/// before a round and the seed itself after it, so that nobody can choose the outcome and everybody can check it.
/// </summary>
public sealed class FairSeeds
{
    const int SecretLength = 32, PlayerLength = 10, LongestPlayerSeed = 64;

    public string Secret { get; set; } = NewSecret();
    public string Player { get; set; } = Use.RndmStr(PlayerLength);
    public string? LastSecret { get; set; }
    public string? LastPlayer { get; set; }

    public string Commitment => Use.Sha256(Secret);

    /// <summary>As they travel: the revealed seed of the last round, and the hash of the next one.</summary>
    public string?[] ServerPair => [LastSecret, Commitment];

    public string?[] PlayerPair => [LastPlayer, Player];

    public static string NewSecret() => Use.RndmStr(SecretLength);

    /// <summary>What counts of a seed that a player has sent.</summary>
    public static string Clean(string? seed) => Use.UsableSeed(seed is { Length: <= LongestPlayerSeed } ? seed : null);

    /// <summary>
    /// For the console: a secret seed that gives a wanted outcome. It is not the one that was announced, and the check
    /// shows that.
    /// </summary>
    public static string Search(Func<string, bool> isWanted)
    {
        var secret = NewSecret();
        while (!isWanted(secret)) secret = NewSecret();
        return secret;
    }

    public string SetPlayer(string? seed) => Player = Clean(seed);

    /// <summary>Uses the seeds up and returns their hash, from which the round follows.</summary>
    /// <param name="isWanted">For the console: says of a hash whether it gives the outcome that is to be forced.</param>
    public string Draw(Func<string, bool>? isWanted = null)
    {
        LastSecret = isWanted is null ? Secret : Search(secret => isWanted(Use.Sha256(secret + Player)));
        LastPlayer = Player;
        Secret = NewSecret();
        return Use.Sha256(LastSecret + LastPlayer);
    }
}
