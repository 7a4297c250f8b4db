using Microsoft.Data.Sqlite;
using Orvane.Server.Hosting;
using SQLitePCL;

namespace Orvane.Server.Storage;

/// <summary>
/// The server's one file. A transaction is in that file when it returns, or has not happened. A write-ahead log would be faster, but
/// after a kill it holds the last saves, and nobody would notice its loss.
/// </summary>
sealed class Database : IDisposable
{
    const string TABLES = """
        PRAGMA journal_mode = TRUNCATE;
        PRAGMA synchronous = FULL;
        CREATE TABLE IF NOT EXISTS accounts (id INTEGER PRIMARY KEY, created_at INTEGER NOT NULL, suspended INTEGER NOT NULL DEFAULT 0);
        CREATE TABLE IF NOT EXISTS secrets (hash TEXT PRIMARY KEY, account INTEGER NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS tokens (hash TEXT PRIMARY KEY, account INTEGER NOT NULL, expires_at INTEGER NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS links (service INTEGER NOT NULL, subject TEXT NOT NULL, account INTEGER NOT NULL,
            PRIMARY KEY (service, subject)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS players (account INTEGER NOT NULL, part TEXT NOT NULL, json BLOB NOT NULL,
            PRIMARY KEY (account, part));
        -- Earlier versions kept a whole day's replies there.
        DROP TABLE IF EXISTS replies;
        CREATE TABLE IF NOT EXISTS last_replies (account INTEGER NOT NULL, request TEXT NOT NULL, status INTEGER NOT NULL, body BLOB NOT NULL,
            PRIMARY KEY (account, request));
        CREATE TABLE IF NOT EXISTS purchases (id TEXT PRIMARY KEY, account INTEGER NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS purchase_events (account INTEGER NOT NULL, session TEXT NOT NULL, event TEXT NOT NULL, product TEXT NOT NULL,
            reason TEXT NOT NULL, at INTEGER NOT NULL);
        CREATE INDEX IF NOT EXISTS purchase_events_session ON purchase_events (session);
        CREATE TABLE IF NOT EXISTS settings (name TEXT PRIMARY KEY, value TEXT NOT NULL) WITHOUT ROWID;
        """;

    const string DAMAGE = """
        SELECT (SELECT COUNT(*) FROM pragma_quick_check WHERE quick_check != 'ok')
             + (SELECT COUNT(*) FROM players WHERE NOT json_valid(CAST(json AS TEXT)))
        """;

    readonly Lock gate = new();
    readonly SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> commands = [];

    /// <exception cref="IOException">The file is damaged or can't be written; the message is for the player.</exception>
    public Database(string path)
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            // SQLite opens a read-only file without complaint, and fails at the first write.
            RestrictFiles(path);
            connection.Open();
            RestrictFiles(path);
            using var command = connection.CreateCommand();
            command.CommandText = TABLES;
            command.ExecuteNonQuery();
            if (Number(DAMAGE) > 0)
                throw new SqliteException("The integrity check failed.", raw.SQLITE_CORRUPT);
        }
        catch (SqliteException error)
        {
            Dispose();
            throw new IOException(Explain(error, path), error);
        }
    }

    /// <summary>What is wrong with the file and what to do about it, in one line.</summary>
    public static string Explain(SqliteException error, string path) =>
        error.SqliteErrorCode switch
        {
            raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB =>
                $"The saved game {path} is damaged. Put a backup in its place, or delete the data folder to start afresh.",
            _ => $"The game can't save to {path}. Is the disk full, the folder read-only, or its path too long? ({error.Message})",
        };

    /// <summary>New journal files inherit the database's mode; old ones do not. Earlier versions kept a write-ahead log.</summary>
    static void RestrictFiles(string path)
    {
        foreach (string suffix in (string[])["", "-journal", "-wal", "-shm"])
            OwnFile.Restrict(path + suffix);
    }

    /// <summary>Everything that the work writes, or nothing of it when it throws.</summary>
    public void Transaction(Action work)
    {
        lock (gate)
        {
            Run("BEGIN IMMEDIATE");
            try
            {
                work();
                Run("COMMIT");
            }
            catch
            {
                // After a full disk SQLite has rolled back by itself.
                if (raw.sqlite3_get_autocommit(connection.Handle) == 0)
                    Run("ROLLBACK");
                throw;
            }
        }
    }

    /// <summary>Runs one statement; its values stand in it as $1, $2 and so on. Returns the number of rows that it changed.</summary>
    public int Run(string sql, params ReadOnlySpan<object> values)
    {
        lock (gate)
            return Prepare(sql, values).ExecuteNonQuery();
    }

    public List<T> Rows<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object> values)
    {
        lock (gate)
        {
            using var reader = Prepare(sql, values).ExecuteReader();
            var rows = new List<T>();
            while (reader.Read())
                rows.Add(read(reader));
            return rows;
        }
    }

    /// <summary>The first number of the first row, or none.</summary>
    public long? Number(string sql, params ReadOnlySpan<object> values)
    {
        lock (gate)
            return Prepare(sql, values).ExecuteScalar() as long?;
    }

    public void Dispose()
    {
        lock (gate)
        {
            foreach (var command in commands.Values)
                command.Dispose();
            connection.Dispose();
        }
    }

    SqliteCommand Prepare(string sql, ReadOnlySpan<object> values)
    {
        if (!commands.TryGetValue(sql, out var command))
        {
            command = connection.CreateCommand();
            command.CommandText = sql;
            commands[sql] = command;
        }
        command.Parameters.Clear();
        for (int i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"${i + 1}", values[i]);
        return command;
    }
}
