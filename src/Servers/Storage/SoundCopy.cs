using Orvex.Engine;

namespace Kettlehelm.Servers.Storage;

/// <summary>The latest copy of the database that was sound. When the file itself is damaged, the next start goes on from it.</summary>
sealed class SoundCopy(string file)
{
    static readonly TimeSpan longestAge = TimeSpan.FromDays(1);

    readonly string copy = file + ".copy";

    bool IsFresh => File.Exists(copy) && (DateTime.UtcNow - File.GetLastWriteTimeUtc(copy)).Duration() < longestAge;

    /// <summary>Opens the file or, when it is damaged, what the copy holds. The damaged file is kept for rescue.</summary>
    /// <param name="rescued">When the copy was made that had to take the file's place.</param>
    /// <exception cref="TroubleException">The file is damaged, and there is no sound copy.</exception>
    public Database Open(out DateTime? rescued)
    {
        rescued = null;
        // What a crash or a cleaner of the disk has emptied or taken away would pass for new.
        var isMissing = !File.Exists(file);
        var isLost = File.Exists(copy) && (isMissing || new FileInfo(file).Length == 0);
        if (!isLost && OpenSound(file) is { } database)
            return database;
        if (File.Exists(copy) && OpenSound(copy) is { } sound)
        {
            sound.Dispose();
            rescued = File.GetLastWriteTimeUtc(copy);
            File.Copy(copy, file + ".new", overwrite: true);
            SetAside(file);
            SafeFile.Replace(file, file + ".new");
        }
        else if (isMissing)
            // Players who have moved a damaged file away begin anew, as they were told.
            SetAside(copy);
        else
            throw new TroubleException(Trouble.Damaged, $"{file} is damaged, and there is no sound copy of it.");
        return new Database(file);
    }

    /// <summary>Makes a new copy if the last one is a day old.</summary>
    public void Refresh(Database database)
    {
        if (!IsFresh)
            Make(database);
    }

    /// <exception cref="TroubleException">The database is damaged. The copy stays as it was.</exception>
    public void Make(Database database)
    {
        var making = copy + ".new";
        File.Delete(making);
        lock (database)
            database.CopyTo(making);
        if (OpenSound(making) is not { } sound)
            throw new TroubleException(Trouble.Damaged, $"{file} is damaged. The next start goes on from its last sound copy.");
        sound.Dispose();
        SafeFile.Replace(copy, making);
    }

    /// <summary>Keeps a damaged database for rescue. Its journal must not get into another one.</summary>
    static void SetAside(string path)
    {
        foreach (var part in (string[])["", "-wal", "-shm"])
        {
            if (File.Exists(path + part))
                SafeFile.Replace(path + ".damaged" + part, path + part);
        }
    }

    static Database? OpenSound(string path)
    {
        Database? database = null;
        try
        {
            database = new Database(path);
            if (database.IsSound())
                return database;
        }
        catch (Exception e) when (Trouble.KeyOf(e) == Trouble.Damaged) { }
        database?.Dispose();
        return null;
    }
}
