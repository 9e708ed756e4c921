using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vell.Stage;

/// <summary>Texts by key. The vault, if there is one, is read and written in the background; changes in quick succession share one write.</summary>
sealed class TextStore
{
    readonly Lock _gate = new();
    readonly ITextVault? _vault;
    readonly Task<Dictionary<string, string>> _entries;
    Task _saving = Task.CompletedTask;
    bool _saveIsDue;

    public TextStore(ITextVault? vault = null)
    {
        _vault = vault;
        _entries = vault is null ? Task.FromResult(new Dictionary<string, string>()) : Task.Run(Load);
    }

    public string? Get(string key)
    {
        lock (_gate)
            return _entries.Result.GetValueOrDefault(key);
    }

    /// <summary>Null deletes the key.</summary>
    public void Set(string key, string? value)
    {
        lock (_gate)
        {
            if (_entries.Result.GetValueOrDefault(key) == value)
                return;
            if (value is null)
                _entries.Result.Remove(key);
            else
                _entries.Result[key] = value;

            if (_vault is null || _saveIsDue)
                return;
            _saveIsDue = true;
            _saving = _saving.ContinueWith(_ => Faults.Guard("Saving settings", Save), TaskScheduler.Default);
        }
    }

    /// <summary>Waits until every change so far is written.</summary>
    public void Flush() => _saving.Wait();

    Dictionary<string, string> Load()
    {
        var loaded = new Dictionary<string, string>();
        Faults.Guard("Reading settings", () =>
        {
            using var document = JsonDocument.Parse(_vault!.Read() ?? "{}");
            foreach (var entry in document.RootElement.EnumerateObject())
                loaded[entry.Name] = entry.Value.ToString();
        });
        return loaded;
    }

    void Save()
    {
        var document = new JsonObject();
        lock (_gate)
        {
            _saveIsDue = false;
            foreach (var (key, value) in _entries.Result)
                document[key] = value;
        }
        _vault!.Write(document.ToJsonString());
    }
}
