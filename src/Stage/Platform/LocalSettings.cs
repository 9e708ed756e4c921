using System.Globalization;

namespace Vell.Stage;

/// <summary>Small values and JSON texts that outlive a run. Every change saves itself; until <see cref="Open"/> they live in memory only.</summary>
public static class LocalSettings
{
    static TextStore _store = new();

    static LocalSettings() => AppDomain.CurrentDomain.ProcessExit += (_, _) => Flush();

    /// <summary>The file could be read only in part. It is kept beside the new one, with ".damaged" added to its name.</summary>
    public static bool WasDamaged => _store.WasDamaged;

    public static void Open(string path) => Switch(new PrivateFile(path));

    /// <summary>Lets go of the file and starts empty, in memory.</summary>
    public static void Reset() => Switch(null);

    public static void Flush() => _store.Flush();

    public static bool Has(string key) => _store.Get(key) is not null;

    public static string GetString(string key, string fallback = "") => _store.Get(key) ?? fallback;

    public static int GetInt(string key, int fallback = 0) => int.TryParse(_store.Get(key), CultureInfo.InvariantCulture, out var value) ? value : fallback;

    public static float GetFloat(string key, float fallback = 0) =>
        float.TryParse(_store.Get(key), CultureInfo.InvariantCulture, out var value) ? value : fallback;

    public static void Set(string key, string value) => _store.Set(key, value);

    public static void Set(string key, int value) => _store.Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Set(string key, float value) => _store.Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Delete(string key) => _store.Set(key, null);

    static void Switch(ITextVault? vault)
    {
        Flush();
        _store = new TextStore(vault);
    }
}
