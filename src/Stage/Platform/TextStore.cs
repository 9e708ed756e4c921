using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vell.Stage;

/// <summary>Texts by key. The vault, if there is one, is read and written in the background; changes in quick succession share one write.</summary>
sealed class TextStore
{
    readonly Lock gate = new();
    readonly ITextVault? vault;
    readonly Task<Dictionary<string, string>> entries;
    Task saving = Task.CompletedTask;
    bool saveIsDue;

    public TextStore(ITextVault? vault = null)
    {
        this.vault = vault;
        entries = vault is null ? Task.FromResult(new Dictionary<string, string>()) : Task.Run(Load);
    }

    public string? Get(string key)
    {
        lock (gate)
            return entries.Result.GetValueOrDefault(key);
    }

    /// <summary>Null deletes the key.</summary>
    public void Set(string key, string? value)
    {
        lock (gate)
        {
            if (entries.Result.GetValueOrDefault(key) == value)
                return;
            if (value is null)
                entries.Result.Remove(key);
            else
                entries.Result[key] = value;

            if (vault is null || saveIsDue)
                return;
            saveIsDue = true;
            saving = saving.ContinueWith(_ => Faults.Guard("Saving settings", Save), TaskScheduler.Default);
        }
    }

    /// <summary>Waits until every change so far is written.</summary>
    public void Flush() => saving.Wait();

    Dictionary<string, string> Load()
    {
        var loaded = new Dictionary<string, string>();
        Faults.Guard("Reading settings", () =>
        {
            using var document = JsonDocument.Parse(vault!.Read() ?? "{}");
            foreach (var entry in document.RootElement.EnumerateObject())
                loaded[entry.Name] = entry.Value.ToString();
        });
        return loaded;
    }

    void Save()
    {
        var document = new JsonObject();
        lock (gate)
        {
            saveIsDue = false;
            foreach (var (key, value) in entries.Result)
                document[key] = value;
        }
        vault!.Write(document.ToJsonString());
    }
}
