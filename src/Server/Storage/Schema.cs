namespace Vell.Server;

/// <summary>
/// The versions of the saved world. A new member or a new state needs none. Whoever renames, moves or retypes one that was released adds a migration,
/// in SQL, so that it does not change with the types.
/// </summary>
static class Schema
{
    /// <summary>Entry n leads from version n to the next.</summary>
    static readonly string[] Migrations = [
        // Bingo and the jackpot races keep states of their own.
        """
        INSERT INTO documents
        SELECT 'Race', 'SitNGo/' || ring, json_object(
            'PlayedUntil', max(seen), 'Current', sum(points),
            'Racers', json_group_array(json_object('UserId', id, 'Score', json_object('Points', points))))
        FROM (
            SELECT account.id, account.json ->> '$.LastOnline' AS seen, race.key AS ring, race.value AS points
            FROM (SELECT * FROM documents WHERE kind = 'account' AND json_valid(json)) AS account, json_each(account.json, '$.RacePoints') AS race
            ORDER BY points DESC)
        GROUP BY ring;

        UPDATE documents SET json = json_remove(
            json_set(json, '$.States', json_object('BingoPlayer', json_object('Card', json -> '$.Bingo', 'FreeDue', json -> '$.FreeBingoDue'))),
            '$.Bingo', '$.FreeBingoDue', '$.RacePoints')
        WHERE kind = 'account' AND json_valid(json) AND json -> '$.Bingo' IS NOT NULL;

        INSERT INTO documents
        SELECT 'RaceWinners', 'SitNGo', json_object('Rows', json_group_array(json(json)))
        FROM (SELECT json FROM documents WHERE kind = 'jackpot winner' AND json_valid(json) ORDER BY rowid DESC) HAVING count(*) > 0;

        DELETE FROM documents WHERE kind = 'jackpot winner'
        """,
    ];

    public static int Version => Migrations.Length;

    /// <summary>An older world is first copied to "world.vN.db".</summary>
    public static void Update(WorldFile file, string? folder)
    {
        var version = (int)(long)file.Scalar("PRAGMA user_version")!;
        if (version > Version) throw new DataFolderException(DataFolderException.Causes.Newer, folder!);

        var isNew = file.Scalar("SELECT 1 FROM sqlite_schema WHERE name = 'documents'") is null;
        if (!isNew && version < Version)
        {
            var copy = Path.Combine(folder!, $"world.v{version}.db");
            File.Delete(copy);
            file.Execute("VACUUM INTO $1", copy);
        }

        // Written at every start, which also shows that the file can be.
        file.Transact(() =>
        {
            if (isNew) file.Execute("CREATE TABLE documents (kind TEXT NOT NULL, id TEXT NOT NULL, json TEXT NOT NULL, PRIMARY KEY (kind, id))");
            else foreach (var migration in Migrations.Skip(version)) file.Execute(migration);
            file.Execute($"PRAGMA user_version = {Version}");
        });
    }
}
