using System.Security.Cryptography;

namespace Vell.Server;

/// <summary>A salted, slow hash. It is taken of the password's MD5 digest, since that is all the automatic sign-in sends.</summary>
sealed record Password(byte[] Salt, byte[] Hash)
{
    public static Password Of(string typed)
    {
        var salt = RandomNumberGenerator.GetBytes(16);
        return new(salt, Derive(Use.ToMd5(typed), salt));
    }

    public bool Matches(string? sent, bool isDigest) =>
        sent is not null && CryptographicOperations.FixedTimeEquals(Hash, Derive(isDigest ? sent : Use.ToMd5(sent), Salt));

    static byte[] Derive(string digest, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(digest, salt, 100_000, HashAlgorithmName.SHA512, 32);
}
