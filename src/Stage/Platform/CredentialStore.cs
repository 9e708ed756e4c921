namespace Vell.Stage;

/// <summary>
/// Tokens and password digests, kept in the system's protected store where there is one, else in a file that only the user can read.
/// Every change saves itself; until <see cref="Open"/> they live in memory only.
/// </summary>
public static class CredentialStore
{
    static TextStore _store = new();
    static KeyringVault? _keyring;

    static CredentialStore() => AppDomain.CurrentDomain.ProcessExit += (_, _) => End();

    /// <summary>The store has been read, for which the player may have had to unlock it. Until then, to ask for an entry is to wait.</summary>
    public static Task Ready => _store.Ready;

    /// <summary>The system's keyring is locked or does not answer, so entries may be missing.</summary>
    public static bool IsLocked => _keyring is { HasAnswered: false };

    /// <param name="path">The file to fall back on. It also tells the entries of two data folders apart in the system's store.</param>
    public static void Open(string path)
    {
        _keyring = OperatingSystem.IsWindows() ? null : new(path);
        Switch(OperatingSystem.IsWindows() ? new WindowsVault(new PrivateFile(path)) : _keyring);
    }

    /// <summary>Lets go of the store and starts empty, in memory.</summary>
    public static void Reset()
    {
        _keyring = null;
        Switch(null);
    }

    public static void Flush() => _store.Flush();

    public static bool Has(string key) => _store.Get(key) is not null;

    public static string? Get(string key) => _store.Get(key);

    public static void Set(string key, string value) => _store.Set(key, value);

    public static void Delete(string key) => _store.Set(key, null);

    internal static void End()
    {
        _keyring?.StopAsking();
        Flush();
    }

    static void Switch(ITextVault? vault)
    {
        Flush();
        _store = new TextStore(vault);
    }
}
