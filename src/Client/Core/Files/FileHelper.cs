/// <summary>Reads and writes whole files at full paths. What goes wrong reaches the caller.</summary>
public static class FileHelper
{
    public static bool Exists(string fileName) => File.Exists(fileName);

    public static string ReadAllText(string fileName, FileMode fileMode)
    {
        using var reader = new StreamReader(Open(fileName, fileMode));
        return reader.ReadToEnd();
    }

    /// <summary>The text of a file that came with the program.</summary>
    public static string ReadAllTextFromSA(string fileName)
    {
        var address = CommonUtil.GetOSFilePath(fileName);
        LogHub.Info("ReadAllTextFromSA=========" + address);
        var fetched = WebFetch.Get(address);
        return fetched.Error == null ? fetched.Text : throw new IOException("文件读取异常");
    }

    /// <summary>A file in the data folder. A rooted name stands as it is, so never hand in a name that came from a server.</summary>
    public static string GetPersistentDataPath(string? fileName) =>
        string.IsNullOrEmpty(fileName) ? "" : System.IO.Path.Combine(CPathManager.Instance.persistentDataPath, fileName);

    /// <summary>Writes nothing when the file's folder is missing.</summary>
    public static void WriteAllText(string fileName, string text, FileMode fileMode)
    {
        if (!Directory.Exists(FolderOf(fileName)))
            return;
        using var writer = new StreamWriter(Open(fileName, fileMode));
        writer.Write(text);
    }

    /// <summary>The lines up to the end or a NUL character; null without a file.</summary>
    public static string[]? ReadLines(string fileName, FileMode fileMode)
    {
        if (!File.Exists(fileName))
            return null;
        using var reader = new StreamReader(Open(fileName, fileMode));
        var lines = new List<string>();
        while (reader.Peek() >= 1)
            lines.Add(reader.ReadLine()!);
        return lines.ToArray();
    }

    public static void WriteLinesText(string fileName, string[] lineTexts, FileMode fileMode)
    {
        using var writer = new StreamWriter(Open(fileName, fileMode));
        foreach (var line in lineTexts)
            writer.WriteLine(line);
    }

    /// <summary>Makes the file's folder when it is missing.</summary>
    public static void WriteBytes(string fileName, byte[] bytes, FileMode fileMode)
    {
        Directory.CreateDirectory(FolderOf(fileName));
        using var file = Open(fileName, fileMode);
        file.Write(bytes);
    }

    public static byte[] ReadBytes(string fileName, FileMode fileMode)
    {
        using var file = Open(fileName, fileMode);
        var bytes = new byte[checked((int)file.Length)];
        file.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>The bytes of all files below a folder, or of a file; 0 when there is neither.</summary>
    public static ulong GetDirectorySize(string dirPath) =>
        Directory.Exists(dirPath)
            ? (ulong)new DirectoryInfo(dirPath).EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length)
            : FileSize(dirPath);

    public static ulong FileSize(string filePath) => File.Exists(filePath) ? (ulong)new FileInfo(filePath).Length : 0;

    static FileStream Open(string fileName, FileMode fileMode) =>
        new(fileName, fileMode, fileMode == FileMode.Append ? FileAccess.Write : FileAccess.ReadWrite, FileShare.None);

    static string FolderOf(string fileName) => System.IO.Path.GetDirectoryName(System.IO.Path.GetFullPath(fileName))!;
}
