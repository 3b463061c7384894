/// <summary>MD5 digests of files.</summary>
public static class Md5Util
{
    /// <summary>
    /// The digest in upper-case hexadecimal digits, or the empty text when there is no such file.
    /// Treat an empty expected digest as a mismatch, or a missing file passes for a good one.
    /// </summary>
    public static string Md5SumFile(string fileName)
    {
        if (!File.Exists(fileName))
            return "";
        using var stream = File.OpenRead(fileName);
        return Convert.ToHexString(System.Security.Cryptography.MD5.HashData(stream));
    }

    /// <summary>Whether the file is there and has this digest. False, too, when it can't be read or nobody knows its digest.</summary>
    public static bool IsWhole(string fileName, string digest)
    {
        try
        {
            return digest.Length > 0 && Md5SumFile(fileName) == digest;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogHub.Warning($"{fileName} can't be read: {e.Message}");
            return false;
        }
    }
}
