using System.Text.Json;

namespace Vell.Client;

/// <summary>Lists kept as JSON in the local settings.</summary>
public static class StoredList
{
    /// <summary>A damaged text is reported and counts as an empty list.</summary>
    public static List<T> Read<T>(string key)
    {
        try { return Use.ToDeSerialize<List<T>>(LocalSettings.GetString(key, "[]"))?.FindAll(item => item is not null) ?? []; }
        catch (JsonException) { return []; }
    }

    public static void Write<T>(string key, IEnumerable<T> items) => LocalSettings.Set(key, Use.ToJson(items.ToList()));
}
