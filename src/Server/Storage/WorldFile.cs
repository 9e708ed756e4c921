using Microsoft.Data.Sqlite;
using static Vell.Rules.DataFolderException;

namespace Vell.Server;

/// <summary>The SQLite file of a world: opened by one server at a time, checked, and brought up to this version.</summary>
sealed class WorldFile : IDisposable
{
    const int Corrupt = 11, NotADatabase = 26;

    readonly FileStream? _claim;
    readonly SqliteConnection _connection = new();

    /// <param name="folder">Without one the file is in memory.</param>
    /// <exception cref="DataFolderException" />
    public WorldFile(string? folder)
    {
        var source = folder is null ? ":memory:" : Path.Combine(folder, "world.db");
        var (begun, isNew) = (source + ".new", false);
        try
        {
            if (folder is not null) _claim = Claim(folder);
            isNew = folder is not null && !Path.Exists(source) && !File.Exists(source + "-wal");
            // SQLite would begin a new world where the old one is missing or emptied, and throw away the journal beside it.
            if (folder is not null && !isNew && new FileInfo(source) is not { Exists: true, Length: > 0 })
                throw new DataFolderException(Causes.Damaged, folder);
            if (isNew)
            {
                // It gets its name when it is whole, so that a kill leaves a world or none.
                DeleteBegun();
                Open(begun);
                _connection.Close();
                File.Move(begun, source);
            }
            Open(source);
        }
        catch (Exception failure) when (folder is not null && failure is IOException or UnauthorizedAccessException or SqliteException)
        {
            _connection.Dispose();
            if (isNew) DeleteBegun();
            Dispose();
            if (failure is DataFolderException) throw;
            var isDamaged = failure is SqliteException { SqliteErrorCode: Corrupt or NotADatabase };
            throw new DataFolderException(isDamaged ? Causes.Damaged : Causes.Unwritable, folder, failure);
        }

        void Open(string path)
        {
            _connection.ConnectionString = new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 1 }.ToString();
            _connection.Open();
            if (Scalar("PRAGMA quick_check") is not "ok") throw new DataFolderException(Causes.Damaged, folder!);
            Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL");
            Schema.Update(this, folder);
        }

        void DeleteBegun() => Array.ForEach(["", "-wal", "-shm"], part => File.Delete(begun + part));
    }

    /// <param name="values">For $1, $2 and so on.</param>
    public void Execute(string sql, params ReadOnlySpan<object> values)
    {
        using var command = Command(sql, values);
        command.ExecuteNonQuery();
    }

    public object? Scalar(string sql, params ReadOnlySpan<object> values)
    {
        using var command = Command(sql, values);
        return command.ExecuteScalar();
    }

    /// <summary>The rows of a query for two texts.</summary>
    public List<KeyValuePair<string, string?>> Pairs(string sql, params ReadOnlySpan<object> values)
    {
        using var command = Command(sql, values);
        using var rows = command.ExecuteReader();
        var pairs = new List<KeyValuePair<string, string?>>();
        while (rows.Read()) pairs.Add(new(rows.GetString(0), rows.GetString(1)));
        return pairs;
    }

    public void Transact(Action work)
    {
        using var transaction = _connection.BeginTransaction();
        work();
        transaction.Commit();
    }

    public void Dispose()
    {
        _connection.Dispose();
        _claim?.Dispose();
    }

    /// <summary>Each server holds the accounts in memory, and would write over another's.</summary>
    static FileStream Claim(string folder)
    {
        var path = Path.Combine(Directory.CreateDirectory(folder).FullName, "world.lock");
        try
        {
            return File.Open(path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException failure) when (IsLocked(failure))
        {
            throw new DataFolderException(Causes.InUse, folder, failure);
        }
    }

    /// <summary>EWOULDBLOCK on Linux and on macOS, a sharing violation on Windows.</summary>
    static bool IsLocked(IOException failure) =>
        failure.HResult == (OperatingSystem.IsWindows() ? unchecked((int)0x80070020) : OperatingSystem.IsMacOS() ? 35 : 11);

    SqliteCommand Command(string sql, ReadOnlySpan<object> values)
    {
        var command = _connection.CreateCommand();
        command.CommandText = sql;
        foreach (var value in values) command.Parameters.AddWithValue($"${command.Parameters.Count + 1}", value);
        return command;
    }
}
