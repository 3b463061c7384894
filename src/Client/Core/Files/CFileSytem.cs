using System.IO.Compression;

/// <summary>
/// Reads content: the downloaded copy, else the one that came with the program. Binary files are stored deflated.
/// Only files in the game's data folder are written, copied to and deleted.
/// </summary>
public static class CFileSytem
{
    /// <summary>The text, or the empty text. A downloaded copy that can't be read isn't replaced by the shipped one.</summary>
    public static string ReadAStringFileWithBackup(string relativeFile, string? backUpDir)
    {
        var path = RelativePathToOutterPath(relativeFile);
        if (File.Exists(path))
        {
            try
            {
                return File.ReadAllText(path);
            }
            catch (Exception e)
            {
                LogHub.Error($"read string file error1 {relativeFile} {e.Message}");
                return "";
            }
        }
        if (string.IsNullOrEmpty(backUpDir))
            return "";
        var address = CommonUtil.GetOSFilePath(RelativePathToBackupPath(backUpDir, relativeFile));
        LogHub.Info("ReadAStringFileWithBackup=========" + address);
        var fetched = WebFetch.Get(address);
        if (fetched.Error == null)
            return fetched.Text;
        LogHub.Error($"read string file error2 {relativeFile} {fetched.Error}");
        return "";
    }

    /// <summary>The inflated bytes, or null; the code is 404 when there is no copy at all.</summary>
    public static byte[]? ReadBinaryFileWithBackup(string relativeFile, out long retCode, string? backUpDir)
    {
        retCode = 0;
        var path = RelativePathToOutterPath(relativeFile);
        if (File.Exists(path))
        {
            try
            {
                return DecompressFile(path);
            }
            catch (Exception e)
            {
                LogHub.Error($"read binary file error1 {relativeFile} {e.Message}");
            }
        }
        if (string.IsNullOrEmpty(backUpDir))
            return null;
        var fetched = WebFetch.Get(RelativePathToBackupPath(backUpDir, relativeFile));
        if (fetched.Error == null)
            return DecompressBytes(fetched.Bytes);
        if (fetched.Code == 404)
            retCode = 404;
        else
            LogHub.Error($"read binary file error2 {relativeFile} {fetched.Error}");
        return null;
    }

    /// <summary>The text of a file or web address, or the empty text.</summary>
    public static string ReadAStringFile(string filePath)
    {
        var fetched = WebFetch.Get(filePath);
        return fetched.Error == null ? fetched.Text : "";
    }

    /// <summary>The bytes of a file or web address as they are stored, or null.</summary>
    public static byte[]? ReadBinaryFile(string filePath)
    {
        var fetched = WebFetch.Get(filePath);
        return fetched.Error == null ? fetched.Bytes : null;
    }

    /// <summary>Writes a downloaded text, with its folder.</summary>
    public static bool WriteAStringFile(string relativeFile, string text) =>
        Write(RelativePathToOutterPath(relativeFile), text, relativeFile);

    /// <summary>Writes a text to a full path, with its folder.</summary>
    public static bool WriteStringToFile(string file, string text) => Write(file, text, file);

    public static void DeleteFile(string path) => Change(path, () =>
        {
            if (File.Exists(path))
                File.Delete(path);
        });

    /// <summary>Deletes a folder with all that is in it.</summary>
    public static void DeleteDirectory(string path) => Change(path, () =>
        {
            if (Directory.Exists(path))
                Directory.Delete(path, true);
        });

    /// <summary>Copies over what is there. False when it didn't, also without a source.</summary>
    public static bool CopyFile(string sourcePath, string destPath) => File.Exists(sourcePath) && Change(destPath, () =>
        {
            CheckDirectory(destPath);
            File.Copy(sourcePath, destPath, true);
        });

    /// <summary>Makes the folder that a file is to lie in.</summary>
    public static void CheckDirectory(string path)
    {
        if (PathGuard.Allows(path))
            Directory.CreateDirectory(System.IO.Path.GetDirectoryName(path)!);
    }

    public static byte[] DecompressFile(string path)
    {
        using var file = File.OpenRead(path);
        return Inflate(file);
    }

    public static byte[] DecompressBytes(byte[] data) => Inflate(new MemoryStream(data));

    static string RelativePathToOutterPath(string relativeFile) => $"{CPathManager.Instance.outerRootDir}/{relativeFile}";

    static string RelativePathToBackupPath(string backUpDir, string relativeFile) => $"{backUpDir}/{relativeFile}";

    static byte[] Inflate(Stream stored)
    {
        using var inflated = new MemoryStream();
        using var deflate = new DeflateStream(stored, CompressionMode.Decompress);
        deflate.CopyTo(inflated);
        return inflated.ToArray();
    }

    static bool Write(string path, string text, string name)
    {
        if (!PathGuard.Allows(path))
            return false;
        try
        {
            SafeFile.WriteAllText(path, text);
            return true;
        }
        catch (Exception e)
        {
            LogHub.Error($"write string file error1 {name} {e.Message}");
            return false;
        }
    }

    static bool Change(string path, Action change)
    {
        if (!PathGuard.Allows(path))
            return false;
        try
        {
            change();
            return true;
        }
        catch (Exception e)
        {
            LogHub.Error(e.Message);
            return false;
        }
    }
}
