using System.Security.Cryptography;
using Microsoft.Data.Sqlite;

namespace Kettlehelm.Servers.Storage;

/// <summary>
/// The file that holds everything the servers must not forget. One thread at a time: callers lock the database.
/// What a transaction has written survives the end of the process at any moment.
/// </summary>
sealed class Database : IDisposable
{
    /// <summary>How long another program may hold a lock before a request fails.</summary>
    const int SecondsToWait = 3;

    /// <summary>Much more than a new player's first sign-in writes.</summary>
    const int Room = 1 << 20;

    readonly SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> commands = [];
    readonly string journal;
    SqliteTransaction? transaction;
    volatile bool hasUnflushed;

    public Database(string path)
    {
        Folder = Path.GetDirectoryName(Path.GetFullPath(path))!;
        journal = path + "-wal";
        var place = new SqliteConnectionStringBuilder
        {
            DataSource = path,
            Pooling = false,
            DefaultTimeout = SecondsToWait,
        };
        connection = new SqliteConnection(place.ToString());
        try
        {
            connection.Open();
            // Journals that are made from now on take the file's rights.
            foreach (var file in new[] { path, journal, path + "-shm" })
                OwnFiles.Close(file);
            Execute("PRAGMA journal_mode = WAL");
            Execute("PRAGMA synchronous = NORMAL");
            foreach (var table in Schema.Tables)
                Execute(table);
            if (Find<long>("SELECT count(*) FROM pragma_table_info('part') WHERE name = 'sum'") == 0)
                Execute("ALTER TABLE part ADD COLUMN sum INTEGER");
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public string Folder { get; }

    /// <summary>What a body's sum must be. SQLite would hand out one whose middle is damaged.</summary>
    public static long SumOf(ReadOnlySpan<byte> body) => BitConverter.ToInt64(SHA256.HashData(body));

    /// <summary>Whether everything in the file can be read, and is what was written.</summary>
    public bool IsSound() =>
        Find<string>("PRAGMA integrity_check(1)") == "ok"
        && Read("SELECT body, sum FROM part WHERE sum IS NOT NULL", row => SumOf(row.GetFieldValue<byte[]>(0)) == row.GetInt64(1))
            .TrueForAll(isSound => isSound);

    /// <summary>Writes all that is in it into a new file.</summary>
    public void CopyTo(string path)
    {
        using var copy = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        copy.Open();
        connection.BackupDatabase(copy);
    }

    /// <summary>Runs one statement; its parameters are named $0, $1 and so on.</summary>
    public void Execute(string sql, params object?[] parameters)
    {
        Prepare(sql, parameters).ExecuteNonQuery();
        hasUnflushed = true;
    }

    /// <summary>The first column of the first row, or the default when there is no row.</summary>
    public T? Find<T>(string sql, params object?[] parameters)
    {
        using var reader = Prepare(sql, parameters).ExecuteReader();
        return reader.Read() && !reader.IsDBNull(0) ? reader.GetFieldValue<T>(0) : default;
    }

    public List<T> Read<T>(string sql, Func<SqliteDataReader, T> row, params object?[] parameters)
    {
        using var reader = Prepare(sql, parameters).ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
            rows.Add(row(reader));
        return rows;
    }

    /// <summary>Everything that the work writes is kept, or nothing when it throws.</summary>
    public void Transact(Action work)
    {
        transaction = connection.BeginTransaction();
        try
        {
            work();
            transaction.Commit();
            hasUnflushed = true;
        }
        finally
        {
            transaction.Dispose();
            transaction = null;
        }
    }

    /// <summary>Throws when the disk is nearly full, before something is begun that can't be finished.</summary>
    public void MakeSureOfRoom()
    {
        var path = Path.Combine(Folder, Path.GetRandomFileName());
        using var probe = new FileStream(path, FileMode.CreateNew, FileAccess.Write, FileShare.None, 0, FileOptions.DeleteOnClose);
        probe.Write(new byte[Room]);
    }

    /// <summary>
    /// Brings to the disk what was saved since the last call, which a loss of power would take otherwise: the system may hold it back for
    /// minutes. Needs no lock, so that no request waits for the disk.
    /// </summary>
    public void Flush()
    {
        if (!hasUnflushed)
            return;
        hasUnflushed = false;
        try
        {
            using var file = File.OpenHandle(journal, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
            RandomAccess.FlushToDisk(file);
        }
        catch (FileNotFoundException)
        {
            // The database was closed, which has brought all of it to the disk.
        }
    }

    /// <summary>
    /// Brings all that was saved into the file itself. Else the journal would get into a backup that somebody copies over the file while
    /// nobody plays.
    /// </summary>
    public void Gather()
    {
        if (new FileInfo(journal) is { Exists: true, Length: > 0 })
            Find<long>("PRAGMA wal_checkpoint(TRUNCATE)");
    }

    public void Dispose()
    {
        foreach (var command in commands.Values)
            command.Dispose();
        connection.Dispose();
    }

    SqliteCommand Prepare(string sql, object?[] parameters)
    {
        if (!commands.TryGetValue(sql, out var command))
            commands[sql] = command = new SqliteCommand(sql, connection);
        command.Transaction = transaction;
        command.Parameters.Clear();
        for (var i = 0; i < parameters.Length; i++)
            command.Parameters.AddWithValue("$" + i, parameters[i] ?? DBNull.Value);
        return command;
    }
}
