/*
 * Gives patches simple file access, a check of the stored version text, and a blocking download
 * verified by MD5. DownloadFile writes the answer to its target, hashes that file again from disk
 * and reports the outcome as a bool. CheckResourceVesion reads the version file only after
 * checking that it exists.
 */
using System.Security.Cryptography;
using System.Text;

/// <summary>File services for patches: a stored version text, and downloads that are checked by their digest.</summary>
public class LoadCache : Component
{
    static readonly HttpClient client = new();

    public string resourceVersionName = System.IO.Path.Combine(Folders.Data, "resourceVersion.txt");

    /// <summary>
    /// The whole text must match exactly; a line break at the end of the file already makes it
    /// false.
    /// </summary>
    public bool CheckResourceVesion(string resourceVesionNum) =>
        IsExistFile(resourceVersionName) && FileToString(resourceVersionName) == resourceVesionNum;

    public bool IsExistFile(string filePath) => File.Exists(filePath);

    public bool IsExistDirectory(string directoryPath) => Directory.Exists(directoryPath);

    public void CreateDirectory(string directoryPath) => Directory.CreateDirectory(directoryPath);

    public string FileToString(string filePath) => FileToString(filePath, Encoding.Default);

    public string FileToString(string filePath, Encoding encoding)
    {
        // Opened outside the try, so a missing file throws to the caller. Only a failure while
        // reading gives the empty text.
        using var file = File.OpenRead(filePath);
        try
        {
            using var reader = new StreamReader(file, encoding);
            return reader.ReadToEnd();
        }
        catch (IOException)
        {
            return "";
        }
    }

    /// <summary>Fetches a file and waits for it. False when it didn't come or has another digest.</summary>
    public bool DownloadFile(string downLoadUrl, string saveFullName, string md5)
    {
        try
        {
            using var answer = client.Send(new HttpRequestMessage(HttpMethod.Get, downLoadUrl), HttpCompletionOption.ResponseHeadersRead);
            answer.EnsureSuccessStatusCode();
            // The inner block closes the file before it is hashed; File.Create shares it with
            // nobody, so opening it again earlier would fail.
            using (var file = File.Create(saveFullName))
                answer.Content.ReadAsStream().CopyTo(file);
            // The computed digest is in lower case, so the expected one is lowered to match either
            // spelling.
            if (GetMD5HashFromFile(saveFullName) == md5.ToLowerInvariant())
                return true;
            LogHub.Error($"file down error: {saveFullName}");
        }
        catch (Exception e)
        {
            LogHub.Error(e.Message);
        }
        return false;
    }

    public string GetMD5HashFromFile(string fileName)
    {
        try
        {
            using var file = File.OpenRead(fileName);
            return Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(file));
        }
        catch (Exception e)
        {
            // Turns every failure into an IOException that keeps the cause; DownloadFile logs it
            // and returns false.
            throw new IOException($"GetMD5HashFromFile() fail,error:{e.Message}", e);
        }
    }
}
