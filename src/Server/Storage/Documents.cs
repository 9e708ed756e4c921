namespace Vell.Server;

/// <summary>The states of the world that belong to no account. Each is read at its first use, and written with the step that changed it.</summary>
sealed class Documents(Database database)
{
    /// <summary>Null where there is known to be none.</summary>
    readonly Dictionary<(string Kind, string Id), object?> _known = [];

    readonly HashSet<(string Kind, string Id)> _changed = [];

    public T? Peek<T>(string id) where T : class
    {
        var key = (StateKey<T>.Name, id);
        if (!_known.TryGetValue(key, out var document)) document = _known[key] = database.Read<T>(key.Name, id);
        return (T?)document;
    }

    public T Edit<T>(string id) where T : class, new()
    {
        var document = Peek<T>(id) ?? new();
        Set(id, document);
        return document;
    }

    public void Set<T>(string id, T? document) where T : class
    {
        _known[(StateKey<T>.Name, id)] = document;
        _changed.Add((StateKey<T>.Name, id));
    }

    public void WriteChanges()
    {
        foreach (var key in _changed)
        {
            if (_known[key] is { } document) database.Write(key.Kind, key.Id, document);
            else database.Delete(key.Kind, key.Id);
        }
    }

    public void EndStep() => _changed.Clear();

    /// <summary>What the step changed is read anew.</summary>
    public void RollBack()
    {
        foreach (var key in _changed) _known.Remove(key);
        EndStep();
    }
}
