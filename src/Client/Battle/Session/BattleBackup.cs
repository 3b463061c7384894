using System.Text.Json;

/// <summary>The last battle's record on the disk, for when the game or the connection ends before the server has it.</summary>
public static class BattleBackup
{
    /// <summary>The file of all players, before each had their own.</summary>
    const string CommonName = "BattleLog";

    static readonly BackgroundTasks _backgroundTasks = new();

    /// <summary>The last text, while the disk has no room for it.</summary>
    static (string Path, byte[] Text)? _unwritten;

    /// <summary>Two games may run on one machine, and fight at the same time.</summary>
    static string OwnName => $"{CommonName}_{PlayerModel.Instance.ID}";

    /// <summary>The text is made at once, as the battle goes on changing the record.</summary>
    public static void SaveBattleDataLocal(DBattleResult record)
    {
        var path = AppPersistentDataPathFileHelper.FullPath(OwnName);
        var text = JsonSerializer.SerializeToUtf8Bytes(record);
        _backgroundTasks.Add(() => Save(path, text));
    }

    /// <summary>Null without a file that can be read.</summary>
    public static DBattleResult? Read()
    {
        Flush();
        try
        {
            var text =
                _unwritten is var (path, unwritten) && path == AppPersistentDataPathFileHelper.FullPath(OwnName)
                    ? unwritten
                    : AppPersistentDataPathFileHelper.GetLocalFile(OwnName) ?? AppPersistentDataPathFileHelper.GetLocalFile(CommonName);
            return text != null && JsonSerializer.Deserialize<DBattleResult>(text) is { token: not null, waves: not null } record
                ? record
                : null;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            LogHub.Warning($"The stored battle can't be read: {e.Message}");
            return null;
        }
    }

    /// <summary>Waits until all that was written is on the disk. What had no room there may have some by now.</summary>
    public static void Flush()
    {
        _backgroundTasks.Wait();
        if (_unwritten is var (path, text))
            Save(path, text);
    }

    static void Save(string path, byte[] text)
    {
        try
        {
            SafeFile.WriteAllBytes(path, text);
            _unwritten = null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _unwritten = (path, text);
            LogHub.Warning($"The battle can't be stored: {e.Message}");
        }
    }
}
