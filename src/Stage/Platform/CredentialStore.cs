namespace Vell.Stage;

/// <summary>
/// Tokens and password digests, kept in the system's protected store where there is one, else in a file that only the user can read.
/// Every change saves itself; until <see cref="Open"/> they live in memory only.
/// </summary>
public static class CredentialStore
{
    static TextStore _store = new();

    static CredentialStore() => AppDomain.CurrentDomain.ProcessExit += (_, _) => Flush();

    /// <param name="path">The file to fall back on. It also tells the entries of two data folders apart in the system's store.</param>
    public static void Open(string path) => Switch(OperatingSystem.IsWindows() ? new WindowsVault(new PrivateFile(path)) : new KeyringVault(path));

    /// <summary>Lets go of the store and starts empty, in memory.</summary>
    public static void Reset() => Switch(null);

    public static void Flush() => _store.Flush();

    public static bool Has(string key) => _store.Get(key) is not null;

    public static string? Get(string key) => _store.Get(key);

    public static void Set(string key, string value) => _store.Set(key, value);

    public static void Delete(string key) => _store.Set(key, null);

    static void Switch(ITextVault? vault)
    {
        Flush();
        _store = new TextStore(vault);
    }
}
