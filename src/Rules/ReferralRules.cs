namespace Vell.Rules;

/// <summary>What the referral programme promises.</summary>
public static class ReferralRules
{
    public const int LongestCode = 20;

    /// <summary>For each of the two when a player first redeems a code.</summary>
    public const long Welcome = 50_000_000;

    /// <summary>The referrer earns this much of each prize for a new level, on top of it.</summary>
    public const int LevelPercent = 25;

    /// <summary>The player's id, or the beginning of one that is longer than a code may be. Its case does not matter.</summary>
    public static string CodeOf(string userId) => userId[..Math.Min(userId.Length, LongestCode)];
}
