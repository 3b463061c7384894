extern alias servers;
using System.Text.Json;
using servers::Kettlehelm.Servers;
using servers::Kettlehelm.Servers.Accounts;
using servers::Kettlehelm.Servers.Storage;

namespace Kettlehelm.Journeys;

/// <summary>What the game on this machine keeps for whoever plays it by hand. A journey's files can take its place for a while.</summary>
static class RealGame
{
    const string Aside = ".own";

    static readonly string servers = new ServerSettings().DataFolder;
    static readonly string game = Path.Combine(Path.GetDirectoryName(servers)!, typeof(GameWindow).Assembly.GetName().Name!);

    public static void Lend(string gameFolder, string serversFolder)
    {
        GiveBack();
        foreach (var (from, to) in new[] { (gameFolder, game), (serversFolder, servers) })
        {
            Directory.CreateDirectory(to);
            Directory.Move(to, to + Aside);
            Evenings.CopyFolder(from, to);
        }
        HashSecrets();
    }

    /// <summary>Brings back what was there before.</summary>
    public static void GiveBack()
    {
        if (IsInUse(game) || IsInUse(servers))
            throw new ArgumentException("The game still runs on this machine, or its servers do for a while.");
        foreach (var folder in new[] { game, servers }.Where(static folder => Directory.Exists(folder + Aside)))
        {
            Directory.Delete(folder, recursive: true);
            Directory.Move(folder + Aside, folder);
        }
    }

    /// <summary>Journeys do so in a single round, which other servers wouldn't recognise.</summary>
    static void HashSecrets()
    {
        using var database = new Database(Path.Combine(servers, "players.db"));
        using var kept = JsonDocument.Parse(File.ReadAllText(Path.Combine(game, "accounts.json")));
        foreach (var account in kept.RootElement.GetProperty("Accounts").EnumerateArray())
            database.Execute(
                "UPDATE account SET secret = $0 WHERE uid = $1",
                Secrets.HashPassword(account.GetProperty("Secret").GetString()!),
                account.GetProperty("UserId").GetString()
            );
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
