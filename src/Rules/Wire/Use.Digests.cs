using System.Security.Cryptography;
using System.Text;

namespace Vell.Rules;

public static partial class Use
{
    public static string NewGuid => ToMd5(Guid.NewGuid().ToString());

    public static string ToMd5(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    public static string Sha256(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>Announces a seed whose SHA-256 alone gives the outcome.</summary>
    public static string Sha512(string text) => Convert.ToHexStringLower(SHA512.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>Whether a revealed seed is the one that was announced, by its hash or in the clear. None for what is neither.</summary>
    public static bool? IsKept(string seed, string? announced) => announced?.Length switch
    {
        _ when announced == seed => true,
        64 => Sha256(seed).Equals(announced, StringComparison.OrdinalIgnoreCase),
        128 => Sha512(seed).Equals(announced, StringComparison.OrdinalIgnoreCase),
        _ => null,
    };

    /// <summary>The signature of a web request.</summary>
    public static string Tos(string s) => ToMd5(BuildSettings.Current.SignaturePrefix + s);

    /// <summary>The name of the header that carries the signature.</summary>
    public static string Hdr(string? ignored = null) => BuildSettings.Current.SignatureHeader;

    public static string RndmStr(int length) => RandomNumberGenerator.GetString("abcdefghijklmnopqrstuvwxyz0123456789", length);

    /// <summary>A seed that is empty or only dots cannot travel in a path, so a fresh one takes its place.</summary>
    public static string UsableSeed(string? seed) => string.IsNullOrWhiteSpace(seed?.Trim('.')) ? RndmStr(10) : seed;
}
