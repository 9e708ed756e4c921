using System.ComponentModel;
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;

namespace Vell.Stage;

/// <summary>
/// The keychain of macOS or the Secret Service of a Linux desktop, reached through their own tools. The secret travels on standard input,
/// never on a command line. Where the keyring is missing, locked or refuses, a private file takes the changes until it answers.
/// </summary>
sealed class KeyringVault(string path) : ITextVault
{
    const string Service = "Vell";
    const int NotFoundOnMac = 44;

    internal static readonly TimeSpan UsualPatienceToWrite = TimeSpan.FromSeconds(1);

    /// <summary>The player may have to type a password.</summary>
    static readonly TimeSpan PatienceToRead = TimeSpan.FromSeconds(30);

    readonly CancellationTokenSource _end = new();
    readonly PrivateFile _changes = new(path);
    readonly string _account = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(path))))[..16];

    /// <summary>It must not keep the program from ending.</summary>
    internal static TimeSpan PatienceToWrite { get; set; } = UsualPatienceToWrite;

    /// <summary>The keyring has said what it keeps. Before that, to write would be to replace what nobody has read.</summary>
    public bool HasAnswered { get; private set; }

    public IReadOnlyList<string> Read()
    {
        HasAnswered = TryReadKeyring(PatienceToRead, out var kept);
        return kept is null ? _changes.Read() : [kept, .. _changes.Read()];
    }

    public void Write(string text)
    {
        HasAnswered = HasAnswered && Store(text) && TryReadKeyring(PatienceToWrite, out var kept) && kept == text;
        if (HasAnswered) _changes.Delete();
        else _changes.Write(text);
    }

    public void SetAside() => _changes.SetAside();

    /// <summary>The program ends, and with it the tool that still asks the player for a password.</summary>
    public void StopAsking()
    {
        if (!HasAnswered) _end.Cancel();
    }

    bool Store(string text)
    {
        var secret = Convert.ToBase64String(Encoding.UTF8.GetBytes(text));
        var (isDone, _) = OperatingSystem.IsMacOS()
            ? Run(PatienceToWrite, "security", ["-i"], $"add-generic-password -U -s {Service} -a {_account} -w {secret}\n")
            : Run(PatienceToWrite, "secret-tool", ["store", $"--label={Service}", "service", Service, "account", _account], secret);
        return isDone;
    }

    /// <summary>True with null if there is certainly no entry. "secret-tool lookup" fails alike for none and for a locked one, so this searches.</summary>
    bool TryReadKeyring(TimeSpan patience, out string? text)
    {
        var (isDone, output) = OperatingSystem.IsMacOS()
            ? Run(patience, "security", ["find-generic-password", "-s", Service, "-a", _account, "-w"])
            : Run(patience, "secret-tool", ["search", "--unlock", "service", Service, "account", _account]);
        var secret = OperatingSystem.IsMacOS() ? output : output.Split('\n').FirstOrDefault(line => line.StartsWith("secret = "))?["secret = ".Length..];
        var bytes = new byte[secret?.Length ?? 0];
        var isRead = Convert.TryFromBase64String(secret ?? "", bytes, out var length) && length > 0;
        text = isRead ? Encoding.UTF8.GetString(bytes, 0, length) : null;
        return isDone && (isRead || output == "");
    }

    /// <returns>Not done when the tool is missing, fails or does not answer.</returns>
    (bool IsDone, string Output) Run(TimeSpan patience, string tool, string[] arguments, string input = "")
    {
        try
        {
            using var process = Process.Start(new ProcessStartInfo(tool, arguments)
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            using var end = _end.Token.Register(process.Kill);
            var output = process.StandardOutput.ReadToEndAsync();
            process.StandardInput.Write(input);
            process.StandardInput.Close();
            if (process.WaitForExit(patience))
                return (process.ExitCode == 0 || OperatingSystem.IsMacOS() && process.ExitCode == NotFoundOnMac, output.Result.Trim());
            process.Kill();
        }
        catch (Exception fault) when (fault is Win32Exception or IOException) { }
        return (false, "");
    }
}
