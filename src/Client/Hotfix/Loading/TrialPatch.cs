namespace Orvex;

/// <summary>
/// A patch that a developer has fetched by hand. From the next start on it runs instead of any other, until it is deleted.
/// It must be signed like every patch, and only development builds know of it.
/// </summary>
public static class TrialPatch
{
    public const string FileName = "DyncDll.dll";

    public static bool IsAllowed => !GlobalConstants.IsRelease;

    public static string FilePath => FileHelper.GetPersistentDataPath(FileName);

    /// <exception cref="InvalidDataException">It is no patch to trust; the one before it stays.</exception>
    /// <exception cref="IOException">It is no bundle, or can't be written.</exception>
    public static void Store(byte[] bundle)
    {
        PatchTrust.Check(BundleFile.Read(bundle));
        SafeFile.WriteAllBytes(FilePath, bundle);
    }

    /// <summary>False when there was none.</summary>
    public static bool Delete()
    {
        if (!File.Exists(FilePath))
            return false;
        File.Delete(FilePath);
        return true;
    }
}
