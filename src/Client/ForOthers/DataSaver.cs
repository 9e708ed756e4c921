using System.Text.Json;

namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>Records as JSON files in the data folder, a file a name.</summary>
public static class DataSaver
{
    public static void saveData<T>(T record, string name) => Try($"Failed To PlayerInfo Data to: {name}", () =>
    {
        Directory.CreateDirectory(Path.GetDirectoryName(PathOf(name))!);
        File.WriteAllText(PathOf(name), Json.Write(record, indented: true));
        return true;
    });

    public static T? loadData<T>(string name) =>
        File.Exists(PathOf(name)) ? Try($"Failed To Load Data from: {name}", () => Json.Read<T>(File.ReadAllText(PathOf(name)))) : default;

    public static bool deleteData(string name) => File.Exists(PathOf(name)) && Try($"Failed To Delete Data: {name}", () =>
    {
        File.Delete(PathOf(name));
        return true;
    });

    static string PathOf(string name) => DataFolder.PathOf(Path.Combine("data", Uri.EscapeDataString(name) + ".txt"));

    static T? Try<T>(string failure, Func<T?> work)
    {
        try { return work(); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or JsonException)
        {
            Logger.Note($"{failure} Error: {fault.Message}");
            return default;
        }
    }
}
