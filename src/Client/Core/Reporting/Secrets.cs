using System.Collections.Immutable;
using System.Text.RegularExpressions;

namespace Vell.Client;

/// <summary>Takes tokens, passwords, receipts and the like out of whatever goes into a log.</summary>
public static partial class Secrets
{
    const string Stars = "***";

    /// <summary>Replaced as a whole, since any thread may report.</summary>
    static ImmutableHashSet<string> _known = [];

    /// <summary>Names a value that is to be masked wherever it turns up, such as the device's identifier.</summary>
    public static void Add(string? secret)
    {
        if (secret?.Length >= 8) ImmutableInterlocked.Update(ref _known, known => known.Add(secret));
    }

    public static string Mask(string? text) =>
        _known.Aggregate(InAddress().Replace(Member().Replace(text ?? "", $"$1{Stars}"), Stars), (masked, secret) => masked.Replace(secret, Stars));

    // The closing quote is not asked for: damaged replies end anywhere.
    [GeneratedRegex("""("(?:token|key|pw|password|newPassword|receipt|notificationToken|anonymousId)"\s*:\s*")(?:[^"\\]|\\.)*""", RegexOptions.IgnoreCase)]
    private static partial Regex Member();

    [GeneratedRegex("""(?<=\bpw=)[^&\s"]+""")]
    private static partial Regex InAddress();
}
