/*
 * Keeps texts in a PrivateFile, each encrypted by Windows data protection for the current user and
 * stored as Base64.
 */
using System.Runtime.Versioning;
using System.Security.Cryptography;
using System.Text;

namespace Vell.Stage;

/// <summary>A file encrypted with the key of the Windows account.</summary>
[SupportedOSPlatform("windows")]
sealed class WindowsVault(PrivateFile file) : ITextVault
{
    /// <summary>
    /// Undoes Write in reverse order. An entry that is damaged or was sealed by another account
    /// throws, and the whole read fails with it.
    /// </summary>
    public IReadOnlyList<string> Read() => [.. file.Read().Select(sealedText =>
        Encoding.UTF8.GetString(ProtectedData.Unprotect(Convert.FromBase64String(sealedText), null, DataProtectionScope.CurrentUser)))];

    public void Write(string text) =>
        file.Write(Convert.ToBase64String(ProtectedData.Protect(Encoding.UTF8.GetBytes(text), null, DataProtectionScope.CurrentUser)));

    public void SetAside() => file.SetAside();
}
