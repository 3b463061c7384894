extern alias servers;
using System.Text.Json;

namespace Kettlehelm.Journeys;

/// <summary>Keeps the files of game and servers after each day, so that a later run can go on from there.</summary>
static class Evenings
{
    const string DiaryFile = "diary.json";
    const string Own = ".own";

    static readonly string[] keptFolders = ["game", "servers"];

    public static void Keep(int day, DirectoryInfo machine, Diary diary)
    {
        Copy(machine.FullName, FolderOf(day));
        File.WriteAllText(Path.Combine(FolderOf(day), DiaryFile), JsonSerializer.Serialize(diary));
    }

    public static Diary Restore(int day, DirectoryInfo machine)
    {
        if (!Directory.Exists(FolderOf(day)))
            throw new JourneyFault($"No run with this seed has played day {day} yet.");
        Copy(FolderOf(day), machine.FullName);
        return JsonSerializer.Deserialize<Diary>(File.ReadAllText(Path.Combine(FolderOf(day), DiaryFile)))!;
    }

    /// <summary>Where the game on this machine keeps the same two.</summary>
    static string[] RealFolders
    {
        get
        {
            var servers = new servers::Kettlehelm.Servers.ServerSettings().DataFolder;
            return [Path.Combine(Path.GetDirectoryName(servers)!, typeof(GameWindow).Assembly.GetName().Name!), servers];
        }
    }

    /// <summary>
    /// Whoever starts the game on this machine goes on after that day. What it had of its own stands aside until it is wanted back.
    /// </summary>
    public static void TakeOver(int day)
    {
        if (!Directory.Exists(FolderOf(day)))
            throw new ArgumentException($"No run with this seed has played day {day} yet: -- month --to {day}");
        GiveBack();
        foreach (var (kept, real) in keptFolders.Zip(RealFolders))
        {
            Directory.CreateDirectory(real);
            Directory.Move(real, real + Own);
            CopyFolder(Path.Combine(FolderOf(day), kept), real);
        }
    }

    public static void GiveBack()
    {
        if (RealFolders.Any(IsInUse))
            throw new ArgumentException("The game still runs on this machine, or its servers do for another minute.");
        foreach (var real in RealFolders.Where(static real => Directory.Exists(real + Own)))
        {
            Directory.Delete(real, recursive: true);
            Directory.Move(real + Own, real);
        }
    }

    static string FolderOf(int day) => Path.Combine(Album.Root, $"../month/seed-{Options.Seed}/day-{day}");

    static void Copy(string from, string to)
    {
        foreach (var folder in keptFolders)
        {
            if (Directory.Exists(Path.Combine(to, folder)))
                Directory.Delete(Path.Combine(to, folder), recursive: true);
            CopyFolder(Path.Combine(from, folder), Path.Combine(to, folder));
        }
    }

    static void CopyFolder(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    /// <summary>Game and servers hold a file of their folder as long as they run.</summary>
    static bool IsInUse(string folder)
    {
        try
        {
            foreach (var gate in Directory.Exists(folder) ? Directory.GetFiles(folder, "*.lock") : [])
                new FileStream(gate, FileMode.Open, FileAccess.ReadWrite, FileShare.None).Dispose();
            return false;
        }
        catch (IOException)
        {
            return true;
        }
    }
}
