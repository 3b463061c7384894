/*
 * Stores a month's run as one folder per seed and day, holding the files of game and servers and
 * the diary. Keep fills such a folder, Restore copies it back onto a machine, and HandOver lends
 * it to the real game. The last two refuse a day that has no folder.
 */
using System.Text.Json;

namespace Kettlehelm.Journeys;

/// <summary>Keeps the files of game and servers after each day, so that a later run can go on from there.</summary>
static class Evenings
{
    /// <summary>
    /// Lies beside the kept folders, so Copy does not carry it onto the machine.
    /// </summary>
    const string DiaryFile = "diary.json";

    static readonly string[] keptFolders = ["game", "servers"];

    public static void Keep(int day, DirectoryInfo machine, Diary diary)
    {
        // Goes first, as it creates the day's folder that the diary is written into. A day kept by
        // an earlier run with this seed is replaced.
        Copy(machine.FullName, FolderOf(day));
        File.WriteAllText(Path.Combine(FolderOf(day), DiaryFile), JsonSerializer.Serialize(diary));
    }

    public static Diary Restore(int day, DirectoryInfo machine)
    {
        // Must precede the copying, which deletes the machine's folders before it reads the kept
        // ones.
        if (!Directory.Exists(FolderOf(day)))
            throw new JourneyFault($"No run with this seed has played day {day} yet.");
        Copy(FolderOf(day), machine.FullName);
        return JsonSerializer.Deserialize<Diary>(File.ReadAllText(Path.Combine(FolderOf(day), DiaryFile)))!;
    }

    /// <summary>Whoever starts the game on this machine goes on after that day.</summary>
    public static void HandOver(int day)
    {
        if (!Directory.Exists(FolderOf(day)))
            throw new ArgumentException($"No run with this seed has played day {day} yet: -- month --to {day}");
        RealGame.Lend(Path.Combine(FolderOf(day), "game"), Path.Combine(FolderOf(day), "servers"));
    }

    static string FolderOf(int day) => Path.Combine(Album.Root, $"../month/seed-{Options.Seed}/day-{day}");

    static void Copy(string from, string to)
    {
        foreach (var folder in keptFolders)
        {
            // Files of another day would otherwise linger, and File.Copy throws where a file
            // already exists.
            if (Directory.Exists(Path.Combine(to, folder)))
                Directory.Delete(Path.Combine(to, folder), recursive: true);
            CopyFolder(Path.Combine(from, folder), Path.Combine(to, folder));
        }
    }

    /// <summary>
    /// Creates folders only for the files in them, so empty ones are not carried over. The target
    /// must not hold files of the same names.
    /// </summary>
    public static void CopyFolder(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }
}
