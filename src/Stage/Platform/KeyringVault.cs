using System.ComponentModel;
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;

namespace Vell.Stage;

/// <summary>
/// The keychain of macOS or the Secret Service of a Linux desktop, reached through their own tools. The secret travels on standard input,
/// never on a command line. Where the keyring is missing or refuses, a private file takes its place; that file exists only while it is the newer copy.
/// </summary>
sealed class KeyringVault(string path) : ITextVault
{
    const string Service = "Vell";
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    readonly PrivateFile _fallback = new(path);
    readonly string _account = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(path))))[..16];

    public string? Read() => _fallback.Read() ?? ReadKeyring();

    public void Write(string text)
    {
        var secret = Convert.ToBase64String(Encoding.UTF8.GetBytes(text));
        var answer = OperatingSystem.IsMacOS()
            ? Run("security", ["-i"], $"add-generic-password -U -s {Service} -a {_account} -w {secret}\n")
            : Run("secret-tool", ["store", $"--label={Service}", "service", Service, "account", _account], secret);

        if (answer is not null && ReadKeyring() == text)
            _fallback.Delete();
        else
            _fallback.Write(text);
    }

    string? ReadKeyring()
    {
        var secret = OperatingSystem.IsMacOS()
            ? Run("security", ["find-generic-password", "-s", Service, "-a", _account, "-w"])
            : Run("secret-tool", ["lookup", "service", Service, "account", _account]);
        var bytes = new byte[secret?.Length ?? 0];
        return secret is { Length: > 0 } && Convert.TryFromBase64String(secret, bytes, out var length) ? Encoding.UTF8.GetString(bytes, 0, length) : null;
    }

    /// <summary>What the tool printed, or null when it is missing, fails or does not answer.</summary>
    static string? Run(string tool, string[] arguments, string input = "")
    {
        try
        {
            using var process = Process.Start(new ProcessStartInfo(tool, arguments)
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            var output = process.StandardOutput.ReadToEndAsync();
            process.StandardInput.Write(input);
            process.StandardInput.Close();
            if (process.WaitForExit(Patience))
                return process.ExitCode == 0 ? output.Result.Trim() : null;
            process.Kill();
            return null;
        }
        catch (Exception fault) when (fault is Win32Exception or IOException)
        {
            return null;
        }
    }
}
