using System.Security.Cryptography;

namespace Orvex;

/// <summary>The patch that came with the game.</summary>
public static class PackagedPatch
{
    public static string FilePath =>
        System.IO.Path.Combine(Folders.Shipped, "gameassets/android/assetbundles/assets/gameassets/materials", hotMgr.ResName);

    /// <summary>
    /// Tells this build of the game from all others, also from those of the same version: each signs its patch anew. Empty when there is
    /// none.
    /// </summary>
    public static string Mark
    {
        get
        {
            try
            {
                return Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes(FilePath)));
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                return "";
            }
        }
    }
}
