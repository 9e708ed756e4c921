using Microsoft.Data.Sqlite;
using Changes = System.Collections.Generic.OrderedDictionary<(string Kind, string Id), string?>;

namespace Vell.Server;

/// <summary>The world's JSON documents, by kind and id. What a step writes is seen at once, and reaches the file with the whole step or not at all.</summary>
sealed class Database(WorldFile file, Action<string> log) : IDisposable
{
    public const string UnreadableKind = "unreadable";

    // A null is a deletion.
    readonly Changes _ofStep = [], _unsaved = [];
    readonly Dictionary<string, int> _journalLengths = [];

    public WorldFile File => file;

    /// <summary>Steps have ended that the file has yet to take.</summary>
    public bool IsBehind => _unsaved.Count > 0;

    public bool HasStepChanges => _ofStep.Count > 0;

    /// <summary>Something was set aside in this run, and no player has been told.</summary>
    public bool HasUntoldLoss { get; set; }

    /// <summary>All documents of a kind, the oldest first.</summary>
    /// <param name="isSound">What it refuses counts as unreadable.</param>
    public List<T> Read<T>(string kind, Func<T, bool>? isSound = null) where T : class
    {
        var rows = new OrderedDictionary<string, string?>(file.Pairs("SELECT id, json FROM documents WHERE kind = $1 ORDER BY rowid", kind));
        foreach (var (key, json) in _unsaved.Concat(_ofStep).Where(change => change.Key.Kind == kind)) rows[key.Id] = json;
        return [.. rows.Select(row => Parse(kind, row.Key, row.Value, isSound)).OfType<T>()];
    }

    public T? Read<T>(string kind, string id) where T : class => Parse<T>(kind, id, TextOf(kind, id));

    public string? TextOf(string kind, string id) => _ofStep.TryGetValue((kind, id), out var json) || _unsaved.TryGetValue((kind, id), out json)
        ? json
        : (string?)file.Scalar("SELECT json FROM documents WHERE kind = $1 AND id = $2", kind, id);

    public void Write(string kind, string id, object document)
    {
        var json = Json.WriteWhole(document);
        if (json != TextOf(kind, id)) _ofStep[(kind, id)] = json;
    }

    /// <summary>Adds to a journal, of which the newest <paramref name="keep"/> entries stay.</summary>
    public void Append(string kind, object document, int keep = 500)
    {
        Write(kind, Use.NewGuid, document);
        _journalLengths[kind] = keep;
    }

    public void Delete(string kind, string id) => _ofStep[(kind, id)] = null;

    /// <summary>Keeps a text that cannot be read, for whoever wants to mend it.</summary>
    public void SetAside(string kind, string id, string json, string reason)
    {
        log($"The saved {kind} \"{id}\" cannot be read, and is kept in world.db under the kind \"{UnreadableKind}\": {reason}");
        _ofStep[(UnreadableKind, $"{kind} {id} {Use.Sha256(json)[..8]}")] = json;
        HasUntoldLoss = true;
    }

    /// <summary>Writes the earlier steps that are left over and this one, in one transaction.</summary>
    /// <exception cref="SqliteException">Nothing was written.</exception>
    public void Save()
    {
        if (_unsaved.Count + _ofStep.Count == 0) return;
        file.Transact(() =>
        {
            foreach (var ((kind, id), json) in _unsaved.Concat(_ofStep))
            {
                if (json is null) file.Execute("DELETE FROM documents WHERE kind = $1 AND id = $2", kind, id);
                else file.Execute("INSERT INTO documents VALUES ($1, $2, $3) ON CONFLICT DO UPDATE SET json = $3", kind, id, json);
            }
            foreach (var (kind, keep) in _journalLengths)
                file.Execute(
                    "DELETE FROM documents WHERE rowid IN (SELECT rowid FROM documents WHERE kind = $1 ORDER BY rowid DESC LIMIT -1 OFFSET $2)",
                    kind, keep);
        });
        _unsaved.Clear();
        _journalLengths.Clear();
        ForgetStep();
    }

    /// <summary>The step stands, though it could not be saved: it goes with the next.</summary>
    public void PostponeStep()
    {
        foreach (var (key, json) in _ofStep) _unsaved[key] = json;
        ForgetStep();
    }

    public void ForgetStep() => _ofStep.Clear();

    public void Dispose() => file.Dispose();

    T? Parse<T>(string kind, string id, string? json, Func<T, bool>? isSound = null) where T : class
    {
        if (json is null) return null;
        if (Json.TryRead<T>(json, out var document, out var failure) && document is not null && isSound?.Invoke(document) != false) return document;
        SetAside(kind, id, json, failure?.Message ?? "It makes no sense.");
        Delete(kind, id);
        return null;
    }
}
