namespace Vell.Rules;

/// <summary>The referral programme: its codes, and what the local server pays.</summary>
public static class ReferralRules
{
    public const int LongestCode = 20;

    /// <summary>For a player who redeems a first code, and for the referrer once that player has reached <see cref="LevelForReferrer"/>.</summary>
    public const long Welcome = 50_000_000;

    public const int LevelForReferrer = 10;

    /// <summary>The referrer earns this much of each prize for a new level, on top of it.</summary>
    public const int LevelPercent = 25;

    /// <summary>The player's id, or the beginning of one that is longer than a code may be. Its case does not matter.</summary>
    public static string CodeOf(string userId) => userId[..Math.Min(userId.Length, LongestCode)];
}
