using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vell.Stage;

/// <summary>
/// Texts by key. The vault, if there is one, is read and written in the background; changes in quick succession share one write.
/// A deleted key stays as a null, so that a newer text deletes it from an older one too.
/// </summary>
sealed class TextStore
{
    readonly Lock _gate = new();
    readonly ITextVault? _vault;
    readonly Task<Dictionary<string, string?>> _entries;
    Task _saving = Task.CompletedTask;
    bool _saveIsDue, _hasSaveFailed, _wasDamaged;

    public TextStore(ITextVault? vault = null)
    {
        _vault = vault;
        _entries = vault is null ? Task.FromResult(new Dictionary<string, string?>()) : Task.Run(Load);
    }

    /// <summary>The vault has been read. Until then, to ask for an entry is to wait.</summary>
    public Task Ready => _entries;

    /// <summary>The vault's text could be read only in part, and was set aside.</summary>
    public bool WasDamaged
    {
        get
        {
            _entries.Wait();
            return _wasDamaged;
        }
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
            if (_entries.Result.TryGetValue(key, out var before) && before == value)
                return;
            _entries.Result[key] = value;
            SaveSoon();
        }
    }

    /// <summary>Waits until every change so far is written. What a full disk has refused is tried once more.</summary>
    public void Flush()
    {
        _saving.Wait();
        if (!_hasSaveFailed)
            return;
        lock (_gate)
            SaveSoon();
        _saving.Wait();
    }

    Dictionary<string, string?> Load()
    {
        var loaded = new Dictionary<string, string?>();
        Faults.Guard("Reading settings", () =>
        {
            try
            {
                var texts = _vault!.Read();
                foreach (var text in texts) Parse(text, loaded);
                if (texts.Count > 1) _vault.Write(ToJson(loaded));
            }
            catch (Exception failure) when (failure is JsonException or InvalidOperationException or FormatException or CryptographicException
                or IOException or UnauthorizedAccessException)
            {
                _wasDamaged = true;
                _vault!.SetAside();
                _vault.Write(ToJson(loaded));
            }
        });
        return loaded;
    }

    /// <summary>Entry by entry, so that those before a damaged place are kept.</summary>
    static void Parse(string text, Dictionary<string, string?> entries)
    {
        var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text));
        if (!reader.Read() || reader.TokenType != JsonTokenType.StartObject) throw new JsonException();
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var key = reader.GetString()!;
            var value = JsonElement.ParseValue(ref reader);
            entries[key] = value.ValueKind == JsonValueKind.Null ? null : value.ToString();
        }
    }

    static string ToJson(Dictionary<string, string?> entries) =>
        new JsonObject(entries.Select(entry => KeyValuePair.Create(entry.Key, (JsonNode?)entry.Value))).ToJsonString();

    void SaveSoon()
    {
        if (_vault is null || _saveIsDue)
            return;
        _saveIsDue = true;
        _saving = _saving.ContinueWith(_ => Faults.Guard("Saving settings", Save), TaskScheduler.Default);
    }

    void Save()
    {
        string text;
        lock (_gate)
        {
            _saveIsDue = false;
            text = ToJson(_entries.Result);
        }
        _hasSaveFailed = true;
        _vault!.Write(text);
        _hasSaveFailed = false;
    }
}
