namespace Orvex.Engine;

/// <summary>
/// The fonts installed on this machine, for characters that the game's own fonts lack: Chinese, Japanese, Korean, and what
/// else players write. The natives come without a font service, so the usual folders are searched for well-known files.
/// </summary>
public static class SystemFonts
{
    /// <summary>File names with a wide choice of characters, the better looking first.</summary>
    static readonly string[] known =
    [
        "NotoSansCJK",
        "SourceHanSans",
        "NotoSansSC",
        "NotoSansJP",
        "NotoSansKR",
        "msyh",
        "YuGoth",
        "malgun",
        "PingFang",
        "Hiragino Sans",
        "AppleSDGothicNeo",
        "wqy-",
        "DroidSansFallback",
        "NanumGothic",
        "IPAGothic",
        "ipag",
        "VL-Gothic",
        "msgothic",
        "simsun",
        "uming",
        "ukai",
        "Arial Unicode",
        "ArialUnicode",
        "NotoSans-",
        "segoeui",
        "seguisym",
        "DejaVuSans.",
        "DejaVuSans-",
        "LiberationSans",
        "arial",
        "Helvetica",
        "FreeSans",
    ];

    static readonly Dictionary<int, FontFace?> byCharacter = [];
    static readonly Dictionary<(string, int), FontFace?> opened = [];
    static List<string>? files;
    static string region = "SC";

    /// <summary>
    /// Whose form of a Chinese character is shown where a font has several: "SC" for China, "TC" for Taiwan, "JP" or "KR".
    /// Texts that show already keep theirs until they change.
    /// </summary>
    public static string Region
    {
        get => region;
        set
        {
            region = value;
            byCharacter.Clear();
        }
    }

    /// <summary>An installed font with that character; null when there is none.</summary>
    internal static FontFace? Find(int character)
    {
        if (byCharacter.TryGetValue(character, out var face))
            return face;
        files ??= FindFiles();
        foreach (var file in files)
            if (Open(file) is { } found && found.Has(character))
                return byCharacter[character] = found;
        return byCharacter[character] = null;
    }

    static FontFace? Open(string file)
    {
        var wanted = Path.GetExtension(file).Equals(".ttc", StringComparison.OrdinalIgnoreCase) ? region : "";
        return OpenFace(file, wanted == "" ? 0 : IndexOf(file, wanted));
    }

    /// <summary>The place of a region's face in a collection.</summary>
    static int IndexOf(string file, string region)
    {
        for (var index = 0; OpenFace(file, index) is { } face; index++)
            if (face.Typeface.FamilyName.EndsWith(" " + region, StringComparison.Ordinal))
                return index;
        return 0;
    }

    static FontFace? OpenFace(string file, int index)
    {
        if (!opened.TryGetValue((file, index), out var face))
            opened[(file, index)] = face = FontFace.FromFile(file, index);
        return face;
    }

    static List<string> FindFiles()
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        string[] folders =
            OperatingSystem.IsWindows()
                ? [Environment.GetFolderPath(Environment.SpecialFolder.Fonts), Path.Combine(home, "AppData/Local/Microsoft/Windows/Fonts")]
            : OperatingSystem.IsMacOS() ? ["/System/Library/Fonts", "/Library/Fonts", Path.Combine(home, "Library/Fonts")]
            : ["/usr/share/fonts", "/usr/local/share/fonts", Path.Combine(home, ".local/share/fonts"), Path.Combine(home, ".fonts")];
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        return
        [
            .. folders
                .Where(Directory.Exists)
                .SelectMany(folder => Directory.EnumerateFiles(folder, "*.*", options))
                .Where(static file => Path.GetExtension(file).ToLowerInvariant() is ".ttf" or ".otf" or ".ttc")
                .Select(static file => (File: file, Rank: RankOf(Path.GetFileName(file))))
                .Where(static found => found.Rank < int.MaxValue)
                .OrderBy(static found => found.Rank)
                .ThenBy(static found => found.File, StringComparer.Ordinal)
                .Select(static found => found.File),
        ];
    }

    /// <summary>Place among the known names; of one family the bold face comes first, which goes best with the game's own font.</summary>
    static int RankOf(string name)
    {
        if (name.Contains("Italic", StringComparison.OrdinalIgnoreCase) || name.Contains("Oblique", StringComparison.OrdinalIgnoreCase))
            return int.MaxValue;
        var place = Array.FindIndex(known, k => name.StartsWith(k, StringComparison.OrdinalIgnoreCase));
        if (place < 0)
            return int.MaxValue;
        return place * 4
            + (
                name.Contains("Bold", StringComparison.OrdinalIgnoreCase) ? 0
                : name.Contains("Medium", StringComparison.OrdinalIgnoreCase) ? 1
                : name.Contains("Regular", StringComparison.OrdinalIgnoreCase) ? 2
                : 3
            );
    }
}
