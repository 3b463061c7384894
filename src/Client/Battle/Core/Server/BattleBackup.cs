using System.Text.Json;

/// <summary>The last battle's record on the disk, for when the game or the connection ends before the server has it.</summary>
public static class BattleBackup
{
    const string FileName = "BattleLog";

    /// <summary>The writes follow each other, off the main thread.</summary>
    static Task writing = Task.CompletedTask;

    /// <summary>The text is made at once, as the battle goes on changing the record.</summary>
    public static void Write(DBattleResult record)
    {
        var path = AppPersistentDataPathFileHelper.FullPath(FileName);
        var text = JsonSerializer.SerializeToUtf8Bytes(record);
        writing = writing.ContinueWith(_ => Save(path, text), TaskScheduler.Default);
    }

    /// <summary>Null without a file that can be read.</summary>
    public static DBattleResult? Read()
    {
        Flush();
        try
        {
            var text = AppPersistentDataPathFileHelper.GetLocalFile(FileName);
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

    /// <summary>Waits until all that was written is on the disk.</summary>
    public static void Flush() => writing.Wait();

    static void Save(string path, byte[] text)
    {
        try
        {
            SafeFile.WriteAllBytes(path, text);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogHub.Warning($"The battle can't be stored: {e.Message}");
        }
    }
}
