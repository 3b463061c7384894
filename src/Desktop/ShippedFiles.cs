using System.Globalization;
using System.Security.Cryptography;
using Orvex;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>What came with the game. Without all of it the game could start, but show no more than a home without buttons.</summary>
static class ShippedFiles
{
    /// <summary>Not from the game's texts, which may be what is missing.</summary>
    public static string Advice =>
        SystemLanguage.Choose(
            "Some of the game's files are missing or damaged. Please download it again.",
            "Dateien des Spiels fehlen oder sind beschädigt. Bitte lade es noch einmal herunter.",
            "Des fichiers du jeu manquent ou sont abîmés. Télécharge-le de nouveau.",
            "Faltan archivos del juego o están dañados. Descárgalo de nuevo."
        );

    /// <summary>The first thing that is wrong with them; null if all is there and the patch can be trusted.</summary>
    public static string? FindFault()
    {
        try
        {
            foreach (var line in File.ReadLines(PathOf("files.txt")))
            {
                var tab = line.IndexOf('\t');
                var file = new FileInfo(PathOf(line[(tab + 1)..]));
                if (!file.Exists)
                    return $"{file} is missing";
                if (!long.TryParse(line.AsSpan(0, Math.Max(tab, 0)), CultureInfo.InvariantCulture, out var length) || file.Length != length)
                    return $"{file} is damaged";
            }
            PatchTrust.Check(BundleFile.Read(PackagedPatch.FilePath));
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException or CryptographicException)
        {
            return e.Message;
        }
    }

    static string PathOf(string name) => Path.Combine(Folders.Shipped, name);
}
