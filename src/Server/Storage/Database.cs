using Microsoft.Data.Sqlite;

namespace Vell.Server;

/// <summary>The world on disk: JSON documents by kind and id, in one SQLite file.</summary>
sealed class Database : IDisposable
{
    readonly FileStream? _claim;
    readonly SqliteConnection _connection;

    /// <exception cref="IOException">Another server has the folder: each holds the accounts in memory, and would write over the other's.</exception>
    public Database(string? folder)
    {
        if (folder is not null)
            _claim = File.Open(Path.Combine(Directory.CreateDirectory(folder).FullName, "world.lock"), FileMode.Create, FileAccess.Write, FileShare.None);
        var source = folder is null ? ":memory:" : Path.Combine(folder, "world.db");
        _connection = new(new SqliteConnectionStringBuilder { DataSource = source, Pooling = false }.ToString());
        _connection.Open();
        Execute("""
            PRAGMA journal_mode = WAL;
            PRAGMA synchronous = NORMAL;
            CREATE TABLE IF NOT EXISTS documents (kind TEXT NOT NULL, id TEXT NOT NULL, json TEXT NOT NULL, PRIMARY KEY (kind, id))
            """);
    }

    /// <summary>All documents of a kind, the oldest first.</summary>
    public List<T> Read<T>(string kind)
    {
        using var command = Command("SELECT json FROM documents WHERE kind = $1 ORDER BY rowid", kind);
        using var rows = command.ExecuteReader();
        var documents = new List<T>();
        while (rows.Read()) documents.Add(Json.Read<T>(rows.GetString(0))!);
        return documents;
    }

    public T? Read<T>(string kind, string id)
    {
        using var command = Command("SELECT json FROM documents WHERE kind = $1 AND id = $2", kind, id);
        return Json.Read<T>((string?)command.ExecuteScalar());
    }

    public void Write(string kind, string id, object document) =>
        Execute("INSERT INTO documents VALUES ($1, $2, $3) ON CONFLICT DO UPDATE SET json = $3", kind, id, Json.WriteWhole(document));

    /// <summary>Adds to a journal, of which the newest <paramref name="keep"/> entries stay.</summary>
    public void Append(string kind, object document, int keep = 500)
    {
        Write(kind, Use.NewGuid, document);
        Execute("DELETE FROM documents WHERE rowid IN (SELECT rowid FROM documents WHERE kind = $1 ORDER BY rowid DESC LIMIT -1 OFFSET $2)", kind, keep);
    }

    public void Delete(string kind, string id) => Execute("DELETE FROM documents WHERE kind = $1 AND id = $2", kind, id);

    public SqliteTransaction BeginTransaction() => _connection.BeginTransaction();

    public void Dispose()
    {
        _connection.Dispose();
        _claim?.Dispose();
    }

    void Execute(string sql, params ReadOnlySpan<object> values)
    {
        using var command = Command(sql, values);
        command.ExecuteNonQuery();
    }

    SqliteCommand Command(string sql, params ReadOnlySpan<object> values)
    {
        var command = _connection.CreateCommand();
        command.CommandText = sql;
        foreach (var value in values) command.Parameters.AddWithValue($"${command.Parameters.Count + 1}", value);
        return command;
    }
}
